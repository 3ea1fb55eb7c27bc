import { question } from '../acts';
import type { Press, Sight } from '../diary';
import { isAlarm } from './alarms';
import { type Facts, hasReadOf, linesOf, listRead, listTaken, type Promised } from './facts';

const needsHelp = 'NOT SAFE, NEED ASSISTANCE';
const isSafe = 'I AM SAFE';

interface Wish {
  at: number;
  what: string;
  /** The first press for it: behind TRY AGAIN, what it has sent may arrive after all. */
  first: number;
}

/** The last word that the person has said about something, and the words of each. */
const findWish = (presses: Press[], words: Record<string, string>): Wish | undefined => {
  let wish: Wish | undefined;
  for (const { id, text, at, dialog } of presses) {
    const what = words[id] ?? words[text];
    const again = Object.values(words).find((each) => linesOf(dialog).includes(each));
    if (what) wish = { at, what, first: at };
    else if (id === 'btnSendAgain' && again)
      wish = { at, what: again, first: wish?.what === again ? wish.first : at };
  }
  return wish;
};

export const lostPanics: Promised = (facts) => {
  const words = {
    ...{ btnSOSPanicNumber: needsHelp, btnNotSafe: needsHelp, btnSafe: isSafe },
    // The answers to the question of the security desk.
    ...{ [needsHelp]: needsHelp, [isSafe]: isSafe },
  };
  // Other alerts may offer the same words.
  const presses = facts.presses.filter(
    ({ id, alert }) => !id.startsWith('grpAlertResponse') || alert.startsWith(question.title),
  );
  const wish = findWish(presses, words);
  if (!wish || hasReadOf(facts, wish.what, wish.at)) return [];
  const isWanted = wish.what === needsHelp;
  // Before the phone knows of the organisation, any call for help declares a panic, too.
  const callsAgain = (press: Press) => isAlarm(press) && press.at > wish.at;
  if (!isWanted && presses.some(callsAgain)) return [];
  return facts.held.isPanicking === isWanted
    ? []
    : [`"${wish.what}" of ${facts.clock(wish.at)} has not arrived, and nobody has told`];
};

const start = 'START TIMER';
const stop = 'STOP TIMER';

export const lostTimers: Promised = (facts) => {
  const wish = findWish(facts.presses, { [start]: start, [stop]: stop });
  if (!wish || hasReadOf(facts, wish.what, wish.at)) return [];
  const hasStarted = listTaken(facts, 'startTimer').some(({ takenAt }) => takenAt >= wish.first);
  const isTrue = wish.what === start ? hasStarted : !facts.held.hasTimer;
  return isTrue ? [] : [`"${wish.what}" of ${facts.clock(wish.at)} was not done, and nobody has told`];
};

/** Between the clocks of phone and service. */
const clockGapMs = 3000;

/** People who leave while it runs read when it will end. */
const warning = 'Emergency SOS will activate in:';

/** Whoever presses a button below a text has read it, however quickly. */
const listPressed = ({ presses }: Facts): Sight[] =>
  presses.flatMap(({ dialog, account, at }) => (dialog ? { ...dialog, account, since: at, until: at } : []));

export const untoldTimerEnds: Promised = (facts) => {
  const dialogs = [...listRead(facts, 'dialog'), ...listPressed(facts)];
  const isTold = (end: number): boolean =>
    dialogs.some(({ title, lines = [], since, until = Infinity }) => {
      const stays = ({ at, isSignedIn }: Press) => isSignedIn && at > until + clockGapMs && at < end;
      const hasLeft = !facts.presses.some(stays);
      return (
        (since >= end - clockGapMs && [title, ...lines].includes('Emergency SOS Active')) ||
        (since < end && hasLeft && lines.includes(warning))
      );
    });
  return facts.held.alarms
    .filter(({ automatic, sentOn }) => automatic && !isTold(Date.parse(sentOn)))
    .map(
      ({ sentOn }) => `the alarm of the timer's end at ${facts.clock(Date.parse(sentOn))} was told to nobody`,
    );
};
