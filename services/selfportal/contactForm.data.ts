/**
 * Holds the fixed content of the portal's profile page: the form with its general and device rows,
 * the pager carriers and the time zones. Small builders give rows of one kind the same shape, so
 * that each entry states only what differs. All of it is constant except the time zone labels,
 * which are worked out anew on each call.
 */
interface Choice {
  label: string | null;
  value: string;
  isDefault: boolean;
}

/**
 * The row and its generalLabel share id and isRequired, so both are set from one argument and
 * can't disagree. The customLabel stays empty here.
 */
const standardRow = (id: number, contactProperty: string, isRequired = false) => ({
  id,
  isRequired,
  isLocked: false,
  label: '',
  helpText: '',
  customLabel: { id: 0, displayName: null },
  generalLabel: { id, contactProperty, isRequired, isReorderable: true },
});

/**
 * The items matter to the two dropdown types; date, time, multiline and checkbox rows leave the
 * list empty.
 */
const customRow = (id: number, displayName: string, type: string, items: Choice[] = []) => ({
  id,
  isRequired: false,
  isLocked: false,
  label: displayName,
  helpText: '',
  customLabel: { id, displayName, dataType: { type, items } },
});

const deviceRow = (id: number, name: string, deviceType: string, isRequired = false) => ({
  id,
  isRequired,
  isLocked: false,
  label: '',
  helpText: '',
  deviceLabel: { id, name, displayName: name, deviceType, deviceTypeDisplayName: deviceType },
});

/**
 * Without a label the choice carries null, as the blood groups do, and only its value tells what
 * it is.
 */
const choice = (value: string, label: string | null = null, isDefault = false): Choice => ({
  label,
  value,
  isDefault,
});

/**
 * These numbers tie a contact's devices to the rows of the form, and the e-mail check finds its
 * devices by them. Saved contacts keep them too, so changing one cuts existing devices off from
 * their row.
 */
export const deviceLabels = { mobile: 11, home: 12, email: 13, pager: 14 };

/** What the portal's profile page asks of a traveller. */
export const contactForm = {
  defaultCountryCode: 1,
  canSelectDivision: false,
  isUserSelfDeactivationEnabled: false,
  isAccountExpirationEnabled: false,
  isPublicEnrollmentEnabled: true,
  locations: [],
  groups: [],
  general: [
    standardRow(1, 'firstName', true),
    standardRow(2, 'middleName'),
    standardRow(3, 'lastName', true),
    standardRow(4, 'company'),
    standardRow(5, 'jobTitle'),
    standardRow(6, 'languageId', true),
    standardRow(7, 'timeZoneId', true),
    customRow(
      31,
      'Blood group',
      'dropdown',
      ['0', 'A', 'B', 'AB'].map((value) => choice(value)),
    ),
    customRow(32, 'Assistance', 'advancedDropdown', [
      choice('Basic', 'advice by telephone', true),
      choice('Full', 'advice and evacuation'),
    ]),
    customRow(33, 'Passport valid until', 'date'),
    customRow(34, 'Best time to call', 'time'),
    customRow(35, 'Medical notes', 'multiline'),
    customRow(36, 'I travel with a companion', 'checkbox'),
  ],
  devices: [
    deviceRow(deviceLabels.mobile, 'Mobile', 'SMS', true),
    deviceRow(deviceLabels.home, 'Home phone', 'Voice'),
    deviceRow(deviceLabels.email, 'E-mail', 'Email', true),
    deviceRow(deviceLabels.pager, 'Pager', 'PagerNumeric'),
  ],
};

/**
 * Ids count from 1, which gives PageOne 3. New devices carry carrier 0, which matches none of
 * these.
 */
export const pagerCarriers = ['American Messaging', 'Critical Response', 'PageOne', 'Spok'].map(
  (displayName, index) => ({ id: index + 1, displayName }),
);

/**
 * Ordered from west to east, and the portal receives them in this order.
 */
const zones = [
  ['Pacific/Honolulu', 'Honolulu'],
  ['America/Los_Angeles', 'Los Angeles'],
  ['America/Chicago', 'Chicago'],
  ['America/New_York', 'New York'],
  ['America/Sao_Paulo', 'São Paulo'],
  ['Europe/London', 'London'],
  ['Europe/Berlin', 'Berlin'],
  ['Africa/Nairobi', 'Nairobi'],
  ['Asia/Dubai', 'Dubai'],
  ['Asia/Kolkata', 'Kolkata'],
  ['Asia/Singapore', 'Singapore'],
  ['Asia/Tokyo', 'Tokyo'],
  ['Australia/Sydney', 'Sydney'],
] as const;

/**
 * The offset is that of today, so it moves with summer time: Europe/Berlin gives GMT+01:00 in
 * winter and GMT+02:00 in summer.
 */
const offsetOf = (timeZone: string): string =>
  new Intl.DateTimeFormat('en', { timeZone, timeZoneName: 'longOffset' })
    .formatToParts(new Date())
    .find(({ type }) => type === 'timeZoneName')?.value ?? 'GMT';

/**
 * A function and not a constant, because offsets worked out once at start would be wrong after the
 * clocks change.
 */
export const timeZones = () => zones.map(([id, place]) => ({ id, label: `(${offsetOf(id)}) ${place}` }));
