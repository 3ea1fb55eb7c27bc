import { createReducer, makeActionCreator, payloadInto } from '../../core/store/createReducer';
import type { RIContact } from '../types';

export interface ContactsRIState {
  contacts: RIContact[];
  /** The contacts that have a location. */
  mappableContacts: RIContact[];
}

const initialState: ContactsRIState = { contacts: [], mappableContacts: [] };

export interface ContactsRIActions {
  ADD_CONTACT_LIST_RI: { payload: RIContact[] };
  ADD_MAPPABLE_CONTACT_LIST_RI: { payload: RIContact[] };
  CLEAR_CONTACT_LIST_RI: object;
  CLEAR_MAPPABLE_CONTACT_LIST_RI: object;
  CREATE_CONTACT_RI: { payload: RIContact };
  CREATE_MAPPABLE_CONTACT_RI: { payload: RIContact };
  UPDATE_CONTACT_RI: { payload: RIContact };
  UPDATE_MAPPABLE_CONTACT_RI: { payload: RIContact };
  DELETE_CONTACT_RI: { payload: RIContact };
  DELETE_MAPPABLE_CONTACT_RI: { payload: RIContact };
}

const action = makeActionCreator<ContactsRIActions>();

export const addContactListRI = action('ADD_CONTACT_LIST_RI', 'payload');
export const addMappableContactListRI = action('ADD_MAPPABLE_CONTACT_LIST_RI', 'payload');
export const clearContactListRI = action('CLEAR_CONTACT_LIST_RI');
export const clearMappableContactListRI = action('CLEAR_MAPPABLE_CONTACT_LIST_RI');
export const createContactListRI = action('CREATE_CONTACT_RI', 'payload');
export const createMappableContactListRI = action('CREATE_MAPPABLE_CONTACT_RI', 'payload');
export const updateContactListRI = action('UPDATE_CONTACT_RI', 'payload');
export const updateMappableContactListRI = action('UPDATE_MAPPABLE_CONTACT_RI', 'payload');
export const deleteContactListRI = action('DELETE_CONTACT_RI', 'payload');
export const deleteMappableContactListRI = action('DELETE_MAPPABLE_CONTACT_RI', 'payload');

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

export const contactsRIReducer = createReducer<ContactsRIState, ContactsRIActions>(initialState)({
  ADD_CONTACT_LIST_RI: into('contacts'),
  ADD_MAPPABLE_CONTACT_LIST_RI: into('mappableContacts'),
  CLEAR_CONTACT_LIST_RI: (state) => ({ ...state, contacts: [] }),
  CLEAR_MAPPABLE_CONTACT_LIST_RI: (state) => ({ ...state, mappableContacts: [] }),
  CREATE_CONTACT_RI: change('contacts', append),
  CREATE_MAPPABLE_CONTACT_RI: change('mappableContacts', append),
  UPDATE_CONTACT_RI: change('contacts', replace),
  UPDATE_MAPPABLE_CONTACT_RI: change('mappableContacts', replace),
  DELETE_CONTACT_RI: change('contacts', remove),
  DELETE_MAPPABLE_CONTACT_RI: change('mappableContacts', remove),
});
