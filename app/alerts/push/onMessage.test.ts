import { waitFor } from '@testing-library/react-native';

import { phone } from '../../../test/phone';
import { type App, startApp } from '../../../test/startApp';
import { logout } from '../../auth/shared/logout';
import { ports } from '../../core/ports';
import {
  changeAllowCommunityBasedEvents,
  changeAllowLocationBasedAlerts,
  changeMeasurement,
  changeMeasurementDistance,
  changeSubscriptionsList,
} from '../../core/settings/settingsReducer';
import { developerToggles } from '../../core/store/featuresReducer';
import { setFeaturePermissions } from '../../core/store/permissionsReducer';
import { readEvents } from '../../map/shared/knownEvents';
import { loadEvents } from '../../map/shared/loadEvents';
import { getProfileRI } from '../../risk-intelligence/shared/getProfileRI';
import { joinFeatures } from '../../start/joinFeatures';
import { loadNewAlerts } from '../shared/loadNewAlerts';
import { readAlert } from '../state/readAlert';
import type { PushAlertData } from '../types';
import { onMessage } from './onMessage';

let app: App;

beforeEach(async () => {
  app = await startApp();
  phone.position = { latitude: 0, longitude: 0, accuracy: 8 };
});

const receive = (alert: object) => onMessage({ data: { alert: JSON.stringify(alert) } });
const receivePayload = (payload: object) => onMessage({ data: { pushPayload: JSON.stringify(payload) } });
const hours = (count: number) => new Date(Date.now() + count * 3_600_000).toISOString();
const shown = () => phone.notifications.map(({ message }) => message);

const area = (at: number, ...others: { Latitude: number; Longitude: number }[]) => ({
  Boundaries: [{ Shapes: [{ Coordinates: [{ Latitude: at, Longitude: at }, ...others] }] }],
});
const weather = (CategoryCode: number | string, Phenomena: string, Significance: string) => ({
  AlertType: 'Weather',
  Weather: { CategoryCode, Phenomena, Significance },
});

const community = (isOn: boolean) => changeAllowCommunityBasedEvents(isOn);
const location = (isOn: boolean) => changeAllowLocationBasedAlerts(isOn);
const subscribe = (group: string, event: string, level: string) =>
  changeSubscriptionsList({ [group]: { [event]: { [level]: true } } });
const range = [
  developerToggles.toggleNotificationRangeOption(true),
  setFeaturePermissions({ isNotificationRangeOn: true }),
  changeMeasurement('miles'),
  changeMeasurementDistance('25'),
];
const smallCraft = subscribe('Marine', 'Small Craft', 'Advisory');
const general = { AlertType: 'ArdenixGeneral' };
const emergency = { AlertType: 'ArdenixEmergency' };

it.each<[string, PushAlertData, { type: string }[], boolean]>([
  ['a community event, wanted', general, [community(true)], true],
  ['a community event, not wanted', general, [community(false)], false],
  ['an emergency at any rate', emergency, [community(false)], true],
  ['a kind that nobody knows', { AlertType: 'Flood drill' }, [community(false)], true],
  ['an area, without alerts by location', { ...emergency, ...area(0) }, [location(false)], false],
  ['an area, with alerts by location', { ...emergency, ...area(0) }, [location(true)], true],
  ['no area, without alerts by location', { ...emergency, Boundaries: [] }, [location(false)], true],
  ['an area within the range', { ...emergency, ...area(0.1) }, [location(true), ...range], true],
  [
    'an area that lacks a corner',
    { ...emergency, ...area(0.1, {} as never) },
    [location(true), ...range],
    true,
  ],
  ['an area that lies nowhere on earth', { ...emergency, ...area(122) }, [location(true), ...range], true],
  ['an area beyond the range', { ...emergency, ...area(5) }, [location(true), ...range], false],
  ['weather that is subscribed', weather('3', 'SC', 'Y'), [smallCraft], true],
  ['weather of another level', weather(3, 'SC', 'W'), [smallCraft], false],
  ['a statement on the weather', weather(3, 'SC', 'S'), [smallCraft], false],
  ['cold by temperature', weather(6, 'ec', 'w'), [subscribe('Cold', 'Extreme Cold', 'Warning')], true],
  ['heat by temperature', weather(6, 'EH', 'A'), [subscribe('Hot', 'Excessive Heat', 'Watch')], true],
  ['an avalanche', weather(2, 'SC', 'Y'), [smallCraft], false],
  ['weather without its facts', { AlertType: 'Weather' }, [smallCraft], false],
])('shows what the person wants to see: %s', async (_case, alert, settings, isShown) => {
  settings.forEach((action) => app.dispatch(action));
  await receive({ AlertDetailId: 'e1', Message: 'News', ...alert });
  expect(shown()).toEqual(isShown ? ['News'] : []);
  expect(await app.requests('/status/delivered')).toHaveLength(isShown ? 1 : 0);
});

