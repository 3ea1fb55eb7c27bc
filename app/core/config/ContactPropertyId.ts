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
export type ContactPropertyId = (typeof ContactPropertyId)[keyof typeof ContactPropertyId];
