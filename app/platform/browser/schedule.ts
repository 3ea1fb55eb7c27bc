import type { LocalNotification, ScheduledNotification } from '../messages/localNotifications.types';
import { phoneClock } from './applicationTimers';
import { stored } from './stored';
import { postToTray } from './tray';

interface Waiting extends LocalNotification {
  id: string;
  time: number;
}

const longestTimer = 2 ** 31 - 1;
const kept = stored<Waiting[]>('schedule', []);
let timer: ReturnType<typeof phoneClock.setTimeout> | undefined;

/** Posts what is due, also what fell due while the page was closed, and wakes up for the next one. */
export const runSchedule = (): void => {
  phoneClock.clearTimeout(timer);
  const now = Date.now();
  const waiting = kept.read();
  const later = waiting.filter(({ time }) => time > now);
  if (later.length < waiting.length) kept.write(later);
  waiting.filter(({ time }) => time <= now).forEach((notification) => postToTray(notification));
  const next = Math.min(...later.map(({ time }) => time));
  if (later.length > 0) timer = phoneClock.setTimeout(runSchedule, Math.min(next - now, longestTimer));
};

export const unschedule = (id: string): void =>
  kept.write(kept.read().filter((waiting) => waiting.id !== id));

export const addToSchedule = ({ date, ...notification }: ScheduledNotification): void => {
  unschedule(notification.id);
  kept.write([...kept.read(), { ...notification, time: date.getTime() }]);
  runSchedule();
};
