/*
 * Prepares lists of events for display: one function drops those too far from a position and notes
 * the distance, the other puts the newest first. Both return new arrays and leave the given one as
 * it is.
 */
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
    // NaN stands for a missing coordinate. It fails the comparison below, so an event without a
    // distance passes only when there is no limit.
    const { latitude = NaN, longitude = NaN } = event;
    const away = Math.round(getDistance({ latitude, longitude }, position, measurement));
    const distance = Number.isNaN(away) ? undefined : String(away);
    // Compares the rounded distance, strictly: with a limit of 50, 49.4 stays and 49.6 goes.
    const isNear = measurementDistance === noLimit || away < Number(measurementDistance);
    return isNear ? [{ ...event, distance }] : [];
  });

/**
 * An event without a time counts as 0 and sorts last.
 */
const timeOf = (time?: ServiceTime): number => (time ? dayjs.utc(convertUnixTimestamp(time)).valueOf() : 0);

export const sortFeedEventsByMostRecent = <Event extends { issueTimeLocal?: string | number }>(
  events: readonly Event[],
): Event[] => [...events].sort((a, b) => timeOf(b.issueTimeLocal) - timeOf(a.issueTimeLocal));
