import { readPhoneNumber } from '../../core/utils/readPhoneNumber';
import { isRecord, recordsOf, textOf } from '../../core/utils/readRecord';
import { localeStrings } from '../../localization/localeStrings';
import type { ContactProfile, ContactProfileForm, ProfileDeviceField, ProfileGeneralField } from '../types';
import { setDeviceFieldValue } from './changeContact';
import { getGeneralFieldKey, parsePhoneNumber } from './profileFormUtils';
import { deviceOf, kindOf } from './profileValidation';

/** What is wrong with a contact: a text for each field, by the name that the portal has for it. */
export interface FieldProblems {
  /** As it was then. The text at a field goes with the next letter that is typed there. */
  contact: ContactProfile;
  texts: Readonly<Record<string, string>>;
}

export const nameOfGeneral = (row: ProfileGeneralField): string => String(getGeneralFieldKey(row));
export const nameOfDevice = (row: ProfileDeviceField): string => `devices/${row.deviceLabel.id}`;

interface Refusal {
  texts: Record<string, string>;
  /** What the portal says of nothing that the form shows. */
  rest: string;
}

/** The portal's own words for why it doesn't take a contact. */
export const readRefusal = (body: unknown, form: ContactProfileForm): Refusal => {
  const shown = new Set([...form.general.map(nameOfGeneral), ...form.devices.map(nameOfDevice)]);
  const reasons = recordsOf(isRecord(body) && body.errors).map(({ Property, Message }) => ({
    name: textOf(Property),
    text: textOf(Message),
  }));
  const placed = reasons.filter(({ name, text }) => text && shown.has(name));
  const others = reasons.filter(({ name }) => !shown.has(name));
  return {
    texts: Object.fromEntries(placed.map(({ name, text }) => [name, text])),
    rest: others.map(({ text }) => text).join(' '),
  };
};

/**
 * Writes the telephone numbers as services want them. One that came from the portal stays as it is: nobody is kept from
 * saving by a number that they haven't touched.
 */
export const readPhones = async (
  typed: ContactProfile,
  rows: readonly ProfileDeviceField[],
  stored: ContactProfile,
): Promise<FieldProblems> => {
  const texts: Record<string, string> = {};
  let contact = typed;
  for (const row of rows.filter((each) => kindOf(each) === 'phone')) {
    const address = deviceOf(row, typed)?.address;
    const { dialCode, phoneNumber } = parsePhoneNumber(address);
    if (!phoneNumber || address === deviceOf(row, stored)?.address) continue;
    const number = await readPhoneNumber(phoneNumber, dialCode);
    if (!number) texts[nameOfDevice(row)] = localeStrings.invalidPhoneNumberError;
    else {
      const parts = { dialCode: number.dialCode, phoneNumber: number.digits };
      contact = setDeviceFieldValue(contact, row.deviceLabel.id, parts);
    }
  }
  return { contact, texts };
};
