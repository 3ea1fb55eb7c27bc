import {
  changeAllowCommunityBasedEvents,
  changeAllowLocationBasedAlerts,
  changeMeasurement,
  changeMeasurementDistance,
  changeSubscriptionsList,
} from '../../core/settings/settingsReducer';
import { toggleNotificationRangeOption } from '../../core/store/featuresReducer';
import { setFeaturePermissions } from '../../core/store/permissionsReducer';
import type { PostedNotification } from '../../platform/localNotifications.types';
import { NotificationApiService } from '../api/NotificationApiService';
import { fillAlertStore } from '../startTestServices';
import type { PushAlertData } from '../types';
import { onMessage } from './onMessage';

const mockPosted: PostedNotification[] = [];
jest.mock('../../platform/localNotifications', () => ({
  localNotifications: {
    post: (notification: PostedNotification) => Promise.resolve(mockPosted.push(notification)),
  },
}));
jest.mock('../../platform/position', () => ({
  position: { current: () => Promise.resolve({ coords: { latitude: 0, longitude: 0 } }) },
}));
const mockPermission = { answer: 'granted' };
jest.mock('../../platform/permissions', () => ({
  permissions: { check: () => Promise.resolve(mockPermission.answer) },
}));
jest.mock('../../platform/applicationInfo', () => ({
  applicationInfo: { os: 'android', bundleId: 'com.halvern.alerting' },
}));
jest.mock('../../platform/deviceSettings', () => ({ deviceSettings: {} }));
jest.mock('../../platform/backgroundTasks', () => ({ backgroundTasks: {} }));

const reportForm2 = jest.spyOn(NotificationApiService, 'markDelieveredV2').mockResolvedValue({ status: 200 });
const reportForm1 = jest.spyOn(NotificationApiService, 'markDelievered').mockResolvedValue(true);

let store: ReturnType<typeof fillAlertStore>;
beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation(() => undefined);
  mockPosted.length = 0;
  mockPermission.answer = 'granted';
  reportForm1.mockClear();
  reportForm2.mockClear();
  store = fillAlertStore();
});

const receive = (alert: PushAlertData) => onMessage({ data: { alert: JSON.stringify(alert) } });

const area = (at: number) => ({
  Boundaries: [{ Shapes: [{ Coordinates: [{ Latitude: at, Longitude: at }] }] }],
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
  toggleNotificationRangeOption(true),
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
  ['an area beyond the range', { ...emergency, ...area(5) }, [location(true), ...range], false],
  ['weather that is subscribed', weather('3', 'SC', 'Y'), [smallCraft], true],
  ['weather of another level', weather(3, 'SC', 'W'), [smallCraft], false],
  ['a statement on the weather', weather(3, 'SC', 'S'), [smallCraft], false],
  ['cold by temperature', weather(6, 'ec', 'w'), [subscribe('Cold', 'Extreme Cold', 'Warning')], true],
  ['heat by temperature', weather(6, 'EH', 'A'), [subscribe('Hot', 'Excessive Heat', 'Watch')], true],
  ['an avalanche', weather(2, 'SC', 'Y'), [smallCraft], false],
  ['weather without its facts', { AlertType: 'Weather' }, [smallCraft], false],
])('shows what the person wants to see: %s', async (_case, alert, settings, isShown) => {
  settings.forEach((action) => store.dispatch(action));
  await receive({ AlertDetailId: 'e1', Message: 'News', ...alert });
  expect(mockPosted).toHaveLength(isShown ? 1 : 0);
  expect(reportForm2).toHaveBeenCalledTimes(isShown ? 1 : 0);
});

it('shows no alert for an area to a phone that may not be located', async () => {
  mockPermission.answer = 'blocked';
  store.dispatch(location(true));
  await receive({ ...emergency, ...area(0) });
  expect(mockPosted).toEqual([]);
});

it('makes a notification of an alert and reports its delivery', async () => {
  const delivery = { AlertDetailId: 'e1', DeviceId: 'd1', AlertId: 's1', ExpiresAt: '2026-12-21T00:00:00Z' };
  await receive({ ...emergency, ...delivery, Message: 'a'.repeat(101) });
  expect(mockPosted).toEqual([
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
  expect(reportForm2).toHaveBeenCalledWith('e1', 'd1', 's1');
});

it('finds the report of a risk-intelligence alert', async () => {
  const report = { AdditionalProperties: { RI_Notification_Oid: 'o1' } };
  await receive({ AlertType: 'RiskIntelligenceAlert', AlertDetailId: 'e1', ...report });
  expect(mockPosted[0]).toMatchObject({ message: 'No body', userInfo: { notificationId: 'o1' } });
});

it('shows a payload of the mobile service and makes the screens load it', async () => {
  const getAllAlerts = jest.spyOn(NotificationApiService, 'getAllAlerts');
  getAllAlerts.mockResolvedValue({ status: 200, data: [{ id: 4, read: false }] });
  await onMessage({
    data: { pushPayload: JSON.stringify({ notificationId: 4, title: 'Fire', message: '' }) },
  });
  expect(mockPosted[0]).toMatchObject({ message: 'Fire', userInfo: { notificationId: 4 } });
  expect(reportForm1).toHaveBeenCalledWith([4]);
  expect(store.getState()).toMatchObject({
    pushReducer: { isPushEvent: true },
    notificationReducer: { newAlertsCount: 1 },
  });
});

it.each([{}, { alert: '{' }, { pushPayload: 'null' }])('drops %j', async (data) => {
  await onMessage({ data });
  expect(mockPosted).toEqual([]);
});
