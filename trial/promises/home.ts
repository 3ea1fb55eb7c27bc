/*
 * Compares what home, its cards and the check-in say with what the service and the world's events
 * hold. One check looks at the final view, one follows the last wish to check in or out, and one
 * goes through the event cards read along the way. Each returns sentences, and none when nothing
 * is broken or nothing can be judged.
 */
import { type Facts, hasReadOf, linesOf, listRead, newsMs, type Promised } from './facts';

/** What home says of things that the services know, too. */
const shared = { isCheckedIn: 'checked in', isPanicking: 'in a panic', hasTimer: 'a timer runs' } as const;

export const falseHome: Promised = ({ view, held, events }) => {
  if (!view) return [];
  const names = Object.keys(shared) as (keyof typeof shared)[];
  return [
    ...names
      .filter((name) => view[name] !== held[name])
      .map((name) => `${shared[name]}: home says ${view[name]}, the service ${held[name]}`),
    ...(view.saysNoEvents && events.at(-1)?.all.length ? ['home says that there are no active events'] : []),
  ];
};

const stay = /^(Check In|CHECK OUT): /;

/** The last time that the person has checked in or out, and the words for it. */
const findStay = ({ presses }: Facts): { at: number; isIn: boolean; what?: string } | undefined =>
  presses
    .flatMap(({ id, at, dialog }) => {
      // The confirming dialog tells the direction by its title and leaves `what` out. Behind TRY
      // AGAIN the direction comes from the line that names the stay.
      const title = dialog?.title ?? '';
      if (id === 'btnOK' && /^Confirm Check (In|Out)$/.test(title)) return { at, isIn: title.endsWith('In') };
      const what = id === 'btnSendAgain' ? linesOf(dialog).find((line) => stay.test(line)) : undefined;
      return what ? { at, isIn: what.startsWith('Check In') } : [];
    })
    .at(-1);

/**
 * Just the last wish counts: whoever checks in and then out is content when the service has them
 * as not checked in.
 */
export const lostStays: Promised = (facts) => {
  const last = findStay(facts);
  if (!last || facts.held.isCheckedIn === last.isIn) return [];
  const isTold =
    // Where the date is picked, its refusal stands below it.
    listRead(facts, 'refusal').some(({ since }) => since >= last.at) ||
    facts.sights
      .flatMap(linesOf)
      .some(
        (line) =>
          stay.test(line) && line.startsWith('Check In') === last.isIn && hasReadOf(facts, line, last.at),
      );
  // A failure excuses the loss if its line has the same direction as the last wish. The lines come
  // from what was seen, since a first press has no line to look for.
  return isTold
    ? []
    : [
        `the check-${last.isIn ? 'in' : 'out'} of ${facts.clock(last.at)} has not arrived, and nobody has told`,
      ];
};

/** An open card tells how its event is now. */
export const falseEvents: Promised = (facts) =>
  listRead(facts, 'event').flatMap(({ title, text, lines = [], until = Date.now() }) => {
    // A card is judged once the news had its time. If the event changed at 50,000 and the phone
    // turned well at 55,000, a card gone by 64,000 is skipped, and one still there at 65,000
    // counts.
    const lastTurn = facts.turns.findLast(({ at }) => at < until);
    const then = facts.events.findLast(({ since }) => since < until);
    if (!then || !lastTurn?.isWell || Math.max(then.since, lastTurn.at) + newsMs > until) return [];
    const event = then.all.find((each) => each.title === title);
    // An event that is gone from the list must read "Ended", and one that is still there must not.
    // Only the text is lowercased, so severities have to be lowercase already.
    const isTrue = event
      ? text.toLowerCase().startsWith(event.severity) && !lines.includes('Ended')
      : lines.includes('Ended');
    return isTrue
      ? []
      : `at ${facts.clock(until)} the card says "${text}, ${lines.join()}", and the event is ${event?.severity ?? 'over'}`;
  });
