import { waitFor } from '@testing-library/react-native';

import { type App, startApp } from '../../../test/startApp';
import { logout } from '../../auth/shared/logout';
import { developerToggles } from '../../core/store/featuresReducer';
import { setDefaultValueToContact } from './changeContact';
import { loadProfilePage, updateProfilePageData } from './profileService';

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
  expect(await app.dispatch(updateProfilePageData(contact))).toMatchObject({ status: 200 });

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
