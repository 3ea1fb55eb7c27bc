import { Constants } from '../../core/config/Constants';
import { dayjs, MeridiemType } from '../../core/utils/dayjs';
import { phoneCountry } from '../../core/utils/readPhoneNumber';
import { localeStrings } from '../../localization/localeStrings';
import type { TextKey } from '../../localization/types';
import { ContactPropertyId, CustomFieldType } from '../contactWords';
import type {
  ContactProfile,
  CustomFieldItem,
  PortalLanguage,
  PortalTimeZone,
  ProfileGeneralField,
} from '../types';

/** A property of the contact, or the number of a field that the portal has made up. */
export type FieldKey = string | number;

/** What a field holds: a text, or the entry of a list. */
export type FieldValue = string | CustomFieldItem | PortalLanguage | PortalTimeZone | null | undefined;

const customTypes: readonly string[] = Object.values(CustomFieldType);
export const isCustomItem = (type?: string): type is CustomFieldType =>
  type !== undefined && customTypes.includes(type);

/** A kind that this release doesn't know is typed as a text: nobody is kept from saving by it. */
export const typeOf = ({ customLabel: { dataType } }: ProfileGeneralField): string | undefined =>
  dataType && !isCustomItem(dataType.type) ? CustomFieldType.Singleline : dataType?.type;

export const getGeneralFieldKey = (row: ProfileGeneralField): FieldKey =>
  isCustomItem(typeOf(row)) ? row.customLabel.id : (row.generalLabel?.contactProperty ?? row.label);

const texts: Record<ContactPropertyId, readonly [title: TextKey, placeholder: TextKey]> = {
  firstName: ['firstName', 'enterFirstName'],
  middleName: ['middleName', 'enterMiddleName'],
  lastName: ['lastName', 'enterLastName'],
  jobTitle: ['jobTitle', 'enterJobTitle'],
  company: ['company', 'enterCompanyName'],
  languageId: ['languageCodeTitle', 'selectOption'],
  uniqueId: ['uniqueID', 'enterUniqueID'],
  telephonyId: ['telephonyID', 'enterTelephonyID'],
  pin: ['pin', 'enterPIN'],
  timeZoneId: ['timeZone', 'timeZone'],
};

const isProperty = (key: FieldKey): key is ContactPropertyId => Object.hasOwn(texts, key);

export const titleForKey = (key: FieldKey, label?: string | null): string =>
  isProperty(key) ? localeStrings[texts[key][0]] : (label ?? String(key));

export const placeHolderForKey = (key: FieldKey): string =>
  isProperty(key) ? localeStrings[texts[key][1]] : String(key);

export const valueForField = <Entry extends { id: unknown }>(
  list: readonly Entry[] | undefined,
  id: unknown,
): Entry | undefined => list?.find((entry) => entry.id === id);

/** As long as the portal's list is missing, the id stands for the entry: it is what the portal has. */
const chosenFrom = <Entry extends { id: string }>(
  list: readonly Entry[],
  id: string,
  standIn: Entry,
): Entry | undefined => (list.length === 0 && id ? standIn : valueForField(list, id));

const customValue = (key: FieldKey, row: ProfileGeneralField, contact: ContactProfile): FieldValue => {
  const stored = contact.custom.find(({ customLabelId }) => customLabelId === key)?.value;
  const { type, items = [] } = row.customLabel.dataType ?? {};
  const isList = type === CustomFieldType.Dropdown || type === CustomFieldType.AdvancedDropdown;
  return isList && items.length > 0 && stored ? items.find(({ value }) => value === stored) : stored;
};

/** What the portal offers for the fields that are picked from its lists. */
export interface PortalLists {
  timeZones: readonly PortalTimeZone[];
  languages: readonly PortalLanguage[];
}

/** The current value of a row. */
export const getValueFor = (
  row: ProfileGeneralField,
  contact: ContactProfile,
  { timeZones, languages }: PortalLists,
): FieldValue => {
  const key = getGeneralFieldKey(row);
  if (!isProperty(key)) return isCustomItem(typeOf(row)) ? customValue(key, row, contact) : undefined;
  const { languageId, timeZoneId } = contact;
  if (key === ContactPropertyId.LanguageId)
    return chosenFrom(languages, languageId, { id: languageId, displayName: languageId });
  if (key === ContactPropertyId.TimeZoneId)
    return chosenFrom(timeZones, timeZoneId, { id: timeZoneId, label: timeZoneId });
  return contact[key] ?? '';
};

/** "09:05 AM"; noon is "00:00 PM". */
const storedTime = /^(\d\d):(\d\d) (AM|PM)$/;

/** A stored time of day on today's date. Anything else is the current time. */
export const getDateFor = (text?: string): Date => {
  const [, hours, minutes, meridiem] = storedTime.exec(text ?? '') ?? [];
  if (!hours) return new Date();
  // Other writers put 12 where the portal puts 0.
  const hour = (Number(hours) % Constants.HOURS_IN_HALF_DAY) + (meridiem === MeridiemType.PM ? 12 : 0);
  return dayjs().hour(hour).minute(Number(minutes)).toDate();
};

const twoDigits = (number: number): string => String(number).padStart(2, '0');

export const timeText = (time: Date): string => {
  const half = Constants.HOURS_IN_HALF_DAY;
  const meridiem = time.getHours() >= half ? MeridiemType.PM : MeridiemType.AM;
  return `${twoDigits(time.getHours() % half)}:${twoDigits(time.getMinutes())} ${meridiem}`;
};

/** "Mon Mar 03 2025", in English whatever the person speaks. */
export const dateText = (day: Date): string => day.toDateString();

export interface PhoneParts {
  dialCode: string;
  phoneNumber: string;
}

/** "+44-2079460100" in its two parts. */
export const parsePhoneNumber = (text = ''): PhoneParts => {
  const dash = text.indexOf('-');
  if (text.length <= 2 || !text.startsWith('+') || dash < 0)
    return { dialCode: phoneCountry().dialCode, phoneNumber: '' };
  return { dialCode: text.slice(0, dash), phoneNumber: text.slice(dash + 1) };
};
