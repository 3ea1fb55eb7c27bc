import { flag, list, phoneNumber, type Read, record, text } from '../../core/utils/readers';
import { isRecord } from '../../core/utils/readRecord';
import type { RIAccount, RIAccountConfiguration, RIEmergencyContact, RIUserSettings } from '../types';

const readLinkedAccount = record<RIAccount>({ id: text, account_id: text, token: text });

/** Somebody whom no organisation has linked has an account without a token. */
export const readAccount: Read<RIAccount> = (body) => {
  const account = record<RIAccount>({ linked_to_halvern: flag })(body);
  return account?.linked_to_halvern ? readLinkedAccount(account) : account;
};

/** An organisation may have no number for a panic; an empty record doesn't say so. */
export const readConfiguration: Read<RIAccountConfiguration> = (body) =>
  isRecord(body) && Object.keys(body).length > 0
    ? record<RIAccountConfiguration>({}, { panic_phone_call: phoneNumber })(body)
    : undefined;

export const readUserSettings = record<RIUserSettings>({ panicked: flag }, { ghosting: flag });

export const readContact = record<RIEmergencyContact>({ phone: text });

/** Null: an answer without a list. */
export const readContacts: Read<readonly RIEmergencyContact[] | null> = (body) =>
  body === undefined || body === null ? null : list(readContact)(body);
