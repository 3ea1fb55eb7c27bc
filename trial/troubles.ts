// What the world does to a person in the meantime.
import { setTimeout as wait } from 'node:timers/promises';

import { type Act, alerts, answers, changeEvents, push } from './acts';
import type { Chance } from './chance';
import type { Distort } from './distorted/distortions';
import type { Fault, Kind } from './network';
import { signOut } from './person';
import { home, type Place } from './phone';

/** These only tell that something was done: what is there is told by others. */
const deeds: readonly Kind[] = [
  'sos',
  'answer',
  'checkIn',
  'checkOut',
  'stopTimer',
  'safety',
  'contact',
  'pushToken',
];

/** One field of a record is missing; the share says which. Lists stay as they are. */
const leaveOutField =
  (share: number): Distort =>
  (body) => {
    const entries = Object.entries(body ?? {});
    const missing = entries[Math.floor(share * entries.length)];
    const rest = entries.filter((entry) => entry !== missing);
    return { body: JSON.stringify(Array.isArray(body) ? body : Object.fromEntries(rest)) };
  };

/** How a service may answer that has done its work. */
const makeAnswer = (kind: Kind, chance: Chance): { name: string; distort: Distort } => {
  const answers: Record<string, Distort> = {
    'with another success': (body) => ({ status: 202, body: JSON.stringify(body) }),
    'without a field': leaveOutField(chance.between(0, 1)),
    ...(deeds.includes(kind) && {
      'with nothing': () => ({ status: 204, body: '' }),
      'with an empty record': () => ({ body: '{}' }),
    }),
  };
  const name = chance.pick(Object.keys(answers));
  return { name, distort: answers[name] as Distort };
};

/** What may happen to a request of a kind: to the next one, or for a while to each. */
export const makeFault = (kind: Kind, chance: Chance): Fault => {
  const ms = Math.round(chance.between(2000, 20_000));
  const answer = makeAnswer(kind, chance);
  const faults: Record<string, Partial<Fault>> = {
    'is refused': { status: chance.pick([400, 429, 500, 503]) },
    'meets the page of a gateway': { status: chance.pick([401, 403, 404]), isPage: true },
    [`is taken, and answered ${answer.name}`]: { distort: answer.distort },
    'is dropped': { isDropped: true },
    'is taken, and the answer lost': { isLost: true },
    [`hangs for ${ms} ms and is dropped`]: { arrivesAfterMs: ms, isDropped: true },
    [`arrives after ${ms} ms`]: { arrivesAfterMs: ms },
    [`is answered after ${ms} ms`]: { answersAfterMs: ms },
  };
  const name = chance.pick(Object.keys(faults));
  const lastsMs = chance.happens(0.3) ? Math.round(chance.between(5000, 20_000)) : undefined;
  const which = lastsMs ? `for ${lastsMs} ms each ${kind}` : `the next ${kind}`;
  return { kind, name: `${which} ${name}`, lastsMs, ...faults[name] };
};

const newsOf = { organisation: 'Leak', community: 'Curfew', riskIntelligence: 'Are you safe?' };

const somewhere = (chance: Chance): Place => ({
  latitude: home.latitude + chance.between(-0.05, 0.05),
  longitude: home.longitude + chance.between(-0.05, 0.05),
});

/** These go on beside what the person does. */
export const background = {
  networkGoes: async ({ phone, network }, chance) => {
    await phone.setOnline(false);
    await network.pass(chance.between(1000, 12_000));
    await phone.setOnline(true);
  },
  positionMoves: ({ phone }, chance) => phone.move(somewhere(chance)),
  positionIsLate: async ({ phone, network }, chance) => {
    await phone.move(null);
    await network.pass(chance.between(2000, 20_000));
    await phone.move(home);
  },
  /** From a radio mast: it names a district. */
  positionIsRough: async ({ phone, network }, chance) => {
    await phone.move({ ...somewhere(chance), accuracy: 2500 });
    await network.pass(chance.between(2000, 20_000));
    await phone.move(somewhere(chance));
  },
  positionIsRefused: async ({ phone, network }, chance) => {
    await phone.allowPosition(false);
    await network.pass(chance.between(5000, 20_000));
    await phone.allowPosition(true);
  },
  newVersion: ({ phone }) =>
    phone.lever((version) => window.phone.configure({ storeVersion: { version } }), '99.0.0'),
  pushMessage: ({ services }, chance) => push(services, chance.pick(alerts)),
  /** By any of the three services, while the person does something else. */
  alertComes: async ({ services }, chance) => {
    const source = chance.pick(['organisation', 'community', 'riskIntelligence'] as const);
    const title = `${newsOf[source]} ${Math.round(chance.between(1, 9999))}`;
    await services.send({ source, title, message: `${title}: read this now.`, options: answers });
  },
  eventsChange: changeEvents,
  /** Nobody else notices: only risk intelligence has tokens of its own. */
  riskTokenEnds: ({ services }) => services.expireRisk(),
  sessionExpires: async ({ services, memory }) => {
    await services.expire();
    memory.sessionEndedAt = Date.now();
  },
} satisfies Record<string, Act>;

/** These come between two acts. */
export const interruptions = {
  signedOut: signOut,
  closed: async ({ phone }, chance) => {
    await phone.close();
    await wait(chance.between(0, 4000));
    await phone.open();
  },
  putToBack: async ({ phone }, chance) => {
    await phone.turnTo('background');
    await wait(chance.between(500, 6000));
    await phone.turnTo('active');
  },
} satisfies Record<string, Act>;

export type BackgroundName = keyof typeof background;
export type InterruptionName = keyof typeof interruptions;
