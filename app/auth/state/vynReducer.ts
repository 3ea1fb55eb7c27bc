/*
 * Stores what an invitation code has led to, from the portal details of each region to the
 * person's contact and support number. Each setter replaces one field as a whole and merges
 * nothing, so an info without a `division` drops the earlier one. Logout empties the contact, the
 * support number and the incomplete mark, and keeps the rest.
 */
import { createReducer, makeActionCreator } from '../../core/store/createReducer';
import type { ClientContext, InvitationCodeInfo } from '../types';

/** What a traveller's invitation code says. */
export interface VynState {
  invitationCode: string;
  /** Of the chosen region. */
  info: InvitationCodeInfo;
  /** These two are filled when the code is valid in both regions. */
  prodInfo: InvitationCodeInfo;
  prodEUInfo: InvitationCodeInfo;
  /** The person's contact in the portal. */
  contactId: string;
  /** Assistance number of the person's division. */
  supportNumber: string;
  registrationIncomplete: boolean;
  clientContext: ClientContext;
}

const initialState: VynState = {
  invitationCode: '',
  info: {},
  prodInfo: {},
  prodEUInfo: {},
  contactId: '',
  supportNumber: '',
  registrationIncomplete: false,
  clientContext: {},
};

export interface VynActions {
  SET_VYN_INVITATION_CODE: { invitationCode: string };
  SET_VYN_INFO: { info: InvitationCodeInfo };
  /**
   * This action and the next one carry their value as `info`, although the state keeps it under
   * `prodInfo` and `prodEUInfo`.
   */
  SET_VYN_PROD_INFO: { info: InvitationCodeInfo };
  SET_VYN_PROD_EU_INFO: { info: InvitationCodeInfo };
  SET_VYN_USER_CONTACT_ID: { contactId: string };
  SET_SUPPORT_NUMBER: { supportNumber: string };
  SET_VYN_USER_PROFILE_INCOMPLETE: { registrationIncomplete: boolean };
  SET_CLIENT_CONTEXT: { clientContext: ClientContext };
  /**
   * It has no creator below: this reducer only reacts to it.
   */
  LOGOUT_SUCCESS: object;
}

const action = makeActionCreator<VynActions>();

export const setVynInvitationCode = action('SET_VYN_INVITATION_CODE', 'invitationCode');
export const setVynInfo = action('SET_VYN_INFO', 'info');
export const setVynProdInfo = action('SET_VYN_PROD_INFO', 'info');
export const setVynProdEUInfo = action('SET_VYN_PROD_EU_INFO', 'info');
export const setVynUserContactId = action('SET_VYN_USER_CONTACT_ID', 'contactId');
export const setSupportNumber = action('SET_SUPPORT_NUMBER', 'supportNumber');
export const setVynUserProfileIncomplete = action(
  'SET_VYN_USER_PROFILE_INCOMPLETE',
  'registrationIncomplete',
);
export const setClientContext = action('SET_CLIENT_CONTEXT', 'clientContext');

/**
 * Makes a handler that copies one field of the action into one field of the state; the second name
 * is needed only where the two differ. For example, `setting('prodInfo', 'info')` given `{ info: {
 * portalId: 7 } }` writes `{ portalId: 7 }` to `prodInfo` and leaves `info` alone. The action's
 * field is a plain string, so the compiler does not notice a misspelt one, and the state would get
 * undefined.
 */
const setting =
  (stateField: keyof VynState, actionField: string = stateField) =>
  (state: VynState, action: Record<string, unknown>): VynState => ({
    ...state,
    [stateField]: action[actionField],
  });

export const vynReducer = createReducer<VynState, VynActions>(initialState)({
  SET_VYN_INVITATION_CODE: setting('invitationCode'),
  SET_VYN_INFO: setting('info'),
  SET_VYN_PROD_INFO: setting('prodInfo', 'info'),
  SET_VYN_PROD_EU_INFO: setting('prodEUInfo', 'info'),
  SET_VYN_USER_CONTACT_ID: setting('contactId'),
  SET_SUPPORT_NUMBER: setting('supportNumber'),
  SET_VYN_USER_PROFILE_INCOMPLETE: setting('registrationIncomplete'),
  SET_CLIENT_CONTEXT: setting('clientContext'),
  // The code stays in its field; what it led to was the last person's.
  LOGOUT_SUCCESS: (state) => ({ ...state, contactId: '', supportNumber: '', registrationIncomplete: false }),
});
