// When all is over: what the application shows, what the services have, and whether that fits what people were told.
import { setTimeout as wait } from 'node:timers/promises';

import type { AccountRecord } from '../services/control/describeAccounts';
import { alerts, communityAlerts, openAlert } from './acts';
import { goHome, hasWorked, switchAccount } from './person';
import type { Facts, View } from './promises/facts';
import { promises } from './promises/promises';
import type { World } from './world';

const findReply = async (world: World, alert: (typeof alerts)[number]): Promise<string> => {
  const { phone } = world;
  await openAlert(phone, alert);
  const reply = phone.id('btnReplySubmitted').or(phone.id('btnReplyButton')).first();
  return reply.innerText();
};

/** What the application shows of the account that is open, screen by screen. */
const lookAround = async (world: World, stuck: string[]): Promise<View> => {
  const { phone } = world;
  const account = phone.diary.account();
  if (!(await goHome(world))) stuck.push('there is no way home');
  const view: View = {
    isCheckedIn: await phone.isThere('btnMapCardCheckOut'),
    saysNoEvents: await phone.isThere('txtEmptyEventList'),
    isPanicking: await phone.isThere('txtSOSPanicBanner'),
    hasTimer: await phone.isThere('txtSOSTimerBanner'),
    replies: {},
  };
  const isAnswered = ({ title }: { title: string }) =>
    phone.diary.presses.some(
      (press) => press.id === 'btnConfirm' && press.alert === title && press.account === account,
    );
  for (const alert of [...alerts, ...communityAlerts].filter(isAnswered)) {
    const reply = await findReply(world, alert).catch(() => undefined);
    if (!reply) stuck.push(`${alert.title} can't be opened`);
    else view.replies[alert.title] = reply;
    await goHome(world);
  }
  phone.diary.note(`looks around: ${JSON.stringify(view)}`);
  return view;
};

const isUsed = ({ phone }: World, account: string): boolean =>
  phone.diary.presses.some((press) => press.account === account);

/** Each account of the phone's current user: what was sent with one of them is told there. */
const lookEverywhere = async (world: World, stuck: string[]): Promise<Record<string, View>> => {
  const { phone, user } = world;
  const views: Record<string, View> = {};
  const others = user.accounts.filter(
    (account) => account !== phone.diary.account() && isUsed(world, account),
  );
  views[phone.diary.account()] = await lookAround(world, stuck);
  const changeTo = (account: string) => hasWorked(switchAccount(world, account));
  for (const account of others) {
    // The first try may meet a dialog that has just opened.
    if ((await changeTo(account)) || (await changeTo(account))) {
      await phone.rest();
      views[account] = await lookAround(world, stuck);
    } else stuck.push(`the account can't be changed to ${account}`);
  }
  return views;
};

export interface Judgement {
  broken: { promise: string; what: string }[];
  /** Of those who have used the phone. */
  held: Record<string, AccountRecord>;
}

const judge = async (world: World): Promise<Judgement> => {
  const { phone, network, services, memory, events } = world;
  const { diary, places, turns, errors, slips } = phone;
  const stuck: string[] = [];
  const views = await lookEverywhere(world, stuck);
  const held = await services.accounts();
  // The screen tells of a sign-in some moments after its first requests.
  const isOf = (account: string, at: number): boolean =>
    [at, at + 1000].some((time) => diary.accountAt(time) === account);
  const gather = (account: string, record: AccountRecord): Facts => ({
    account,
    held: record,
    view: views[account],
    presses: diary.presses.filter((press) => press.account === account),
    sights: diary.sights.filter((sight) => sight.account === account),
    requests: network.requests.filter(({ at }) => isOf(account, at)),
    ...{ places, turns, memory, events },
    clock: (at) => `${((at - diary.begun) / 1000).toFixed(1)} s`,
  });
  const broken = Object.entries(held).flatMap(([account, record]) =>
    Object.entries(promises).flatMap(([promise, finders]) =>
      finders
        .flatMap((find) => find(gather(account, record)))
        .map((what) => ({ promise, what: `${account}: ${what}` })),
    ),
  );
  const stranded = memory.strandedAt.map(
    (at) => `at ${((at - diary.begun) / 1000).toFixed(1)} s they are signed out for no reason`,
  );
  const others = [...errors, ...slips, ...stuck, ...stranded].map((what) => ({
    promise: 'no error, and a way on from every screen',
    what,
  }));
  const used = Object.entries(held).filter(([account]) => isUsed(world, account));
  return { held: Object.fromEntries(used), broken: [...broken, ...others] };
};

/** So long the application may take to put right by itself what came in the wrong order. */
const mendingMs = 80_000;

export const judgeFairly = async (world: World): Promise<Judgement> => {
  const { diary, rest } = world.phone;
  const first = await judge(world);
  if (first.broken.length === 0) return first;
  diary.note(`looks wrong: ${first.broken.map(({ what }) => what).join('; ')}`);
  await wait(Number(diary.presses.at(-1)?.at) + mendingMs - Date.now());
  await rest();
  return judge(world);
};
