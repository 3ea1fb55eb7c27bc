import { waitFor } from '@testing-library/react-native';

import { phone } from '../../../test/phone';
import { startApp } from '../../../test/startApp';
import { followKnown, learn } from '../../core/known/learn';
import { appStateManager } from '../../core/lifecycle/appStateManager';
import { authorizationManager } from '../../core/network/authorizationManager';
import { changeLocationReporting } from '../../core/settings/settingsReducer';
import { findPanicNumber } from '../../safety/panic/findPanicNumber';
import { profileRIReducer } from '../state/profileRIReducer';
import { getProfileRI } from './getProfileRI';

const settings = { method: 'GET', path: '/beacon/1/users/_myself' };
const contacts = { method: 'GET', path: '/beacon/1/contacts' };

it('loads a linked account and all that hangs on it', async () => {
  const app = await startApp({ person: 'sam' });
  await app.reply({ ...settings, body: { panicked: 1, ghosting: 1 } });
  await app.reply({ ...contacts, body: [{ phone: '123' }] });
  await app.dispatch(getProfileRI());
  const contentKey = phone.secrets.get('RI_CONTENT_KEY');
  expect(contentKey).toBeTruthy();
  expect(app.getState()).toMatchObject({
    profileRIReducer: {
      accountBelongsToRI: true,
      name: 'Sam Ortiz',
      contentKey,
      configuration: { panicNumber: '+15550100999', reportingRate: 600 },
    },
    panicAlertsRIReducer: { isPanic: true, contactsList: [{ phone: '123' }], isLoading: false },
    settingsReducer: { allowGhosting: true },
  });
  const sent = (await app.requests()).map(({ headers }) => headers.authorization);
  const { jwtToken, rivoToken } = authorizationManager;
  expect(sent).toEqual([`Bearer ${jwtToken}`, ...Array<string>(4).fill(`RivoTok1 ${rivoToken}`)]);
  expect(phone.storage.get('GHOST_LOCATION')).toBe('true');
});

it('hides whoever may want it, as long as nobody knows', async () => {
  const app = await startApp({ person: 'sam' });
  for (const request of [settings, contacts]) await app.reply({ ...request, status: 500 });
  await app.dispatch(getProfileRI());
  const { profileRIReducer: profile, panicAlertsRIReducer: panic } = app.getState();
  expect(phone.storage.get('GHOST_LOCATION')).toBe('true');
  expect(profile.contentKey).toBe(phone.secrets.get('RI_CONTENT_KEY'));
  expect(panic.isLoading).toBe(false);
});

it.each([
  { panicked: null, ghosting: null },
  { panicked: '0', ghosting: '0' },
])('hides nobody who has never chosen it: %j', async (body) => {
  const app = await startApp({ person: 'sam' });
  await app.reply({ ...settings, body });
  await app.dispatch(getProfileRI());
  expect(app.getState()).toMatchObject({
    panicAlertsRIReducer: { isPanic: false },
    settingsReducer: { allowGhosting: false },
  });
  expect(phone.storage.get('GHOST_LOCATION')).toBe('false');
});

it.each([
  ['an account without a link', { body: { id: 'p/1', token: 'rivo', linked_to_halvern: false } }, true],
  ['an account whose link is null', { body: { id: 'p/1', linked_to_halvern: null } }, true],
  ['somebody without an account', { status: 200, body: '' }, true],
  ['no answer', { drop: true }, false],
])('loads nothing more for %s', async (_case, reply, hasAnswered) => {
  const app = await startApp({ person: 'sam' });
  await app.reply({ method: 'GET', path: '/beacon/3/authenticated', ...reply });
  expect(await app.dispatch(getProfileRI())).toBe(hasAnswered);
  expect(app.getState().profileRIReducer.accountBelongsToRI).toBe(false);
  expect(await app.requests()).toHaveLength(1);
});

it('forgets an account that the person no longer has, on the phone, too', async () => {
  const app = await startApp({ person: 'sam' });
  await app.dispatch(getProfileRI());
  await app.reply({ method: 'GET', path: '/beacon/3/authenticated', body: '' });
  await app.dispatch(getProfileRI());
  expect(findPanicNumber(app.getState())).toBeNull();
  await waitFor(() => expect(phone.secrets.get('KNOWN')).toContain('"panicNumber":""'));
});

it.each([
  ['an account', '/beacon/3/authenticated'],
  ['a panic number', '/configuration'],
])('asks again for %s that did not come, when the person comes back', async (_case, path) => {
  const app = await startApp({ person: 'sam' });
  appStateManager.subscribe();
  followKnown();
  await app.reply({ method: 'GET', path, drop: true });
  await app.dispatch(getProfileRI());
  phone.setAppState('background');
  phone.setAppState('active');
  const panicNumber = () => app.getState().profileRIReducer.configuration.panicNumber;
  await waitFor(() => expect(panicNumber()).toBe('+15550100999'));
});

it('keeps nothing for the next person when this one signs out meanwhile', async () => {
  const app = await startApp({ person: 'sam' });
  await app.reply({ method: 'GET', path: '/beacon/3/authenticated', delayMs: 500 });
  const loading = app.dispatch(getProfileRI());
  await authorizationManager.clearAll();
  await loading;
  expect(app.getState().profileRIReducer).toEqual(profileRIReducer());
  expect(authorizationManager.rivoToken).toBeUndefined();
});

it('reports the location as often as the account wants, also when that is told late', async () => {
  const app = await startApp({ person: 'sam' });
  const loading = app.dispatch(getProfileRI());
  app.dispatch(changeLocationReporting(true));
  await loading;
  expect(phone.backgroundTasks).toEqual({ 'com.halvern.locationTrackingTask': 600_000 });
});

it('brings what was asked for in vain before the account had come', async () => {
  const app = await startApp({ person: 'sam' });
  const ask = jest.fn().mockResolvedValueOnce(false).mockResolvedValue(true);
  await app.dispatch(learn('checkInRequests', ask));
  await app.dispatch(getProfileRI());
  expect(ask).toHaveBeenCalledTimes(2);
});
