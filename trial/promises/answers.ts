/*
 * Holds the answers a person has pressed against the one that the service has in the end, and
 * returns a sentence for each mismatch. listGiven joins the two sides by the title of the alert,
 * and three of the four checks start from it; the fourth compares the final view with the service
 * directly. An alert that isn't a key of held.answers is not looked at by any of them.
 */
import type { Press } from '../diary';
import { type Facts, hasReadOf, linesOf, type Promised } from './facts';

/**
 * `last` is the final entry of `all`, so `all` is never empty here. Without `held` the service has
 * no answer.
 */
interface Given {
  alert: string;
  all: { at: number; text: string }[];
  last: { at: number; text: string };
  held?: string;
}

/** Without a network the question stays up and says so: nothing has gone out. */
const isHeldUp = ({ sights }: Facts, { at, dialog }: Press): boolean =>
  sights.some(
    ({ title, text, since }) =>
      title === dialog?.title && /connect to a network/.test(text) && since >= at && since < at + 1000,
  );

/** The answers that the person has given to each alert, and the one that the services have. */
const listGiven = (facts: Facts): Given[] =>
  Object.entries(facts.held.answers).flatMap(([alert, held]) => {
    // A confirmed answer that was held up for want of a network doesn't count as given, so a
    // mismatch can't be blamed on it.
    const all = facts.presses.flatMap((press) => {
      const { id, at, dialog } = press;
      if (id === 'btnConfirm' && press.alert === alert)
        return isHeldUp(facts, press) ? [] : { at, text: dialog?.lines?.[0] ?? '' };
      // TRY AGAIN is pressed below lines that name answer and alert: "✗ Yes (Flood)" loses its
      // mark in linesOf, ends with " (Flood)", and gives "Yes".
      const line = id === 'btnSendAgain' && linesOf(dialog).find((each) => each.endsWith(` (${alert})`));
      return line ? { at, text: line.replace(` (${alert})`, '') } : [];
    });
    const last = all.at(-1);
    return last ? { alert, all, last, held } : [];
  });

export const lostAnswers: Promised = (facts) =>
  listGiven(facts)
    .filter(
      ({ alert, last, held }) => held !== last.text && !hasReadOf(facts, `${last.text} (${alert})`, last.at),
    )
    .map(
      ({ alert, last, held }) =>
        `"${last.text}" to ${alert} of ${facts.clock(last.at)}: the service has "${held}", and nobody has told`,
    );

export const falseReplies: Promised = (facts) =>
  listGiven(facts)
    .filter(({ alert, last, held }) => facts.view?.replies[alert] === 'REPLY SUBMITTED' && held !== last.text)
    .map(
      ({ alert, last, held }) =>
        `${alert} says REPLY SUBMITTED; last given was "${last.text}", the service has "${held}"`,
    );

/** An alert that has an answer doesn't ask for one. */
export const forgottenReplies: Promised = ({ held, view }) =>
  Object.entries(view?.replies ?? {})
    .filter(([alert, reply]) => held.answers[alert] !== undefined && reply !== 'REPLY SUBMITTED')
    .map(([alert, reply]) => `${alert} says ${reply}, and the service has "${held.answers[alert]}"`);

/**
 * Any answer ever given will do, not just the last: after "Yes" and then "No", a held "Yes" may be
 * lost news for lostAnswers, but it is not foreign.
 */
export const foreignAnswers: Promised = (facts) => {
  const given = listGiven(facts);
  const isForeign = ([alert, held]: [string, string | undefined]) =>
    held !== undefined &&
    !given.some((each) => each.alert === alert && each.all.some(({ text }) => text === held));
  return Object.entries(facts.held.answers)
    .filter(isForeign)
    .map(([alert, held]) => `"${held}" to ${alert} is there, and they have never given it`);
};
