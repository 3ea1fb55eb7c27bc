import type {
  ContactDevice,
  ContactProfile,
  ContactProfileForm,
  ProfileDeviceField,
  ProfileGeneralField,
} from '../types';
import { setDefaultValueToContact, setDeviceFieldValue, setGeneralFieldValue } from './changeContact';
import { readPhones, readRefusal } from './fieldProblems';
import { dateText, getDateFor, getValueFor, parsePhoneNumber, timeText, typeOf } from './profileFormUtils';
import { isValidDetailsEntered, withoutBegunDevices } from './profileValidation';

const lists = { timeZones: [], languages: [{ id: 'de', displayName: 'German' }] };

const standard = (contactProperty: string, isRequired = true) =>
  ({
    isRequired,
    label: '',
    customLabel: { id: 0 },
    generalLabel: { contactProperty },
  }) as ProfileGeneralField;

const items = [
  { label: null, value: 'red', isDefault: false },
  { label: 'sky', value: 'blue', isDefault: true },
];
const custom = (id: number, type: string, isRequired = true) =>
  ({
    isRequired,
    label: 'Colour',
    customLabel: { id, displayName: 'Colour', dataType: { type, items } },
  }) as ProfileGeneralField;

const device = (deviceType: string, isRequired = true) =>
  ({ isRequired, label: '', deviceLabel: { id: 5, name: deviceType, deviceType } }) as ProfileDeviceField;

const contact = (facts: Partial<ContactProfile> = {}) =>
  ({ firstName: 'Ada', custom: [], devices: [], ...facts }) as unknown as ContactProfile;
const withDevice = (facts: Partial<ContactDevice>) =>
  contact({ devices: [{ deviceLabelId: 5, address: '+1-555', pagerPin: null, ...facts } as ContactDevice] });

it.each<[string, boolean, ContactProfile, ProfileGeneralField[], ProfileDeviceField[]]>([
  ['a name', true, contact(), [standard('firstName')], []],
  ['no name where one is wanted', false, contact({ firstName: '' }), [standard('firstName')], []],
  ['no name where none is wanted', true, contact({ firstName: '' }), [standard('firstName', false)], []],
  ['a language of the list', true, contact({ languageId: 'de' }), [standard('languageId')], []],
  ['a language that the list lacks', false, contact({ languageId: 'xx' }), [standard('languageId')], []],
  [
    'a choice that is gone',
    false,
    contact({ custom: [{ customLabelId: 7, value: 'pink' }] }),
    [custom(7, 'dropdown')],
    [],
  ],
  [
    'a tick taken away',
    true,
    contact({ custom: [{ customLabelId: 7, value: 'false' }] }),
    [custom(7, 'checkbox')],
    [],
  ],
  [
    'a text in a field of a kind that is new',
    true,
    setGeneralFieldValue(contact(), 9, 'E-17', typeOf(custom(9, 'number'))),
    [custom(9, 'number')],
    [],
  ],
  ['a phone', true, withDevice({}), [], [device('SMS')]],
  ['a phone with nothing but a dial code', false, withDevice({ address: '+1-' }), [], [device('SMS')]],
  ['no e-mail address', false, contact(), [], [device('Email')]],
  ['no pager, where it may be left out', true, contact(), [], [device('PagerNumeric', false)]],
  ['a pager without its PIN', false, withDevice({}), [], [device('PagerNumeric', false)]],
  [
    'a pager that was only touched',
    true,
    withDevice({ address: '+44-', pagerPin: '' }),
    [],
    [device('PagerNumeric', false)],
  ],
  ['a pager with its PIN', true, withDevice({ pagerPin: '12' }), [], [device('PagerNumeric')]],
])('takes or refuses %s', (_case, isValid, profile, general, devices) => {
  expect(isValidDetailsEntered({ general, devices, ...lists }, profile)).toBe(isValid);
});

