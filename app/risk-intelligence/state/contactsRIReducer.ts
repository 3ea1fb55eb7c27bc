import { createReducer, makeActionCreator, payloadInto } from '../../core/store/createReducer';
import type { RIContact } from '../types';

export interface ContactsRIState {
  contacts: RIContact[];
  /** The contacts that have a location. */
  mappableContacts: RIContact[];
}

const initialState: ContactsRIState = { contacts: [], mappableContacts: [] };

export const ADD_CONTACT_LIST_RI = 'ADD_CONTACT_LIST_RI';
export const ADD_MAPPABLE_CONTACT_LIST_RI = 'ADD_MAPPABLE_CONTACT_LIST_RI';
export const CLEAR_CONTACT_LIST_RI = 'CLEAR_CONTACT_LIST_RI';
export const CLEAR_MAPPABLE_CONTACT_LIST_RI = 'CLEAR_MAPPABLE_CONTACT_LIST_RI';
export const CREATE_CONTACT_RI = 'CREATE_CONTACT_RI';
export const CREATE_MAPPABLE_CONTACT_RI = 'CREATE_MAPPABLE_CONTACT_RI';
export const UPDATE_CONTACT_RI = 'UPDATE_CONTACT_RI';
export const UPDATE_MAPPABLE_CONTACT_RI = 'UPDATE_MAPPABLE_CONTACT_RI';
export const DELETE_CONTACT_RI = 'DELETE_CONTACT_RI';
export const DELETE_MAPPABLE_CONTACT_RI = 'DELETE_MAPPABLE_CONTACT_RI';

const withList = (type: string) => makeActionCreator<[contacts: RIContact[]]>(type, 'payload');
const withContact = (type: string) => makeActionCreator<[contact: RIContact]>(type, 'payload');

export const addContactListRI = withList(ADD_CONTACT_LIST_RI);
export const addMappableContactListRI = withList(ADD_MAPPABLE_CONTACT_LIST_RI);
export const clearContactListRI = makeActionCreator(CLEAR_CONTACT_LIST_RI);
export const clearMappableContactListRI = makeActionCreator(CLEAR_MAPPABLE_CONTACT_LIST_RI);
export const createContactListRI = withContact(CREATE_CONTACT_RI);
export const createMappableContactListRI = withContact(CREATE_MAPPABLE_CONTACT_RI);
export const updateContactListRI = withContact(UPDATE_CONTACT_RI);
export const updateMappableContactListRI = withContact(UPDATE_MAPPABLE_CONTACT_RI);
export const deleteContactListRI = withContact(DELETE_CONTACT_RI);
export const deleteMappableContactListRI = withContact(DELETE_MAPPABLE_CONTACT_RI);

type Change = (contacts: RIContact[], contact: RIContact) => RIContact[];

const append: Change = (contacts, contact) => [...contacts, contact];
const replace: Change = (contacts, contact) =>
  contacts.map((existing) => (existing.id === contact.id ? contact : existing));
const remove: Change = (contacts, contact) => contacts.filter(({ id }) => id !== contact.id);

const change =
  (field: keyof ContactsRIState, apply: Change) =>
  (state: ContactsRIState, { payload }: { payload: RIContact }): ContactsRIState => ({
    ...state,
    [field]: apply(state[field], payload),
  });

const into = payloadInto<ContactsRIState>();

export const contactsRIReducer = createReducer(initialState, {
  [ADD_CONTACT_LIST_RI]: into('contacts'),
  [ADD_MAPPABLE_CONTACT_LIST_RI]: into('mappableContacts'),
  [CLEAR_CONTACT_LIST_RI]: (state) => ({ ...state, contacts: [] }),
  [CLEAR_MAPPABLE_CONTACT_LIST_RI]: (state) => ({ ...state, mappableContacts: [] }),
  [CREATE_CONTACT_RI]: change('contacts', append),
  [CREATE_MAPPABLE_CONTACT_RI]: change('mappableContacts', append),
  [UPDATE_CONTACT_RI]: change('contacts', replace),
  [UPDATE_MAPPABLE_CONTACT_RI]: change('mappableContacts', replace),
  [DELETE_CONTACT_RI]: change('contacts', remove),
  [DELETE_MAPPABLE_CONTACT_RI]: change('mappableContacts', remove),
});
