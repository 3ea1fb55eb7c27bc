import { serviceNow } from '../../core/network/serviceClock';
import { convertUnixTimestamp, type ServiceTime } from '../../core/utils/dateTimeUtils';
import { dayjs } from '../../core/utils/dayjs';
import type { EventSelection } from '../types';

const timeOf = (time?: ServiceTime): number => (time ? dayjs.utc(convertUnixTimestamp(time)).valueOf() : 0);

/** An event without an end isn't over. */
export const isOver = ({ expireTimeLocal }: { expireTimeLocal?: ServiceTime }): boolean =>
  !!expireTimeLocal && timeOf(expireTimeLocal) < serviceNow();

/** Each time is read once: there can be thousands. */
export const sortFeedEventsByMostRecent = <Event extends { issueTimeLocal?: string | number }>(
  events: readonly Event[],
): Event[] =>
  events
    .map((event) => ({ event, time: timeOf(event.issueTimeLocal) }))
    .sort((a, b) => b.time - a.time)
    .map(({ event }) => event);

/** Some services write 0 and 0 for an event without a place. */
const hasPlace = (latitude?: number, longitude?: number): boolean =>
  latitude !== undefined && longitude !== undefined && Boolean(latitude || longitude);

/** The events that have a place and a time, and aren't over. */
export const getFeedEvents = <Event extends EventSelection>(events: readonly Event[] = []): Event[] =>
  events.filter(({ latitude, longitude, issueTimeLocal, expireTimeLocal }) =>
    Boolean(hasPlace(latitude, longitude) && issueTimeLocal && timeOf(expireTimeLocal) > serviceNow()),
  );

/** The events of the countries whose code holds the text, in any letter case. */
export const filterFeedEventsByCountry = <Event extends EventSelection>(
  events: readonly Event[] = [],
  country: string,
): Event[] => events.filter(({ countryCode }) => countryCode?.toLowerCase().includes(country.toLowerCase()));

/** By the distance that they carry, the nearest first. */
export const sortFeedEventsByDistance = <Event extends EventSelection>(events: readonly Event[]): Event[] =>
  [...events].sort((one, other) => Number(one.distance) - Number(other.distance));
