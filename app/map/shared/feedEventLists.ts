import { dayjs } from '../../core/utils/dayjs';
import { getDistance } from '../../core/utils/geodesy';
import { convertUnixTimestamp, type ServiceTime } from '../../core/utils/shownTimes';

interface Placed {
  latitude?: number;
  longitude?: number;
  isRIEvent?: boolean;
  distance?: string;
}

interface DistanceLimit {
  /** "km" or "miles". */
  measurement?: string;
  /** "0" is no limit. */
  measurementDistance: string;
}

const noLimit = '0';

/** The events nearer than the limit, each with its distance. Risk intelligence has chosen its events by itself. */
export const filterFeedEventsByDistance = <Event extends Placed>(
  events: readonly Event[],
  { measurement, measurementDistance }: DistanceLimit,
  position: { latitude: number; longitude: number },
): Event[] =>
  events.flatMap((event) => {
    if (event.isRIEvent) return [event];
    const { latitude = NaN, longitude = NaN } = event;
    const away = Math.round(getDistance({ latitude, longitude }, position, measurement));
    const distance = Number.isNaN(away) ? undefined : String(away);
    const isNear = measurementDistance === noLimit || away < Number(measurementDistance);
    return isNear ? [{ ...event, distance }] : [];
  });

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
