import { session } from '../../core/session/session';
import { setSession } from '../../core/session/sessionReducer';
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
afterEach(() => {
  clearGlobalSessionTimeout();
  clearSenderSessionTimeout();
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

const sender = () => [currentStore.getState().loginReducer.showDialog === true, session.current.who];

it.each([
  ['from its beginning', 0, 49 * minute, 60 * minute],
  ['after a restart half way', 30, 19 * minute, 30 * minute],
  ['after a restart behind the warning', 55, null, 5 * minute],
  ['after a restart behind the end', 120, null, 1500],
])("times a sender's session %s", async (_name, minutes, warning, expiry) => {
  const consoleSince = now - minutes * minute;
  currentStore.dispatch(
    setSession({ who: 'sender', account: { id: 'c-18' }, side: 'console', consoleSince }),
  );
  setSenderSessionTimeout(consoleSince);
  await jest.advanceTimersByTimeAsync((warning ?? expiry) - 1);
  expect(sender()).toEqual([false, 'sender']);
  if (warning !== null) {
    await jest.advanceTimersByTimeAsync(1);
    expect(sender()).toEqual([true, 'sender']);
  }
  await jest.advanceTimersByTimeAsync(expiry - (warning ?? expiry) + 1);
  expect(sender()).toEqual([true, 'recipient']);
});
