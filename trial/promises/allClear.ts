import { question } from '../acts';
import { users } from '../people';
import { type Facts, listRead, newsMs, type Promised } from './facts';

/** Whether the phone could have known for a while of something that began then. */
const couldKnow = ({ turns }: Facts, begun: number, since: number, until: number): boolean => {
  const lastTurn = turns.findLast(({ at }) => at < until);
  return lastTurn?.isWell === true && Math.max(begun, lastTurn.at, since) + newsMs < until;
};

/** Who has signed in by a code gets the alerts of the organisation alone. */
const isFor = (account: string, source = 'organisation'): boolean =>
  source === 'organisation' || (users.sam.accounts as string[]).includes(account);

/** An SOS may declare a panic, too, whether somebody is called beside it or not. */
const answersToQuestion = [
  'btnSOSPanicNumber',
  'btnSOSSendAlertOnly',
  'btnSOSCustomNumber',
  'btnNotSafe',
  'btnSafe',
];

/** From the beginning on. It may have been answered since. */
const asked = { source: 'riskIntelligence', title: question.title, since: 0 } as const;

/** "Good Job!" over an alert that nobody has opened, or over a question without an answer. */
export const falseAllClears: Promised = (facts) => {
  const waiting = [...facts.held.waiting, asked].filter(({ source }) => isFor(facts.account, source));
  const isOpened = (title: string, until: number): boolean =>
    facts.sights.some(({ alert, since }) => alert === title && since < until);
  // Whoever calls for help, or says that they are safe, has answered the question with it.
  const isAnswered = (title: string, until: number): boolean =>
    title === question.title &&
    facts.presses.some(({ id, at }) => answersToQuestion.includes(id) && at < until);
  return listRead(facts, 'allClear').flatMap(({ text, since, until = Date.now() }) => {
    if (/INBOX IS EMPTY/i.test(text)) return `at ${facts.clock(since)} the inbox says that it is empty`;
    const missed = waiting.find(
      ({ title, since: begun }) =>
        couldKnow(facts, begun, since, until) && !isOpened(title, until) && !isAnswered(title, until),
    );
    return missed ? `at ${facts.clock(until)} home says "${text}", and "${missed.title}" waits` : [];
  });
};

/** "There are no active events" while there are some. */
export const falseQuiet: Promised = (facts) =>
  listRead(facts, 'noEvents').flatMap(({ since, until = Date.now() }) => {
    const then = facts.events.findLast((each) => each.since < until);
    return then?.all.length && couldKnow(facts, then.since, since, until)
      ? `at ${facts.clock(until)} it says that there are no active events`
      : [];
  });
