// What happens in a run. Everything is decided before it begins, and each part has dice of its own.
import type { ActName } from './acts';
import type { Chance } from './chance';
import type { Fault, Kind } from './network';
import { type User, users } from './people';
import { type BackgroundName, type InterruptionName, makeFault } from './troubles';

type Weights<Name extends string> = Partial<Record<Name, number>>;

/** How often each comes, compared to the others. */
const usualActs: Weights<ActName> = {
  callForHelp: 6,
  answer: 5,
  changeAnswer: 3,
  report: 4,
  checkInOrOut: 3,
  openNotification: 1,
  readAlert: 1,
};
const senderActs: Weights<ActName> = {
  ...usualActs,
  startOrStopTimer: 7,
  watchEvent: 2,
  answerCommunity: 3,
  answerQuestion: 3,
};
const panicActs: Weights<ActName> = { ...senderActs, sayHowIAm: 4 };
const accountActs: Weights<ActName> = { ...usualActs, switchAccount: 8 };

const meanwhileWeights: Weights<BackgroundName> = {
  networkGoes: 5,
  pushMessage: 3,
  alertComes: 3,
  eventsChange: 2,
  positionMoves: 2,
  positionIsLate: 2,
  positionIsRough: 2,
  positionIsRefused: 1,
  riskTokenEnds: 1,
  sessionExpires: 0.5,
};
const interruptionWeights: Weights<InterruptionName> = { closed: 6, putToBack: 2, signedOut: 2 };

/** The requests behind an act. */
const kindsOf: Partial<Record<ActName, Kind[]>> = {
  callForHelp: ['sos'],
  sayHowIAm: ['safety'],
  startOrStopTimer: ['startTimer', 'startTimer', 'stopTimer', 'stopTimer', 'timers'],
  answer: ['answer', 'answer', 'alert'],
  changeAnswer: ['answer', 'answer', 'alert'],
  answerCommunity: ['answer', 'answer', 'communityAlerts'],
  answerQuestion: ['safety', 'safety', 'contact', 'feed'],
  report: ['report', 'photo'],
  checkInOrOut: ['checkIn', 'checkOut', 'profile'],
};
const panicKinds: Kind[] = ['safety', 'safety', 'contact'];
const otherKinds: Kind[] = [
  ...(['inbox', 'alert', 'profile', 'rights', 'pushToken'] as const),
  ...(['communityAlerts', 'feed', 'riskSettings'] as const),
];

interface Trouble<Name> {
  name: Name;
  chance: Chance;
}

export interface Step extends Trouble<ActName> {
  fault?: Fault;
  meanwhile?: Trouble<BackgroundName> & { afterMs: number };
  interruption?: Trouble<InterruptionName>;
  /** Who has the phone from then on. */
  next: User;
  pauseMs: number;
}

interface Life {
  isCalm: boolean;
  /** The organisation has one for its senders. */
  hasPanicNumber: boolean;
}

const actsOf = ({ isSender, accounts }: User, { hasPanicNumber }: Life): Weights<ActName> => {
  if (isSender) return hasPanicNumber ? panicActs : senderActs;
  return accounts.length > 1 ? accountActs : usualActs;
};

const planStep = (chance: Chance, user: User, life: Life): Step => {
  const decide = <Made>(share: number, make: () => Made): Made | undefined =>
    chance.happens(share) && !life.isCalm ? make() : undefined;
  const name = chance.pickKey(actsOf(user, life));
  const own = chance.fork();
  const isPanic = name === 'callForHelp' && user.isSender && life.hasPanicNumber;
  const kinds = (isPanic ? panicKinds : kindsOf[name]) ?? otherKinds;
  const fault = decide(0.6, () => makeFault(chance.pick(kinds), chance));
  const meanwhile = decide(0.35, () => ({
    name: chance.pickKey(meanwhileWeights),
    afterMs: chance.between(0, 5000),
    chance: chance.fork(),
  }));
  // People who wait long do something else meanwhile.
  const interruption = decide(fault ? 0.5 : 0.2, () => ({
    name: chance.pickKey(interruptionWeights),
    chance: chance.fork(),
  }));
  const isHandedOver = interruption?.name === 'signedOut' && chance.happens(0.4);
  return {
    name,
    chance: own,
    fault,
    meanwhile,
    interruption,
    next: isHandedOver ? chance.pick(Object.values(users)) : user,
    // Mostly in a hurry.
    pauseMs: chance.pick([200, 500, 1000, 2000, 4000]),
  };
};

export interface Plan extends Life {
  user: User;
  isOutdated: boolean;
  /** Taps everything twice. */
  isTrembling: boolean;
  steps: Step[];
}

export const makePlan = (chance: Chance, isCalm: boolean): Plan => {
  const user = users[chance.pickKey({ ann: 4, kim: 2, sam: 3 })];
  const life = { isCalm, hasPanicNumber: chance.happens(0.5) };
  const steps: Step[] = [];
  const length = Math.round(chance.between(6, 12));
  while (steps.length < length) steps.push(planStep(chance, steps.at(-1)?.next ?? user, life));
  const isOutdated = chance.happens(0.4) && !isCalm;
  return { ...life, user, isOutdated, isTrembling: chance.happens(0.2), steps };
};
