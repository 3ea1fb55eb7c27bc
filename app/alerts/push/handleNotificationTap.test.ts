import { waitFor } from '@testing-library/react-native';

import { phone } from '../../../test/phone';
import { type App, startApp } from '../../../test/startApp';
import type { BrandWord } from '../../core/config/Constants';
import { pushNotificationType } from '../../core/config/FeatureType';
import { navigationRef } from '../../core/navigation/dispatchNavigation';
import { navigation } from '../../core/navigation/navigation';
import { screenTracking } from '../../core/navigation/screenTracking';
import { authorizationManager } from '../../core/network/authorizationManager';
import { connectionManager } from '../../core/network/connectionManager';
import { developerToggles } from '../../core/store/featuresReducer';
import type { NotificationUserInfo } from '../../platform/messages/localNotifications.types';
import { setRIUserProfile } from '../../risk-intelligence/state/profileRIReducer';
import type { RIAccount } from '../../risk-intelligence/types';
import { readShownAlert } from '../detail/readShownAlert';
import { showAlert } from '../detail/showAlert';
import { handleRedirectHalvernEvent } from '../shared/handleRedirectHalvernEvent';
import { shapeAlert } from '../shared/shapeAlert';
import { loadRecentAlerts } from '../state/alertListReducer';
import type { KnownAlert } from '../types';
import { handleNotificationTap, takeWish } from './handleNotificationTap';
import { onMessage } from './onMessage';

/** The waits between repeated reports. */
jest.mock('../../core/utils/withTimeout', () => ({
  ...jest.requireActual<object>('../../core/utils/withTimeout'),
  sleep: () => Promise.resolve(),
}));

let app: App;

const hours = (count: number) => new Date(Date.now() + count * 3_600_000).toISOString();
const text = `Leave the building by the north stairs, do not use the lifts. ${'Go to the school. '.repeat(9)}`;

const start = async (brand: BrandWord): Promise<void> => {
  app = await startApp({ brand, person: brand === 'halvern' ? 'sam' : undefined });
  await authorizationManager.setToken('RIVO_TOKEN', 'rivo');
  app.dispatch(setRIUserProfile({ default_filter: { id: 'f1' } } as RIAccount));
};

/** The application is still about to draw its first screen. */
const startWithoutScreens = async (): Promise<void> => {
  await start('halvern');
  navigationRef.isReady = () => false;
};

/** The message arrives, and the person taps its notification, which says less than the message. */
const receiveAndTap = async (data: Record<string, object>): Promise<void> => {
  await onMessage({ data: { [Object.keys(data)[0] ?? '']: JSON.stringify(Object.values(data)[0]) } });
  const [notification] = phone.notifications;
  if (!notification) throw new Error('No notification');
  await handleNotificationTap({ userInteraction: true, data: notification.userInfo });
};

const opened = () => app.screens.at(-1) as { screen?: string; params?: { alert?: object } } | undefined;

const emergency = { AlertDetailId: 'e1', AlertType: 'ArdenixEmergency', Title: 'Fire', Message: text };
const risk = {
  AlertType: 'RiskIntelligenceAlert',
  AdditionalProperties: { RI_Notification_Oid: 'n1' },
  Title: 'Fire',
  Message: text,
};
const question = {
  type: 'notification',
  object: { id: 'n1', title: 'Safe?', created_on: 1, request_checkin: 1 },
};
const report = { id: 'n1', id3: 'x1', title: 'Fire', severity: 'high', location: { n: '2.5', t: '48' } };

it.each<[string, BrandWord, Record<string, object>, [path: string, reply: object][], string, object]>([
  [
    'an alert of the organisation',
    'halvern',
    { pushPayload: { notificationId: 'N1', title: 'Fire', message: text } },
    [],
    'AlertDetail',
    { id: 'N1', message: text },
  ],
  [
    'a community’s alert whose time is over',
    'halvern',
    { alert: { ...emergency, ExpiresAt: hours(-0.1) } },
    [],
    'AlertDetail',
    { id: 'e1', message: text, isPushService: true },
  ],
  [
    'a question of risk intelligence',
    'halvern',
    { alert: risk },
    [['/beacon/1/feed', { body: [question] }]],
    'AlertDetail',
    { isCheckInRequest: true, title: 'Safe?' },
  ],
  [
    'a report of risk intelligence',
    'halvern',
    { alert: risk },
    [
      ['/beacon/1/feed', { body: [] }],
      ['/beacon/1/reports/n1', { body: report }],
    ],
    'ArdenixMap',
    {},
  ],
  [
    'risk intelligence while it is silent',
    'halvern',
    { alert: risk },
    [
      ['/beacon/1/feed', { status: 503 }],
      ['/beacon/1/reports/n1', { status: 503 }],
    ],
    'AlertDetail',
    { message: text, isRIFeed: true },
  ],
  [
    'an event of the community',
    'ardenix',
    { alert: emergency },
    [['/receivedAlerts/e1', { body: { id: 'e1', title: 'Fire', expiration: hours(1) } }]],
    'ArdenixMap',
    {},
  ],
  [
    'an event while its service is silent',
    'ardenix',
    { alert: emergency },
    [['/receivedAlerts/e1', { status: 503 }]],
    'AlertDetail',
    { id: 'e1', message: text },
  ],
  [
    'the mobile service’s alert to a community',
    'ardenix',
    { pushPayload: { notificationId: 'N1', title: 'Fire', message: text } },
    [],
    'AlertDetail',
    { id: 'N1', message: text },
  ],
])('opens %s', async (_name, brand, message, replies, screen, alert) => {
  await start(brand);
  for (const [path, reply] of replies) await app.reply({ method: 'GET', path, times: 9, ...reply });
  await receiveAndTap(message);
  expect(opened()?.screen).toBe(screen);
  expect(opened()?.params?.alert ?? {}).toMatchObject(alert);
});

