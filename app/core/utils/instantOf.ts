import type { ServiceTime } from './dateTimeUtils';
import { dayjs } from './dayjs';

/** Services write up to seven digits of a fraction, engines read three. */
const readable = <Time>(time: Time): Time | string =>
  typeof time === 'string' ? time.replace(/(\.\d{3})\d+/, '$1') : time;

/** The instant that most services mean: they count in UTC, also where their text doesn't say so. Without a time, now. */
export const utcInstantOf = (time?: ServiceTime | null): number =>
  dayjs.utc(readable(time) ?? undefined).valueOf();

/** Whether a text says by which clock it is to be read. */
export const hasOffset = (text: string): boolean => /(Z|[+-]\d{2}:?\d{2})$/i.test(text);

const clockOf = (timeZone?: string): Intl.DateTimeFormat =>
  new Intl.DateTimeFormat('en-US', {
    timeZone,
    calendar: 'gregory',
    numberingSystem: 'latn',
    hourCycle: 'h23',
    year: 'numeric',
    month: 'numeric',
    day: 'numeric',
    hour: 'numeric',
    minute: 'numeric',
    second: 'numeric',
  });

/** A running timer asks several times a second, and each clock takes its time to make. */
const clocks = new Map<string, Intl.DateTimeFormat>();

/** An old phone may not know the zone's name yet: its own clock is the likeliest then. */
const findClock = (timeZone: string): Intl.DateTimeFormat => {
  const known = clocks.get(timeZone);
  if (known) return known;
  try {
    const clock = clockOf(timeZone);
    clocks.set(timeZone, clock);
    return clock;
  } catch {
    return clockOf();
  }
};

/** How far the clocks of a zone are ahead of UTC at an instant, in milliseconds. */
export const offsetAt = (instant: number, timeZone: string): number => {
  const facts = findClock(timeZone).formatToParts(instant);
  const read = (type: string): number => Number(facts.find((part) => part.type === type)?.value);
  const [year, month, day] = [read('year'), read('month') - 1, read('day')];
  const shown = Date.UTC(year, month, day, read('hour'), read('minute'), read('second'));
  return shown - Math.floor(instant / 1000) * 1000;
};

/**
 * The instant that a timer or a trip names. A text without an offset is the time of its zone, which is not that of a phone
 * that has travelled since; only without a zone it is the phone's own.
 */
export const instantOf = (text: string, timeZone?: string): number => {
  if (hasOffset(text) || !timeZone) return Date.parse(readable(text));
  const asUtc = utcInstantOf(text);
  if (Number.isNaN(asUtc)) return asUtc;
  // The second look is for the days on which the clocks change.
  const guess = asUtc - offsetAt(asUtc, timeZone);
  return asUtc - offsetAt(guess, timeZone);
};

/** The instant that a text of a service names; nothing where the text is missing, or names none. */
export const readServiceTime = (text = ''): number | undefined => {
  const time = instantOf(text);
  return Number.isNaN(time) ? undefined : time;
};
