import { currentStore } from '../../core/store/currentStore';
import { joinFeatures } from '../../start/joinFeatures';
import { clearGlobalSessionTimeout, setGlobalSessionTimeout } from './sessionTimers';

beforeEach(() => {
  jest.useFakeTimers();
  joinFeatures();
});
afterEach(() => {
  clearGlobalSessionTimeout();
  jest.useRealTimers();
});

const isWarned = () => currentStore.getState().loginReducer.isSessionExpiring;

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
  expect(currentStore.getState().modalReducer.uiModalConfig.title).toBe('Session Expiring');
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
