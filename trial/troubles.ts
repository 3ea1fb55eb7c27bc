// What the world does to a person in the meantime.
import { setTimeout as wait } from 'node:timers/promises';

import { type Act, alerts, changeEvents, push } from './acts';
import type { Chance } from './chance';
import type { Fault, Kind } from './network';
import { signOut } from './person';
import { home, type Place } from './phone';

/** What may happen to a request of a kind: to the next one, or for a while to each. */
export const makeFault = (kind: Kind, chance: Chance): Fault => {
  const ms = Math.round(chance.between(2000, 20_000));
  const faults: Record<string, Partial<Fault>> = {
    'is refused': { status: chance.pick([400, 500, 503]) },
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
  eventsChange: changeEvents,
  sessionExpires: ({ services }) => services.expire(),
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