it.each([
  ['shows no alert for an area to a phone that may not be located', 'blocked', []],
  ['shows one to a phone that may be located roughly', 'coarse', ['News']],
] as const)('%s', async (_case, permission, messages) => {
  phone.permissions.location = permission;
  app.dispatch(location(true));
  await receive({ ...emergency, ...area(0), Message: 'News' });
  expect(shown()).toEqual(messages);
});

it('makes a notification of an alert and reports its delivery', async () => {
  const delivery = { AlertDetailId: 'e1', DeviceId: 'd1', AlertId: 's1', ExpiresAt: hours(1) };
  await receive({ ...emergency, ...delivery, Message: 'a'.repeat(101) });
  expect(phone.notifications).toMatchObject([
    {
      channelId: 'halvern-push-channel',
      message: `${'a'.repeat(100)}...`,
      userInfo: {
        notificationId: 'e1',
        expiration: delivery.ExpiresAt,
        alertType: 'ArdenixEmergency',
        isPushService: true,
      },
    },
  ]);
  const [report] = await app.requests('/status/delivered');
  expect(report?.body).toMatchObject({ notificationId: 'e1', DeviceHistId: 'd1', ScriptUUID: 's1' });
});

it('finds the report of a risk-intelligence alert', async () => {
  const report = { AdditionalProperties: { RI_Notification_Oid: 'o1' } };
  await receive({ AlertType: 'RiskIntelligenceAlert', AlertDetailId: 'e1', ...report });
  expect(phone.notifications).toMatchObject([{ message: 'No body', userInfo: { notificationId: 'o1' } }]);
});

it('shows an alert of the organisation and has the inbox load it', async () => {
  await receivePayload({ notificationId: 'A7', title: 'Fire drill', message: null });
  expect(phone.notifications).toMatchObject([{ message: 'Fire drill', userInfo: { notificationId: 'A7' } }]);
  expect((await app.requests('/notifications/status'))[0]?.body).toMatchObject({ notificationIds: ['A7'] });
  expect(app.getState().alertListReducer.alerts.length).toBeGreaterThan(1);
});

it.each([
  ['is over', { pushPayload: { expiration: hours(-6) } }, []],
  ['is over, of the community', { alert: { ...emergency, ExpiresAt: hours(-6) } }, []],
  ['has just ended', { pushPayload: { expiration: hours(-0.1) } }, ['Hail']],
  ['has no end', { pushPayload: { expiration: '0001-01-01T00:00:00' } }, ['Hail']],
])('alarms nobody about what was over before it came: an alert that %s', async (_case, message, alarms) => {
  const id = await app.send({ title: 'Hail', message: 'Hail' });
  const { alert, pushPayload } = message as Record<string, object>;
  if (alert) await receive({ AlertDetailId: id, Message: 'Hail', ...alert });
  else await receivePayload({ notificationId: id, message: 'Hail', ...pushPayload });
  expect(shown()).toEqual(alarms);
  expect(await app.requests('/status')).toHaveLength(alarms.length);
  expect(app.getState().alertListReducer.unreadAlerts.map(({ title }) => title)).toContain('Hail');
});

it.each([
  ['one that goes on', hours(3), 'tell', ['Leave']],
  ['one that is over', hours(-1), 'tell', []],
  ['one that is over, with the application closed', hours(-1), 'tell a closed application', []],
  ['one of which nobody can tell', hours(3), 'are silent', ['Leave']],
])(
  'judges alerts by the services’ time where the phone’s clock is fast: %s',
  async (_alert, expiration, services, alarms) => {
    if (services === 'are silent') await app.stop();
    if (services === 'tell a closed application') phone.setAppState('background');
    const { now } = Date;
    jest.spyOn(Date, 'now').mockImplementation(() => now() + 6 * 3_600_000);
    const received = receivePayload({ notificationId: 'A7', message: 'Leave', expiration });
    // Its delivery is reported again and again for a minute, to services that are silent.
    await (services === 'are silent' ? waitFor(() => expect(shown()).toEqual(alarms)) : received);
    jest.restoreAllMocks();
    expect(shown()).toEqual(alarms);
  },
);

