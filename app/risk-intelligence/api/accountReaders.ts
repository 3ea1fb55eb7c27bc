import { filled, flag, list, orNone, phoneNumber, type Read, record, text } from '../../core/utils/readers';
import type { RIAccount, RIAccountConfiguration, RIEmergencyContact, RIUserSettings } from '../types';

const readLinkedAccount = record<RIAccount>({ id: text, account_id: text, token: text });

/** What has never been the case may be null: a panic, the wish to hide, a question, a link to an organisation. */
const flagOrNull: Read<boolean> = (body) => (body === null ? false : flag(body));

/** Somebody whom no organisation has linked has an account without a token. Null: the service has none for this person. */
export const readAccount = orNone<RIAccount>((body) => {
  const account = record<RIAccount>({ linked_to_halvern: flagOrNull })(body);
  return account?.linked_to_halvern ? readLinkedAccount(account) : account;
});

/** An organisation may have no number for a panic; an empty record doesn't say so. */
export const readConfiguration = filled(
  record<RIAccountConfiguration>({}, { panic_phone_call: phoneNumber }),
);

export const readUserSettings = record<RIUserSettings>(
  { panicked: flagOrNull },
  { ghosting: flagOrNull, checkin_requested: flagOrNull },
);

export const readContact = record<RIEmergencyContact>({ phone: text });

/** Null: an answer without a list. */
export const readContacts = orNone<readonly RIEmergencyContact[]>(list(readContact));
