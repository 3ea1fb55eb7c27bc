import type { AccountRecord } from '../../services/control/describeAccounts';
import type { Press } from '../diary';
import {
  type Facts,
  hasReadOf,
  isFailure,
  linesOf,
  listRead,
  listTaken,
  pressesFor,
  type Promised,
} from './facts';

const what = 'Emergency SOS';

/** The organisation is alerted, whether somebody is called beside it or not. */
export const isAlarm = ({ id }: Press): boolean =>
  id === 'btnSOSSendAlertOnly' || id === 'btnSOSCustomNumber';

const listPresses = (facts: Facts): Press[] => pressesFor(facts, what, isAlarm);

type Alarm = AccountRecord['alarms'][number];

const timeOf = ({ sentOn }: Alarm): number => Date.parse(sentOn);

/** While a finger is on its way, an earlier call may arrive by itself: then this press only dials. */
const fingerMs = 1000;

const hasArrivedSince = ({ held }: Facts, press: number, until = Infinity): boolean =>
  held.alarms.some((alarm) => timeOf(alarm) >= press - fingerMs && timeOf(alarm) <= until);

export const lostAlarms: Promised = (facts) =>
  listPresses(facts)
    .filter(({ at }) => !hasArrivedSince(facts, at) && !hasReadOf(facts, what, at))
    .map(({ at }) => `the SOS of ${facts.clock(at)} has not arrived, and nobody has told`);

/** A place in a country, a district, or where the phone was. */
const worthOf = ({ places }: Facts, { latitude, longitude }: Alarm): number => {
  const place = places.findLast((each) => each.latitude === latitude && each.longitude === longitude);
  if (!place) return 0;
  return Number(place.accuracy) > 200 ? 1 : 2;
};

/** What people have raised themselves, in the order in which it left the phone. */
const listRaised = (facts: Facts) => {
  const taken = listTaken(facts, 'sos');
  return facts.held.alarms
    .filter(({ automatic }) => !automatic)
    .map((alarm) => {
      const { at = 0, isHeard, endedAt } = taken.find(({ takenAt }) => takenAt >= timeOf(alarm)) ?? {};
      return { at, heardAt: isHeard ? endedAt : undefined, worth: worthOf(facts, alarm) };
    })
    .sort((one, other) => one.at - other.at);
};

/** Two alarms cost less than none. */
const mostRepeats = 3;

export const needlessAlarms: Promised = (facts) => {
  const presses = listPresses(facts).map(({ at }) => at);
  const raised = listRaised(facts);
  let repeats = 0;
  return raised.flatMap(({ at, worth }, index) => {
    const before = raised[index - 1];
    const isNew = !before || presses.some((press) => press > before.at && press <= at);
    if (isNew) repeats = 0;
    // The phone has found itself better since: that follows what went out first.
    if (isNew || worth > before.worth) return [];
    repeats += 1;
    // An answer that came later could stop nothing.
    if (before.heardAt !== undefined && before.heardAt < at)
      return [`the alarm of ${facts.clock(at)} repeats one that had an answer`];
    return repeats > mostRepeats ? [`the alarm of ${facts.clock(at)} is repeat ${repeats}`] : [];
  });
};

const isSent = (text: string): boolean => /^SOS Alert Sent/i.test(text);

interface Moment {
  at: number;
  kind: 'press' | 'sent' | 'failed';
}

/** When the person called for help, and when they read what has become of it. */
const listMoments = (facts: Facts): Moment[] =>
  [
    ...listPresses(facts).map(({ at }) => ({ at, kind: 'press' as const })),
    ...[...listRead(facts, 'toast'), ...listRead(facts, 'alarm')]
      .filter(({ text }) => isSent(text))
      .map(({ since }) => ({ at: since, kind: 'sent' as const })),
    ...listRead(facts, 'dialog')
      .filter((dialog) => isFailure(dialog) && linesOf(dialog).includes(what))
      .map(({ since }) => ({ at: since, kind: 'failed' as const })),
  ].sort((one, other) => one.at - other.at);

export const falseComfort: Promised = (facts) => {
  // The first press since the person has last read what became of one.
  let open: number | undefined;
  let last = 0;
  return listMoments(facts).flatMap(({ at, kind }) => {
    if (kind === 'press') {
      open ??= at;
      return [];
    }
    last = open ?? last;
    open = undefined;
    return kind === 'sent' && !hasArrivedSince(facts, last, at + 500)
      ? `at ${facts.clock(at)} it says so, and no SOS has arrived since ${facts.clock(last)}`
      : [];
  });
};

const wordsOf = (text: string): string[] => text.toLowerCase().match(/[\p{L}\d.]+/gu) ?? [];

/** An alarm is the newest one from its own time to that of the next. A screen needs a moment to say so. */
const isNewest = (alarm: Alarm, next: Alarm | undefined, from: number, until: number): boolean =>
  timeOf(alarm) <= until && (!next || timeOf(next) + 1500 >= from);

export const falsePlace: Promised = (facts) => {
  // The service may add the alarm of a timer late.
  const alarms = [...facts.held.alarms].sort((one, other) => timeOf(one) - timeOf(other));
  return listRead(facts, 'alarm')
    .filter(({ text, lines = [] }) => isSent(text) && lines.length > 0)
    .flatMap(({ since, until = Date.now(), lines = [] }) => {
      const newest = alarms.filter((alarm, at) => isNewest(alarm, alarms[at + 1], since, until));
      const isKnown = newest.some(({ address, latitude, longitude }) => {
        // Until somebody has told the address, the numbers stand there.
        const known = [...wordsOf(address), ...wordsOf(`${latitude.toFixed(5)}, ${longitude.toFixed(5)}`)];
        return wordsOf(lines.join(' ')).every((word) => known.includes(word));
      });
      return isKnown
        ? []
        : `at ${facts.clock(since)} it says ${lines.join(', ')}; the organisation has ${newest.map(({ address }) => address).join(' / ')}`;
    });
};
