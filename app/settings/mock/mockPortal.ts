import type { Reply } from '../../core/network/judgeReply';
import { ContactPropertyId, CustomFieldType, DeviceType } from '../contactWords';
import type { ProfileManagementApiService } from '../shared/ProfileManagementApiService';
import type {
  ContactProfile,
  ContactProfileForm,
  CustomFieldItem,
  PagerCarrier,
  PortalTimeZone,
  ProfileDeviceField,
  ProfileGeneralField,
} from '../types';

const zones = `
  -11:00 Pacific/Pago_Pago, -10:00 Pacific/Honolulu, -09:00 America/Anchorage, -08:00 America/Los_Angeles,
  -07:00 America/Denver, -06:00 America/Chicago, -06:00 America/Mexico_City, -05:00 America/New_York,
  -05:00 America/Bogota, -04:00 America/Halifax, -04:00 America/Caracas, -03:30 America/St_Johns,
  -03:00 America/Sao_Paulo, -03:00 America/Montevideo, -02:00 Atlantic/South_Georgia, -01:00 Atlantic/Azores,
  +00:00 Europe/London, +00:00 Africa/Accra, +01:00 Europe/Berlin, +01:00 Europe/Madrid, +01:00 Africa/Lagos,
  +02:00 Europe/Athens, +02:00 Africa/Cairo, +02:00 Africa/Johannesburg, +03:00 Europe/Istanbul,
  +03:00 Africa/Nairobi, +03:30 Asia/Tehran, +04:00 Asia/Dubai, +04:30 Asia/Kabul, +05:00 Asia/Karachi,
  +05:30 Asia/Kolkata, +05:45 Asia/Kathmandu, +06:00 Asia/Dhaka, +06:30 Asia/Yangon, +07:00 Asia/Bangkok,
  +08:00 Asia/Singapore, +08:00 Australia/Perth, +09:00 Asia/Tokyo, +09:30 Australia/Adelaide,
  +10:00 Australia/Sydney, +11:00 Pacific/Noumea, +12:00 Pacific/Auckland, +13:00 Pacific/Tongatapu`;

const timeZones: PortalTimeZone[] = zones.split(',').map((zone) => {
  const [offset = '', id = ''] = zone.trim().split(' ');
  return { id, label: `(GMT${offset}) ${id.replace(/.*\//, '').replaceAll('_', ' ')}` };
});

const carriers: PagerCarrier[] = Array.from({ length: 58 }, (_none, index) => ({
  id: index + 1,
  displayName: `Example Paging ${String(index + 1).padStart(2, '0')}`,
}));

const required: readonly string[] = [ContactPropertyId.FirstName, ContactPropertyId.LastName];

const common = { isLocked: false, helpText: '' };

const standardRows = Object.values(ContactPropertyId).map((contactProperty, index): ProfileGeneralField => {
  const isRequired = required.includes(contactProperty);
  return {
    ...common,
    id: index + 1,
    isRequired,
    label: '',
    generalLabel: { id: index + 1, contactProperty, isRequired, isReorderable: true },
    customLabel: { id: 0, displayName: null },
  };
});

const item = (value: string, isDefault = false, label: string | null = null): CustomFieldItem => ({
  value,
  isDefault,
  label,
});

const customRow = (
  id: number,
  displayName: string,
  type: CustomFieldType,
  items: CustomFieldItem[],
): ProfileGeneralField => ({
  ...common,
  id,
  isRequired: false,
  label: displayName,
  customLabel: { id, displayName, dataType: { type, items } },
});

const customRows = [
  customRow(31, 'Member since', CustomFieldType.Date, [item('2024-03-04T00:00:00+00:00', true)]),
  customRow(32, 'Notes', CustomFieldType.Multiline, [item('No notes', true)]),
  customRow(33, 'Assistance', CustomFieldType.AdvancedDropdown, [
    item('Basic', true, 'advice by telephone'),
    item('Full', false, 'advice and evacuation'),
  ]),
  customRow(34, 'Blood group', CustomFieldType.AdvancedDropdown, [item('A'), item('B'), item('0')]),
  customRow(35, 'Best time to call', CustomFieldType.Time, [item('09:05 AM', true)]),
  customRow(36, 'I travel with a companion', CustomFieldType.Checkbox, [item('false', true)]),
];

