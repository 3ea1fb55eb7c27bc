import { type App, startApp } from '../../../test/startApp';
import type { NotificationUserInfo } from '../../platform/messages/localNotifications.types';
import { handleNotificationTap, takeWish } from './handleNotificationTap';

let app: App;

beforeEach(async () => {
  app = await startApp();
});

const yesterday = new Date(Date.now() - 25 * 3_600_000).toISOString();
const tomorrow = new Date(Date.now() + 25 * 3_600_000).toISOString();
const over = 'Event Unavailable';

it.each<[string, NotificationUserInfo, string | undefined]>([
  ['an organisation’s alert of yesterday', { expiration: yesterday }, undefined],
  ['one of the console', { expiration: yesterday, alertType: 'Emergency' }, undefined],
  ['an event that goes on', { expiration: tomorrow, isPushService: true }, undefined],
  ['an emergency that is over', { alertType: 'ArdenixEmergency', isPushService: true }, over],
  ['a report that is over', { alertType: 'RiskIntelligenceAlert', isPushService: true }, over],
  ['a storm that is over', { alertType: 'Weather', isPushService: true }, `Weather ${over}`],
])('the notification of %s opens, or says why not', async (_name, info, title) => {
  const data = { notificationId: 'A7', expiration: yesterday, ...info };
  await handleNotificationTap({ userInteraction: true, data });
  const { modalReducer, pushReducer } = app.getState();
  expect(modalReducer.uiModalConfig.title).toBe(title);
  expect(pushReducer.notificationId).toBe(title ? null : 'A7');
});

it('takes the text along, since the tray has it no more', async () => {
  const data = { notificationId: 'new', title: 'Flood', text: 'Go upstairs' };
  await handleNotificationTap({ userInteraction: true, data });
  expect(await takeWish()).toMatchObject({ params: { alert: { title: 'Flood', message: 'Go upstairs' } } });
});