it('leaves a report unread that comes when the person has gone elsewhere', async () => {
  await start('halvern');
  await app.reply({ method: 'GET', path: '/beacon/1/reports/n1', body: report, delayMs: 100 });
  const eventData = shapeAlert({ id: 'n1', isRIFeed: true, isAutomatedAlert: true, read: false });
  app.dispatch(loadRecentAlerts([eventData], 'riskIntelligence'));
  screenTracking.setCurrentScreenName('AlertList', null);
  handleRedirectHalvernEvent({ navigation, eventData, isMapAlertsOn: false });
  screenTracking.setCurrentScreenName('Dashboard', null);
  await waitFor(() => expect(app.getState().eventsRIReducer.events).toHaveProperty('x1'));
  await app.requests();
  expect(app.getState().mapReducer.eventDetails).toBeNull();
  expect(app.getState().alertListReducer.unreadAlerts).toHaveLength(1);
  screenTracking.setCurrentScreenName('', null);
});

it('says that an event is over by what its service says now, not by its old message', async () => {
  await start('ardenix');
  for (const [id, AlertType, expiration, title] of [
    ['e1', 'ArdenixEmergency', hours(1), false],
    ['e2', 'ArdenixEmergency', hours(-1), 'Event Unavailable'],
    ['e3', 'WeatherEmergency', hours(-1), 'Weather Event Unavailable'],
  ] as const) {
    await app.reply({
      method: 'GET',
      path: `/receivedAlerts/${id}`,
      body: { id, title: 'Fire', expiration },
    });
    await receiveAndTap({ alert: { ...emergency, AlertDetailId: id, AlertType, ExpiresAt: hours(-0.1) } });
    const { shouldUIModalBeShown, uiModalConfig } = app.getState().modalReducer;
    expect(shouldUIModalBeShown && uiModalConfig.title).toBe(title);
  }
});

it('leaves an event in the tray until its service has it', async () => {
  await start('ardenix');
  const path = '/receivedAlerts/e1';
  await app.reply({ method: 'GET', path, status: 503 });
  await receiveAndTap({ alert: emergency });
  expect(phone.notifications).toMatchObject([{ staysWhenTapped: true }]);
  await app.reply({ method: 'GET', path, body: { id: 'e1', title: 'Fire', expiration: hours(1) } });
  await handleNotificationTap({ userInteraction: true, data: phone.notifications[0]?.userInfo ?? {} });
  expect(phone.notifications).toEqual([]);
});

it('shows the text where alerts open on the map, too, when there is no network or the map shows a trip', async () => {
  await start('halvern');
  app.dispatch(developerToggles.toggleArdenixMapAlerts(true));
  const message = { pushPayload: { notificationId: 'N1', message: text } };
  for (const [isConnected, from, screen] of [
    [true, { screen: 'Dashboard' }, 'ArdenixMap'],
    [false, { screen: 'Dashboard' }, 'AlertDetail'],
    [true, { screen: 'ArdenixMap', params: { isViewItinerary: true } }, 'AlertDetail'],
  ] as const) {
    connectionManager.isNetworkConnected = isConnected;
    app.screens.push(from);
    await receiveAndTap(message);
    expect(opened()).toMatchObject({ screen, params: { alert: { message: text } } });
  }
});

it('opens the notification tapped last, also when the one before it is still looked up', async () => {
  await start('halvern');
  await app.reply({ method: 'GET', path: '/beacon/1/feed', body: [question], delayMs: 500, times: 9 });
  const tap = (data: NotificationUserInfo) => handleNotificationTap({ userInteraction: true, data });
  const first = tap({ notificationId: 'n1', text: 'Safe?', isRIFeed: true });
  await tap({ type: pushNotificationType.vizeZiduv });
  screenTracking.setCurrentScreenName('Dashboard', null);
  await first;
  expect(opened()?.screen).toBe('SOSTimer');
});

it('begins a start with the alert, and its text', async () => {
  await startWithoutScreens();
  const data = { notificationId: 'new', title: 'Flood', text: 'Go upstairs' };
  await handleNotificationTap({ userInteraction: true, data });
  expect(await takeWish()).toMatchObject({ params: { alert: { title: 'Flood', message: 'Go upstairs' } } });
});

it('asks once for the alert that a start begins with, and has it before its screen is drawn', async () => {
  await startWithoutScreens();
  await handleNotificationTap({ userInteraction: true, data: { notificationId: 'A7', text: 'Go upstairs' } });
  const { alert } = (await takeWish())?.params as { alert: KnownAlert };
  await waitFor(() => expect(readShownAlert(app.getState(), alert).load).toBe('done'));
  await app.dispatch(showAlert(alert, () => true));
  expect(await app.requests('GET /api/notifications/richdetails')).toHaveLength(1);
});

it('opens the timer whose reminder was tapped, or begins a start with it', async () => {
  const reminder = { userInteraction: true, data: { type: pushNotificationType.vizeZiduv } };
  await start('halvern');
  await handleNotificationTap(reminder);
  expect(opened()?.screen).toBe('SOSTimer');
  await startWithoutScreens();
  await handleNotificationTap(reminder);
  expect(await takeWish()).toEqual({ name: 'SOSTimer' });
});