const devices: readonly [name: string, type: DeviceType, address: string, pagerPin?: string][] = [
  ['Mobile', DeviceType.SMS, '+1-5550100201'],
  ['Mobile calls', DeviceType.Voice, '+1-5550100201'],
  ['Home phone', DeviceType.Voice, '+44-2079460202'],
  ['Text telephone', DeviceType.TTY, '+1-5550100203'],
  ['Fax', DeviceType.Fax, '+1-5550100204'],
  ['E-mail', DeviceType.Email, 'sample@mail.example'],
  ['E-mail at home', DeviceType.Email, 'sample@home.example'],
  ['E-mail of an assistant', DeviceType.Email, 'assistant@mail.example'],
  ['Pager', DeviceType.PagerOneWay, '+1-5550100205', '100205'],
  ['Pager with answers', DeviceType.PagerTwoWay, '+1-5550100206', '100206'],
  ['Numeric pager', DeviceType.PagerNumeric, '+1-5550100207', '100207'],
];

const deviceRows = devices.map(([name, deviceType], index): ProfileDeviceField => ({
  ...common,
  id: index + 1,
  isRequired: index === 0,
  label: '',
  deviceLabel: {
    id: index + 1,
    name,
    displayName: name,
    deviceType,
    deviceTypeDisplayName: deviceType,
  },
}));

const form: ContactProfileForm = {
  defaultCountryCode: 1,
  canSelectDivision: false,
  isUserSelfDeactivationEnabled: false,
  isAccountExpirationEnabled: false,
  isPublicEnrollmentEnabled: true,
  general: [...standardRows, ...customRows],
  devices: deviceRows,
  locations: [],
  groups: [],
};

const contact: ContactProfile = {
  contactId: 'mock-contact',
  userName: 'sample',
  registrationIncomplete: false,
  isSelfRegistered: true,
  creationDate: '2024-03-04T10:00:00+00:00',
  firstName: 'Sam',
  middleName: '',
  lastName: 'Sample',
  jobTitle: 'Tester',
  company: 'Example',
  uniqueId: 'S-1',
  telephonyId: '1001',
  pin: '1234',
  languageId: 'en_US',
  timeZoneId: 'Europe/London',
  divisionUuid: 'mock-division',
  portalId: 1,
  devices: devices.map(([, , address, pagerPin = null], index) => ({
    deviceUuid: `mock-device-${index + 1}`,
    deviceLabelId: index + 1,
    address,
    pagerCarrierId: pagerPin ? 1 : 0,
    pagerPin,
    devicePriority: 1,
    activated: true,
    private: false,
  })),
  locations: [],
  custom: [
    { customLabelId: 31, value: 'Mon Mar 04 2024' },
    { customLabelId: 32, value: 'Allergic to nuts' },
    { customLabelId: 33, value: 'Full' },
    { customLabelId: 35, value: '09:05 AM' },
    { customLabelId: 36, value: 'true' },
  ],
  groupIds: [],
  expirationDate: null,
};

/** The portal of testers: a made-up person with every kind of field. It takes what is saved, and forgets it. */
export const mockPortal = (isHidden: boolean): typeof ProfileManagementApiService => {
  // Hidden data is an empty list, which the slice takes for a form or contact that isn't there.
  const answer = async <Data>(data: Data): Promise<Reply<Data>> => ({
    fate: 'taken',
    data: isHidden ? ([] as unknown as Data) : data,
    status: 200,
    address: '',
  });
  return {
    getAllLanguages: () => answer([{ id: 'en_US', displayName: 'American English' }]),
    getAllTimeZones: () => answer(timeZones),
    getProfilePageFields: () => answer(form),
    getProfilePageInfo: () => answer(contact),
    getAllPagerCarriers: () => answer(carriers),
    updateProfilePageData: () => answer(true),
  };
};