it.each([{ alert: '' }, {}])('shows everybody an alert that is for no area: %j', async (others) => {
  const payload = { notificationId: 'A7', message: 'Leave', isGeofence: 'false' };
  await onMessage({ data: { ...others, pushPayload: JSON.stringify(payload) } });
  expect(shown()).toEqual(['Leave']);
});

it('shows an alert without words, too', async () => {
  phone.setAppState('background');
  await receivePayload({ notificationId: 'A7', title: '' });
  expect(shown()).toEqual(['No body']);
});

it.each([
  ['any notification', () => (phone.permissions.notifications = 'blocked')],
  ['those by its channel', () => phone.channelsOff.push('halvern-push-channel')],
])('reports no alert as delivered where the phone’s owner doesn’t want %s', async (_what, switchOff) => {
  switchOff();
  await receivePayload({ notificationId: 'A7', message: 'Leave' });
  expect(await app.requests('/notifications/status')).toEqual([]);
  // The inbox has it all the same.
  expect(app.getState().alertListReducer.alerts).not.toHaveLength(0);
});

it('has an alert in the inbox also after a restart, when no service can be asked for it', async () => {
  const id = await app.send({ source: 'community', title: 'Storm', message: 'Leave' });
  await receive({ ...emergency, AlertDetailId: id, Message: 'Leave' });
  const { dispatch, getState } = joinFeatures() as Pick<App, 'dispatch' | 'getState'>;
  await dispatch(loadNewAlerts());
  const unread = () => getState().alertListReducer.unreadAlerts.map(({ message }) => message);
  expect(unread()).toContain('Leave');
  await dispatch(readAlert({ id, isPushService: true }));
  await dispatch(loadNewAlerts());
  expect(unread()).not.toContain('Leave');
});

it('has one notification for a message that comes twice', async () => {
  await receivePayload({ notificationId: 'A7', message: 'Leave' });
  await receivePayload({ notificationId: 'A8', message: 'Other' });
  await receivePayload({ notificationId: 'A7', message: 'Leave now' });
  expect(shown()).toEqual(['Leave now', 'Other']);
});

it.each([{}, { alert: '{' }, { pushPayload: 'null' }, { pushPayload: '[]' }])('drops %j', async (data) => {
  await onMessage({ data });
  expect(shown()).toEqual([]);
});

it('keeps showing alerts after a session has expired, and shows none after a sign-out', async () => {
  ports.initBackgroundHandler();
  await app.dispatch(logout({ hasExpired: true }));
  await phone.push({ pushPayload: '{"notificationId":"A7","message":"Leave"}' });
  expect(shown()).toEqual(['Leave']);
  app = await startApp();
  await app.dispatch(logout());
  await phone.push({ pushPayload: '{"notificationId":"A7","message":"Leave"}' });
  expect(shown()).toEqual([]);
});

it('shows an alert for everybody though nothing that the phone has stored can be read', async () => {
  ports.initBackgroundHandler();
  phone.unreadable.push('access_token', 'jwt', 'fcmToken');
  const storage = jest.spyOn(phone.storage, 'get').mockImplementation(() => {
    throw new Error('The storage is damaged');
  });
  await phone.push({ pushPayload: '{"notificationId":"A7","message":"Leave"}' });
  await phone.push({ alert: '{"AlertType":"ArdenixEmergency","AlertDetailId":"e1","Message":"Storm"}' });
  storage.mockRestore();
  expect(shown()).toEqual(['Storm', 'Leave']);
});

it('doesn’t let the feed deny what risk intelligence has just announced', async () => {
  app = await startApp({ person: 'sam' });
  await app.dispatch(getProfileRI());
  app.dispatch(setFeaturePermissions({ RIProximityFeedOn: true }));
  await app.data('riskEvents', []);
  await app.dispatch(loadEvents());
  expect(readEvents(app.getState()).value).toEqual([]);
  await app.reply({ method: 'GET', path: '/beacon/1/layers', status: 503 });
  await receive({ AlertType: 'RiskIntelligenceAlert', AlertDetailId: 'r1', Title: 'Fire', Message: 'Fire' });
  expect(readEvents(app.getState())).toEqual({ value: undefined, load: 'failed' });
});