it('changes one field and leaves the loaded record as it is', () => {
  const loaded = withDevice({ pagerPin: '12' });
  const named = setGeneralFieldValue(loaded, 'firstName', 'Mary Ann');
  const coloured = setGeneralFieldValue(named, 7, 'red', 'dropdown');
  const called = setDeviceFieldValue(coloured, 5, { dialCode: '+44', phoneNumber: '20-7946' });
  const paged = setDeviceFieldValue(called, 6, '99', 'pagerPin');
  expect(paged).toMatchObject({
    firstName: 'Mary Ann',
    custom: [{ customLabelId: 7, value: 'red' }],
    devices: [
      { deviceLabelId: 5, address: '+44-20-7946', pagerPin: '12' },
      { deviceLabelId: 6, address: '', pagerPin: '99', devicePriority: 1, activated: true },
    ],
  });
  expect(getValueFor(custom(7, 'dropdown'), paged, lists)).toEqual(items[0]);
  expect(loaded).toEqual(withDevice({ pagerPin: '12' }));
});

it('sends no device that was begun by mistake, and keeps what the portal knows', () => {
  const rows = [device('PagerNumeric', false)];
  expect(withoutBegunDevices(withDevice({ address: '+44-' }), rows).devices).toEqual([]);
  expect(withoutBegunDevices(withDevice({ address: '' }), [device('Email', false)]).devices).toEqual([]);
  const known = withDevice({ address: '+44-', deviceUuid: 'd-1' });
  expect(withoutBegunDevices(known, rows)).toEqual(known);
});

it('starts a field that was never filled with the default of the portal, and sends none that is empty', () => {
  const loaded = contact({ custom: [{ customLabelId: 1, value: '' }] });
  const rows = [custom(1, 'singleline'), custom(7, 'dropdown'), standard('firstName')];
  expect(setDefaultValueToContact(loaded, rows).custom).toEqual([{ customLabelId: 7, value: 'blue' }]);
});

it('writes a typed telephone number as services want it, and leaves the one of the portal alone', async () => {
  const rows = [device('SMS')];
  const stored = withDevice({ address: '+1-555' });
  const addressOf = ({ devices }: ContactProfile) => devices[0]?.address;
  const read = (address: string) => readPhones(withDevice({ address }), rows, stored);
  expect(addressOf((await read('+44-020 7946 0104')).contact)).toBe('+44-2079460104');
  expect(addressOf((await read('+1-+44 20 7946 0104')).contact)).toBe('+44-2079460104');
  expect((await read('+1-020 7946 0104')).texts).toEqual({ 'devices/5': expect.stringContaining('country') });
  expect(await read('+1-555')).toEqual({ contact: stored, texts: {} });
});

it('puts what the portal refuses to its field, and says the rest', () => {
  const form = {
    general: [standard('firstName')],
    devices: [device('Email')],
  } as unknown as ContactProfileForm;
  const errors = [
    { Property: 'devices/5', Message: 'No address.' },
    { Property: 'groupIds', Message: 'No such group.' },
    { Message: 'Try later.' },
  ];
  expect(readRefusal({ errors }, form)).toEqual({
    texts: { 'devices/5': 'No address.' },
    rest: 'No such group. Try later.',
  });
  expect(readRefusal('<html>', form)).toEqual({ texts: {}, rest: '' });
});

it.each([
  ['+44-20-7946', '+44', '20-7946'],
  ['+44-', '+44', ''],
  ['2079460100', '+1', ''],
  [undefined, '+1', ''],
])('reads the telephone number %s', (text, dialCode, phoneNumber) => {
  expect(parsePhoneNumber(text)).toEqual({ dialCode, phoneNumber });
});

it.each([
  ['09:05 AM', 9, '09:05 AM'],
  ['00:30 PM', 12, '00:30 PM'],
  ['12:30 PM', 12, '00:30 PM'],
  ['12:30 AM', 0, '00:30 AM'],
  ['11:59 PM', 23, '11:59 PM'],
])('reads and writes the time %s', (text, hour, written) => {
  expect(getDateFor(text).getHours()).toBe(hour);
  expect(timeText(getDateFor(text))).toBe(written);
});

it('writes a day as the portal keeps it', () => {
  expect(dateText(new Date(2025, 2, 3))).toBe('Mon Mar 03 2025');
});
