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
  sayHowIAm: 4,
  startTimer: 5,
  stopTimer: 2,
  watchEvent: 3,
};
const accountActs: Weights<ActName> = { ...usualActs, switchAccount: 8 };

const meanwhileWeights: Weights<BackgroundName> = {
  networkGoes: 5,
  pushMessage: 3,
  eventsChange: 2,
  positionMoves: 2,
  positionIsLate: 2,
  positionIsRough: 2,
  positionIsRefused: 1,
  sessionExpires: 0.5,
};
const interruptionWeights: Weights<InterruptionName> = { closed: 6, putToBack: 2, signedOut: 2 };

/** The requests behind an act. */
const kindsOf: Partial<Record<ActName, Kind[]>> = {
  callForHelp: ['sos', 'sos', 'safety', 'contact'],
  sayHowIAm: ['safety'],
  startTimer: ['startTimer', 'startTimer', 'timers'],
  stopTimer: ['stopTimer', 'stopTimer', 'timers'],
  answer: ['answer', 'answer', 'alert'],
  changeAnswer: ['answer', 'answer', 'alert'],
  report: ['report', 'photo'],
  checkInOrOut: ['checkIn', 'checkOut', 'profile'],
};
const otherKinds: Kind[] = ['inbox', 'alert', 'profile'];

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

const actsOf = ({ isSender, accounts }: User): Weights<ActName> => {
  if (isSender) return senderActs;
  return accounts.length > 1 ? accountActs : usualActs;
};

const planStep = (chance: Chance, user: User, isCalm: boolean): Step => {
  const decide = <Made>(share: number, make: () => Made): Made | undefined =>
    chance.happens(share) && !isCalm ? make() : undefined;
  const name = chance.pickKey(actsOf(user));
  const own = chance.fork();
  const fault = decide(0.5, () => makeFault(chance.pick(kindsOf[name] ?? otherKinds), chance));
  const meanwhile = decide(0.35, () => ({
    name: chance.pickKey(meanwhileWeights),
    afterMs: chance.between(0, 5000),
    chance: chance.fork(),
  }));
  // People who wait long do something else meanwhile.
  const interruption = decide(fault ? 0.4 : 0.2, () => ({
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

export interface Plan {
  user: User;
  hasPanicNumber: boolean;
  isOutdated: boolean;
  steps: Step[];
}

export const makePlan = (chance: Chance, isCalm: boolean): Plan => {
  const first = users[chance.pickKey({ ann: 4, kim: 2, sam: 3 })];
  const steps: Step[] = [];
  const length = Math.round(chance.between(6, 12));
  while (steps.length < length) steps.push(planStep(chance, steps.at(-1)?.next ?? first, isCalm));
  return {
    user: first,
    hasPanicNumber: chance.happens(0.5),
    isOutdated: chance.happens(0.4) && !isCalm,
    steps,
  };
};
