// One life of a phone: what its person does, what the world does to them, and whether the promises were kept.
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';

import type { Browser } from '@playwright/test';

import { type Chance, createChance } from './chance';
import { type Fault, type Kind, openNetwork } from './network';
import { acts, alerts, goHome, openAlert, readDialogs } from './person';
import { home, type Phone, takePhone } from './phone';
import { type Facts, promises } from './promises';
import { type Held, openServices } from './services';
import { background, interruptions, makeFault } from './troubles';
import type { World } from './world';

const ann = {
  id: 'p-ann',
  firstName: 'Ann',
  lastName: 'Lee',
  email: 'ann@acme.test',
  phone: '+15550100101',
  username: 'ann',
  password: 'Password1!',
};

type ActName = keyof typeof acts;
type BackgroundName = keyof typeof background;
type InterruptionName = keyof typeof interruptions;

/** How often each comes, compared to the others. */
const actWeights: Record<ActName, number> = {
  callForHelp: 6,
  answer: 5,
  changeAnswer: 3,
  report: 4,
  checkInOrOut: 3,
  openNotification: 1,
  readAlert: 1,
};
const backgroundWeights: Record<BackgroundName, number> = {
  networkGoes: 5,
  pushMessage: 3,
  eventsChange: 2,
  positionMoves: 2,
  positionIsLate: 2,
  sessionExpires: 0.5,
  // Only before a run begins.
  newVersion: 0,
};
const interruptionWeights: Record<InterruptionName, number> = { closed: 6, putToBack: 2, signedOut: 1.5 };
/** The requests behind an act. */
const kindsOf: Record<ActName, Kind[]> = {
  callForHelp: ['sos'],
  answer: ['answer', 'answer', 'alert'],
  changeAnswer: ['answer', 'answer', 'alert'],
  report: ['report', 'photo'],
  checkInOrOut: ['checkIn', 'checkOut', 'profile'],
  openNotification: ['inbox', 'alert', 'profile'],
  readAlert: ['inbox', 'alert', 'profile'],
};

interface Trouble<Name> {
  name: Name;
  chance: Chance;
}

interface Step extends Trouble<ActName> {
  fault?: Fault;
  meanwhile?: Trouble<BackgroundName> & { afterMs: number };
  interruption?: Trouble<InterruptionName>;
  pauseMs: number;
}

const planStep = (chance: Chance, isCalm: boolean): Step => {
  const decide = <Made>(share: number, make: () => Made): Made | undefined =>
    chance.happens(share) && !isCalm ? make() : undefined;
  const name = chance.pickKey(actWeights);
  const own = chance.fork();
  const fault = decide(0.5, () => makeFault(chance.pick(kindsOf[name]), chance));
  return {
    name,
    chance: own,
    fault,
    meanwhile: decide(0.35, () => ({
      name: chance.pickKey(backgroundWeights),
      afterMs: chance.between(0, 5000),
      chance: chance.fork(),
    })),
    // Whoever waits long does something else meanwhile.
    interruption: decide(fault ? 0.4 : 0.2, () => ({
      name: chance.pickKey(interruptionWeights),
      chance: chance.fork(),
    })),
    // Mostly in a hurry.
    pauseMs: chance.pick([200, 500, 1000, 2000, 5000]),
  };
};

/** Everything is decided before it begins. Each part has dice of its own. */
const plan = (chance: Chance, isCalm: boolean) => ({
  isOutdated: chance.happens(0.4) && !isCalm,
  steps: Array.from({ length: Math.round(chance.between(6, 12)) }, () => planStep(chance, isCalm)),
});

const giveUpOn =
  ({ diary }: Phone) =>
  (error: unknown): void =>
    diary.note(`given up: ${error instanceof Error ? error.message.split('\n')[0] : String(error)}`);

const live = async (world: World, { isOutdated, steps }: ReturnType<typeof plan>): Promise<void> => {
  const { phone, network } = world;
  const { diary } = phone;
  const troubles: Promise<void>[] = [];
  const giveUp = giveUpOn(phone);
  const befall = async ({ name, afterMs, chance }: NonNullable<Step['meanwhile']>): Promise<void> => {
    await wait(afterMs);
    diary.note(`world: ${name}`);
    await background[name](world, chance);
  };
  if (isOutdated) await background.newVersion(world);
  for (const { name, chance, fault, meanwhile, interruption, pauseMs } of steps) {
    if (meanwhile) troubles.push(befall(meanwhile).catch(giveUp));
    await goHome(phone);
    if (fault) {
      diary.note(`world: ${fault.name}`);
      network.arm(fault);
    }
    diary.note(name);
    await acts[name](world, chance).catch(giveUp);
    await wait(pauseMs);
    if (!interruption) continue;
    diary.note(`world: ${interruption.name}`);
    await interruptions[interruption.name](world, interruption.chance).catch(giveUp);
  }
  await Promise.all(troubles);
};

