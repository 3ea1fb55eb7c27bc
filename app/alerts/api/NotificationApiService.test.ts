import { replyOf } from '../../../test/replyOf';
import { type App, startApp } from '../../../test/startApp';
import { authorizationManager } from '../../core/network/authorizationManager';
import { NotificationApiService, repeatUntilSuccess } from './NotificationApiService';

let app: App;

beforeEach(async () => {
  app = await startApp();
});

const lastRequest = async () => (await app.requests()).at(-1);

it('asks for an alert with the token in the address, and keeps an odd id in its place', async () => {
  const reply = await NotificationApiService.getAlertDetail('A7');
  expect(reply).toMatchObject({ status: 200, data: { id: 'A7', closed: false } });
  expect((await lastRequest())?.path).toBe(
    `/api/notifications/richdetails/A7/${authorizationManager.accessToken}`,
  );
  expect(await NotificationApiService.getAlertDetail('../visible?')).toMatchObject({ reason: 'notThere' });
});

it('hides, shows and reports alerts in the forms that the service takes', async () => {
  await NotificationApiService.hideNotification(['A7', 'A8']);
  expect(await lastRequest()).toMatchObject({ path: '/api/notifications/hide', body: ['A7', 'A8'] });
  expect(await NotificationApiService.unhideNotification(['A7'])).toBe(true);
  expect(await NotificationApiService.markDelievered(['A7'])).toBe(true);
  const report = { appId: '1201', mobiletype: 'Android', devicetoken: 'phone-1', notificationIds: ['A7'] };
  expect((await lastRequest())?.body).toEqual(report);
  await NotificationApiService.markDelieveredV2('e1', 'd1', 's1');
  expect((await lastRequest())?.body).toEqual({
    devicetoken: 'phone-1',
    notificationId: 'e1',
    DeviceHistId: 'd1',
    ScriptUUID: 's1',
  });
});

it('clears alerts with the identity token', async () => {
  await authorizationManager.setToken('jwt', 'identity');
  await app.reply({ method: 'POST', path: '/inbox/clear', status: 500 });
  const reply = await NotificationApiService.removeAlerts({ notificationIds: [4, 9] });
  expect(reply).toMatchObject({ status: 500 });
  expect(await lastRequest()).toMatchObject({
    headers: { 'identity-token': 'identity' },
    body: { notificationIds: [4, 9] },
  });
});

describe('a repeated report', () => {
  const run = (...outcomes: unknown[]) => {
    jest.useFakeTimers({ now: 0 });
    const times: number[] = [];
    const send = jest.fn(() => {
      times.push(Date.now() / 1000);
      const success = outcomes[times.length - 1];
      return Promise.resolve(success === 'no reply' ? replyOf<boolean>(504) : replyOf(200, success === true));
    });
    const result = repeatUntilSuccess(send, { attempts: 5, wait: 3000 }).then((value) => ({
      value,
      end: Date.now() / 1000,
      times,
    }));
    return jest.runAllTimersAsync().then(() => result);
  };
  afterEach(() => jest.useRealTimers());

  it.each([
    ['taken at once', [true], { value: true, end: 0, times: [0] }],
    ['taken at the third attempt', [false, false, true], { value: true, end: 15, times: [0, 6, 15] }],
    ['never taken', [], { value: false, end: 60, times: [0, 6, 15, 27, 42] }],
    ['taken after no reply', ['no reply', 'no reply', true], { value: true, end: 15, times: [0, 6, 15] }],
  ])('waits longer each time: %s', async (_case, outcomes, expected) => {
    expect(await run(...outcomes)).toEqual(expected);
  });
});
