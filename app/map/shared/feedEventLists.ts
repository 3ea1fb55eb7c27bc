import { convertUnixTimestamp, type ServiceTime } from '../../core/utils/dateTimeUtils';
import { dayjs } from '../../core/utils/dayjs';

const timeOf = (time?: ServiceTime): number => (time ? dayjs.utc(convertUnixTimestamp(time)).valueOf() : 0);

/** An event without an end isn't over. */
export const isOver = ({ expireTimeLocal }: { expireTimeLocal?: ServiceTime }): boolean =>
  !!expireTimeLocal && timeOf(expireTimeLocal) < Date.now();

/** Each time is read once: there can be thousands. */
export const sortFeedEventsByMostRecent = <Event extends { issueTimeLocal?: string | number }>(
  events: readonly Event[],
): Event[] =>
  events
    .map((event) => ({ event, time: timeOf(event.issueTimeLocal) }))
    .sort((a, b) => b.time - a.time)
    .map(({ event }) => event);