/** Nothing goes wrong any more. The application is started once more, and says what it has to say. */
const heal = async ({ phone, network }: World): Promise<void> => {
  phone.diary.note('the world heals');
  network.heal();
  await phone.setOnline(true);
  await phone.move(home);
  await phone.turnTo('active');
  await phone.rest();
  phone.diary.note('the application is started once more');
  await phone.close();
  await phone.open();
  await phone.rest();
};

/** What the application shows in the end, screen by screen. */
const lookAround = async ({ phone }: World): Promise<Pick<Facts, 'home' | 'shownReplies' | 'stuck'>> => {
  const stuck = (await goHome(phone)) ? [] : ['there is no way home'];
  const shown = {
    isCheckedIn: await phone.isThere('btnMapCardCheckOut'),
    saysNoEvents: await phone.isThere('txtEmptyEventList'),
  };
  const shownReplies: Facts['shownReplies'] = {};
  const isAnswered = ({ title }: { title: string }) =>
    phone.diary.presses.some(({ id, alert }) => id === 'btnConfirm' && alert === title);
  for (const alert of alerts.filter(isAnswered)) {
    await openAlert(phone, alert).catch(() => stuck.push(`${alert.title} can't be opened`));
    const submitted = phone.id('btnReplySubmitted');
    await submitted
      .or(phone.id('btnReplyButton'))
      .first()
      .waitFor()
      .catch(() => undefined);
    shownReplies[alert.title] = (await submitted.isVisible()) ? 'REPLY SUBMITTED' : 'REPLY';
    await goHome(phone);
  }
  phone.diary.note(`looks around: ${JSON.stringify({ ...shown, ...shownReplies })}`);
  return { home: shown, shownReplies, stuck };
};

interface Judgement {
  broken: { promise: string; what: string }[];
  held: Held;
}

const judge = async (world: World): Promise<Judgement> => {
  const { phone, services } = world;
  const { diary, places, errors } = phone;
  const view = await lookAround(world);
  const held = await services.describe(ann.email);
  const clock = (at: number): string => `${((at - diary.begun) / 1000).toFixed(1)} s`;
  const facts = { ...world, ...view, held, clock, diary, places, errors };
  const broken = Object.entries(promises).flatMap(([promise, findBreaks]) =>
    findBreaks(facts).map((what) => ({ promise, what })),
  );
  return { held, broken };
};

/** So long the application may take to put right by itself what came in the wrong order. */
const mendingMs = 80_000;

const judgeFairly = async (world: World): Promise<Judgement> => {
  const { diary, rest } = world.phone;
  const first = await judge(world);
  if (first.broken.length === 0) return first;
  diary.note(`looks wrong: ${first.broken.map(({ what }) => what).join('; ')}`);
  await wait(Number(diary.presses.at(-1)?.at) + mendingMs - Date.now());
  await rest();
  return judge(world);
};

const takePicture = async ({ page }: Phone, seed: number): Promise<void> => {
  const path = join(tmpdir(), 'trial-pictures', `${seed}.png`);
  await page.screenshot({ path }).catch(() => undefined);
};

export interface Result extends Judgement {
  seed: number;
  story: string;
}

export const run = async (
  browser: Browser,
  { seed, isCalm }: { seed: number; isCalm: boolean },
): Promise<Result> => {
  const chance = createChance(seed);
  const course = plan(chance.fork(), isCalm);
  const services = await openServices();
  const network = await openNetwork(services.port);
  const phone = await takePhone(browser, network);
  const world: World = { phone, network, services, memory: { reports: [] }, events: [] };
  try {
    const data = { people: [ann], alerts, riskNotifications: [], riskEvents: [] };
    for (const [collection, value] of Object.entries(data)) await services.data(collection, value);
    // Without a number for a panic the SOS is the plain one.
    await services.reply({ method: 'GET', path: '/configuration', body: {}, times: 9999 });
    await phone.begin(services, ann);
    void readDialogs(phone, chance.fork());
    await live(world, course);
    await heal(world);
    const judgement = await judgeFairly(world);
    if (judgement.broken.length > 0) await takePicture(phone, seed);
    return { ...judgement, seed, story: phone.diary.print() };
  } finally {
    await phone.putAway();
    network.close();
    await services.close();
  }
};
