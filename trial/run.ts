// One life of a phone: what its people do, what the world does to them, and whether the promises were kept.
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';

import type { Browser } from '@playwright/test';

import { acts, alerts, communityAlerts, question } from './acts';
import { createChance } from './chance';
import { judgeFairly, type Judgement } from './judge';
import { accounts, people } from './people';
import { goHome, readDialogs } from './person';
import { home, type Phone, takePhone } from './phone';
import { makePlan, type Plan, type Step } from './plan';
import { background, interruptions } from './troubles';
import { openServices, type World } from './world';

/** The desk has asked before the run begins. */
const asked = () => ({
  id: question.id,
  workspace: 'acme',
  title: question.title,
  description: question.message,
  created_by_name: 'Nora Feld',
  created_on: Math.floor(Date.now() / 1000) - 60,
  request_checkin: 1,
});

/**
 * The services get their data before the phone opens, so that the application finds it at its
 * first start.
 */
const prepare = async ({ phone, services }: World, { isOutdated, hasPanicNumber }: Plan): Promise<void> => {
  const data = {
    ...{ people, accounts, alerts, communityAlerts },
    riskNotifications: [asked()],
    riskEvents: [],
  };
  for (const [collection, value] of Object.entries(data)) await services.data(collection, value);
  if (!hasPanicNumber) await services.reply({ method: 'GET', path: '/configuration', body: {}, times: 9999 });
  await phone.open();
  await phone.tap('btnAllowAccess');
  if (isOutdated)
    await phone.lever((version) => window.phone.configure({ storeVersion: { version } }), '99.0.0');
};

/**
 * Turns an error into a line of the diary, so that a failed act or trouble becomes part of the
 * story and the run goes on. Only the first line of a message is kept.
 */
const giveUpOn =
  ({ diary }: Phone) =>
  (error: unknown): void =>
    diary.note(`given up: ${error instanceof Error ? error.message.split('\n')[0] : String(error)}`);

/**
 * Takes the steps one after another, while the troubles of `meanwhile` run beside them and may
 * outlast their step.
 */
const live = async (world: World, steps: Step[]): Promise<void> => {
  const { phone, network } = world;
  const { diary } = phone;
  const troubles: Promise<void>[] = [];
  const giveUp = giveUpOn(phone);
  const befall = async ({ name, afterMs, chance }: NonNullable<Step['meanwhile']>): Promise<void> => {
    await network.pass(afterMs);
    diary.note(`world: ${name}`);
    await background[name](world, chance);
  };
  for (const { name, chance, fault, meanwhile, interruption, next, pauseMs } of steps) {
    // Not awaited here. The catch is attached at once, so a failure is noted when it happens and
    // can't make the Promise.all at the end reject.
    if (meanwhile) troubles.push(befall(meanwhile).catch(giveUp));
    // This has no catch, unlike the acts: if home can't be reached, the whole run fails and gets
    // no judgement.
    await goHome(world);
    if (fault) {
      diary.note(`world: ${fault.name}`);
      // Armed only after the way home, so that the fault is there for the act and not used up on
      // the way.
      network.arm(fault);
    }
    diary.note(name);
    await acts[name](world, chance).catch(giveUp);
    await wait(pauseMs);
    if (!interruption) continue;
    diary.note(`world: ${interruption.name}`);
    // The user changes only when the interruption has succeeded. After a failure the world goes on
    // with the same one.
    await interruptions[interruption.name](world, interruption.chance).then(() => {
      world.user = next;
    }, giveUp);
  }
  diary.note('the world heals');
  // Healing comes before the wait, so that troubles still under way finish on a network that
  // works.
  network.heal();
  await Promise.all(troubles);
};

/** Nothing goes wrong any more. The application is started once more, and says what it has to say. */
const startAnew = async ({ phone }: World): Promise<void> => {
  // The phone is online, at home and in front before it rests, so what is left over can still go
  // out before the application closes. The second rest gives the new start time to show its state.
  await phone.setOnline(true);
  await phone.move(home);
  await phone.turnTo('active');
  await phone.rest();
  phone.diary.note('the application is started once more');
  await phone.close();
  await phone.open();
  await phone.rest();
};

/**
 * A picture that fails is let go, since the judgement matters more. The name is the seed, so a
 * repetition of the same seed overwrites it.
 */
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
  // Plan and reader of dialogs get forks of one seeded source, so the order of these calls belongs
  // to what a seed means. Moving one changes the runs of known seeds.
  const chance = createChance(seed);
  const plan = makePlan(chance.fork(), isCalm);
  const { services, network, end } = await openServices();
  const phone = await takePhone(browser, network, plan);
  // One object that the whole run shares and changes. The first entry of `events` begins at 0, so
  // a search for the state before any later moment finds one, even if nothing has happened.
  const world: World = {
    phone,
    network,
    services,
    user: plan.user,
    memory: { reports: [], signInBegunAt: 0, signedInAt: 0, sessionEndedAt: 0, strandedAt: [] },
    events: [{ since: 0, all: [] }],
  };
  try {
    await prepare(world, plan);
    // Runs beside all that follows and is not awaited.
    void readDialogs(phone, chance.fork());
    await goHome(world);
    await live(world, plan.steps);
    await startAnew(world);
    // Judged while phone and services are still up, since the finally block takes both away.
    const judgement = await judgeFairly(world);
    if (judgement.broken.length > 0) await takePicture(phone, seed);
    return { ...judgement, seed, story: phone.diary.print() };
  } finally {
    // The phone goes first, so that it doesn't run on against services that have ended.
    await phone.putAway();
    await end();
  }
};
