import { phone } from '../../../test/phone';
import { currentStore } from '../../core/store/currentStore';
import { joinFeatures } from '../../start/joinFeatures';
import {
  clearGlobalSessionTimeout,
  clearSenderSessionTimeout,
  setGlobalSessionTimeout,
  setSenderSessionTimeout,
} from './sessionTimers';

const now = new Date('2026-12-20T02:35:00.400Z').getTime();
const minute = 60_000;

beforeEach(() => {
  jest.useFakeTimers({ now, doNotFake: ['nextTick', 'setImmediate'] });
  joinFeatures();
});
afterEach(async () => {
  clearGlobalSessionTimeout();
  await currentStore.dispatch(clearSenderSessionTimeout());
  jest.useRealTimers();
});

const isWarned = () => currentStore.getState().modalReducer.uiModalConfig.title === 'Session Expiring';

it.each([
  ['a session of 601 seconds', 601, 1000],
  ['a session of an hour', 3600, 3_000_000],
  ['a session longer than the timers of the platform', 40 * 86_400, 1000 * (40 * 86_400 - 600)],
])('warns ten minutes before the end of %s', (_name, seconds, delay) => {
  setGlobalSessionTimeout(seconds);
  jest.advanceTimersByTime(delay - 1);
  expect(isWarned()).toBe(false);
  jest.advanceTimersByTime(1);
  expect(isWarned()).toBe(true);
});

it.each([600, 0, undefined])(
  'sets no alarm for a session of %s seconds, and takes the last one back',
  (seconds) => {
    setGlobalSessionTimeout(3600);
    setGlobalSessionTimeout(seconds);
    jest.advanceTimersByTime(4_000_000);
    expect(isWarned()).toBe(false);
  },
);

const sender = () => {
  const { showDialog, isSessionExpired } = currentStore.getState().loginReducer;
  return { showDialog, isSessionExpired };
};

const startedBefore = (minutes: number) => new Date(now - minutes * minute).toUTCString();

it.each([
  ['a first session', null, 49 * minute, 60 * minute],
  ['the session after a sign-out', 'DISABLE', 49 * minute, 60 * minute],
  ['a restart half way', startedBefore(30), 19 * minute, 30 * minute],
  ['a restart after the warning', startedBefore(55), null, 5 * minute],
  ['a restart after the end', startedBefore(120), null, 1500],
])("times a sender's session: %s", async (_name, stored, warning, expiry) => {
  if (stored) phone.storage.set('SESSION_START_TIME', stored);
  await currentStore.dispatch(setSenderSessionTimeout());
  const start = stored && stored !== 'DISABLE' ? stored : startedBefore(0);
  expect(phone.storage.get('SESSION_START_TIME')).toBe(start);

  jest.advanceTimersByTime((warning ?? expiry) - 1);
  expect(sender()).toEqual({ showDialog: false, isSessionExpired: false });
  if (warning !== null) {
    jest.advanceTimersByTime(1);
    expect(sender()).toEqual({ showDialog: true, isSessionExpired: false });
  }
  jest.advanceTimersByTime(expiry - (warning ?? expiry) + 1);
  expect(sender()).toEqual({ showDialog: true, isSessionExpired: true });
});

it('ends with the sign-out', async () => {
  await currentStore.dispatch(setSenderSessionTimeout());
  await currentStore.dispatch(clearSenderSessionTimeout());
  jest.advanceTimersByTime(61 * minute);
  expect(sender()).toEqual({ showDialog: false, isSessionExpired: false });
  expect(phone.storage.get('SESSION_START_TIME')).toBe('DISABLE');
});
