import { startApp } from '../../../test/startApp';
import { loadNewAlerts } from '../../alerts/shared/loadNewAlerts';
import { Time } from '../utils/dayjs';
import { hearServiceTime, serviceNow } from './serviceClock';

const phoneIsSlowBy = (milliseconds: number): void => {
  const { now } = Date;
  jest.spyOn(Date, 'now').mockImplementation(() => now() - milliseconds);
};

afterEach(() => jest.restoreAllMocks());

it('knows from any reply that the clock of the phone is slow', async () => {
  const app = await startApp();
  const before = Date.now();
  phoneIsSlowBy(6 * Time.minute);
  await app.dispatch(loadNewAlerts());
  expect(Math.abs(serviceNow() - before)).toBeLessThan(30 * Time.second);
});

it.each([
  ['a second of difference', new Date(Date.now() + Time.second).toUTCString(), 0],
  ['a reply that took long', new Date(Date.now() + Time.hour).toUTCString(), 20 * Time.second],
  ['no time at all', undefined, 0],
])('makes nothing of %s', (_case, date, tookMs) => {
  hearServiceTime(new Date().toUTCString(), Date.now());
  hearServiceTime(date, Date.now() - tookMs);
  expect(Math.abs(serviceNow() - Date.now())).toBeLessThan(Time.second);
});
