import { createReducer, makeActionCreator } from '../../core/store/createReducer';
import { listsOf } from '../../core/store/listsOf';
import type { RIContact } from '../types';

export interface ContactsRIState {
  contacts: readonly RIContact[];
  /** Those whose position is known. */
  mappableContacts: readonly RIContact[];
}

const initialState: ContactsRIState = { contacts: [], mappableContacts: [] };

export interface ContactsRIActions {
  ADD_CONTACT_LIST_RI: { payload: readonly RIContact[] };
  ADD_MAPPABLE_CONTACT_LIST_RI: { payload: readonly RIContact[] };
  CLEAR_CONTACT_LIST_RI: object;
  CLEAR_MAPPABLE_CONTACT_LIST_RI: object;
  CREATE_CONTACT_RI: { payload: RIContact };
  CREATE_MAPPABLE_CONTACT_RI: { payload: RIContact };
  UPDATE_CONTACT_RI: { payload: RIContact };
  UPDATE_MAPPABLE_CONTACT_RI: { payload: RIContact };
  DELETE_CONTACT_RI: { payload: Pick<RIContact, 'id'> };
  DELETE_MAPPABLE_CONTACT_RI: { payload: Pick<RIContact, 'id'> };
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

const listOf = listsOf<RIContact>();
const contacts = listOf('contacts');
const mappable = listOf('mappableContacts');

/** The people of the organisation, and where they are. */
export const contactsRIReducer = createReducer<ContactsRIState, ContactsRIActions>(initialState)({
  ADD_CONTACT_LIST_RI: contacts.fill,
  ADD_MAPPABLE_CONTACT_LIST_RI: mappable.fill,
  CLEAR_CONTACT_LIST_RI: contacts.clear,
  CLEAR_MAPPABLE_CONTACT_LIST_RI: mappable.clear,
  CREATE_CONTACT_RI: contacts.add,
  CREATE_MAPPABLE_CONTACT_RI: mappable.add,
  UPDATE_CONTACT_RI: contacts.update,
  UPDATE_MAPPABLE_CONTACT_RI: mappable.update,
  DELETE_CONTACT_RI: contacts.remove,
  DELETE_MAPPABLE_CONTACT_RI: mappable.remove,
});
