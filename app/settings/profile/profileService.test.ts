import { waitFor } from '@testing-library/react-native';

import { type App, startApp } from '../../../test/startApp';
import { logout } from '../../auth/shared/logout';
import { getSavedUserDetails } from '../../core/settings/readStoredJson';
import { developerToggles } from '../../core/store/featuresReducer';
import type { ContactProfile } from '../types';
import { setDefaultValueToContact } from './changeContact';
import { loadProfilePage, updateProfilePageData } from './profileService';
import { isValidDetailsEntered } from './profileValidation';

let app: App;
const slice = () => app.getState().ProfileManagementReducer;

beforeEach(async () => {
  app = await startApp({ brand: 'farovia' });
  app.dispatch({ type: 'SET_VYN_INFO', info: { portalId: 701 } });
});

it('gives the next person on the phone nothing that was still on its way to the last one', async () => {
  await app.reply({ method: 'GET', path: '/contact', delayMs: 300 });
  const loading = app.dispatch(loadProfilePage());
  await waitFor(async () => expect((await app.requests()).at(-1)?.path).toMatch(/contact$/));
  await app.dispatch(logout());
  expect(await loading).toBe(false);
  expect(slice().profilePageFieldValues).toEqual([]);
});

it('shows testers a made-up contact with every kind of field, or none, without a request', async () => {
  app.dispatch(developerToggles.toggleUseMockedData(true));
  expect(await app.dispatch(loadProfilePage())).toBe(true);
  const { profilePageFields: form, profilePageFieldValues: contact, timeZones } = slice();
  if (Array.isArray(form) || Array.isArray(contact)) throw new Error('Nothing has come');
  expect(new Set(form.devices.map(({ deviceLabel }) => deviceLabel.deviceType)).size).toBe(8);
  expect(timeZones).toContainEqual({ id: 'Asia/Kathmandu', label: '(GMT+05:45) Kathmandu' });
  expect(await app.dispatch(updateProfilePageData(contact))).toMatchObject({ fate: 'taken' });

  app.dispatch(developerToggles.toggleMockedData(true));
  await app.dispatch(loadProfilePage());
  expect(slice()).toMatchObject({ profilePageFields: [], profilePageFieldValues: [], timeZones: [] });
  expect(await app.requests('/api/portal')).toEqual([]);
});

it('gives a contact without devices and fields of its own their lists', async () => {
  await app.reply({ method: 'GET', path: '/contact', body: { contactId: 'c-51', custom: null } });
  expect(await app.dispatch(loadProfilePage())).toBe(true);
  expect(slice().profilePageFieldValues).toMatchObject({ contactId: 'c-51', custom: [], devices: [] });
});

it('makes a form out of rows that lack what they should have', async () => {
  const dataType = { type: 'dropdown', items: null };
  const row = {
    id: 1,
    isRequired: true,
    label: 'Colour',
    customLabel: { id: 7, displayName: null, dataType },
  };
  const devices = [{ id: 2, deviceLabel: null }, null];
  await app.reply({ method: 'GET', path: '/contact/form', body: { general: [row, null], devices } });
  expect(await app.dispatch(loadProfilePage())).toBe(true);
  const { profilePageFields: form, profilePageFieldValues: contact } = slice();
  if (Array.isArray(form) || Array.isArray(contact)) throw new Error('Nothing has come');
  expect(form.devices).toEqual([]);
  expect(setDefaultValueToContact(contact, form.general).custom).toEqual([]);
});

it.each(['/languages', '/timezones', '/pagercarriers'])(
  'edits the profile also while the portal has no answer for a list: %s',
  async (path) => {
    await app.reply({ method: 'GET', path, status: 500 });
    expect(await app.dispatch(loadProfilePage())).toBe(true);
    const { profilePageFields: form, profilePageFieldValues: contact, ...lists } = slice();
    if (Array.isArray(form) || Array.isArray(contact)) throw new Error('Nothing has come');
    expect(isValidDetailsEntered({ ...form, ...lists }, contact)).toBe(true);
  },
);

it.each([
  ['/contact/form', {}],
  ['/contact', {}],
  ['/contact', []],
  ['/contact', null],
])('edits nothing without a form or a contact: %s answers %j', async (path, body) => {
  await app.reply({ method: 'GET', path, status: 200, body });
  expect(await app.dispatch(loadProfilePage())).toBe(false);
});

it.each([200, 202, 204])('keeps the names of a profile that was taken with %s', async (status) => {
  await app.dispatch(loadProfilePage());
  const contact = slice().profilePageFieldValues as ContactProfile;
  await app.reply({ method: 'PUT', path: '/contact', isDone: true, status });
  expect(await app.dispatch(updateProfilePageData({ ...contact, firstName: 'Ada' }))).toMatchObject({
    fate: 'taken',
  });
  expect(JSON.parse(await getSavedUserDetails())).toMatchObject({ firstName: 'Ada' });
});
