/**
 * Fixes the words that stand for contact properties, custom fields, devices and kinds of value.
 * Each set is a frozen object with a type of the same name, derived from its values, so a new
 * entry widens the type by itself.
 */
export const ContactPropertyId = Object.freeze({
  TimeZoneId: 'timeZoneId',
  LanguageId: 'languageId',
  FirstName: 'firstName',
  MiddleName: 'middleName',
  LastName: 'lastName',
  JobTitle: 'jobTitle',
  Company: 'company',
  UniqueId: 'uniqueId',
  TelephonyId: 'telephonyId',
  Pin: 'pin',
} as const);
/**
 * A union of the values, not of the keys: 'firstName' fits, 'FirstName' doesn't.
 */
export type ContactPropertyId = (typeof ContactPropertyId)[keyof typeof ContactPropertyId];

export const CustomFieldType = Object.freeze({
  Dropdown: 'dropdown',
  AdvancedDropdown: 'advancedDropdown',
  Singleline: 'singleline',
  Multiline: 'multiline',
  Checkbox: 'checkbox',
  Time: 'time',
  Date: 'date',
} as const);
export type CustomFieldType = (typeof CustomFieldType)[keyof typeof CustomFieldType];

/**
 * Here the values equal the keys, capitals included, unlike in the other sets: 'Email' matches,
 * 'email' doesn't.
 */
export const DeviceType = Object.freeze({
  Voice: 'Voice',
  TTY: 'TTY',
  SMS: 'SMS',
  Fax: 'Fax',
  Email: 'Email',
  PagerOneWay: 'PagerOneWay',
  PagerTwoWay: 'PagerTwoWay',
  PagerNumeric: 'PagerNumeric',
} as const);
export type DeviceType = (typeof DeviceType)[keyof typeof DeviceType];

export const DisplayKey = Object.freeze({
  Label: 'label',
  DisplayName: 'displayName',
  Value: 'value',
} as const);
export type DisplayKey = (typeof DisplayKey)[keyof typeof DisplayKey];

/**
 * PagerPIN stands for 'pagerPin', so a value can't be had by just lowering the first letter of its
 * key.
 */
export const ValueType = Object.freeze({
  PagerPIN: 'pagerPin',
  PagerCarrierId: 'pagerCarrierId',
  Address: 'address',
} as const);
export type ValueType = (typeof ValueType)[keyof typeof ValueType];
