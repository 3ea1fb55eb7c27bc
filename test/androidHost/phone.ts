import { setTimeout as pause } from 'node:timers/promises';
import type { Script } from 'node:vm';

import type { BrowserContext, Page } from '@playwright/test';

import { type Asked, createDevice, type Installed, type Notice } from './device';
import { pressOn, swipeOver, typeInto } from './finger';
import type { NativeKnowledge } from './kotlin/nativeKnowledge';
import { findSight, wordsOn } from './look';
import { runTask } from './modules/tasks';
import { openPushService } from './pushService';
import { type Run, startRun } from './run/startRun';
import type { ViewNode } from './run/views';

/** How long a person looks for something. */
const patienceMs = 20_000;

const defaultTap = 'expo.modules.notifications.actions.DEFAULT';

interface Options {
  application: Installed;
  script: Script;
  knowledge: NativeKnowledge;
  /** Where the push service is. */
  port: number;
  /** Where its web pages live. */
  web: BrowserContext;
}

const describePage = async (page: Promise<Page>): Promise<string> => {
  const words = await (await page).innerText('body', { timeout: 1000 }).catch(() => 'nothing yet');
  return words.trim() ? `a web page with ${JSON.stringify(words)}` : 'an empty web page';
};

/**
 * A phone in somebody's hand. Its functions are what a person does, and wait for what it takes; a text or an automation id
 * says where. When something doesn't come, the error tells what the person sees in its place.
 */
export const createPhone = ({ application, script, knowledge, port, web }: Options) => {
  const device = createDevice(application);
  const log: string[] = [];
  let run: Run | undefined;
  let isShown = false;
  /** The end of the run has failed the test already. */
  let isTold = false;

  const start = (): Run =>
    (run ??= startRun({ device, web, script, knowledge, log: (line) => void log.push(line) }));
  const open = (): void => {
    device.setState('active');
    const { show } = start();
    if (!isShown) show();
    isShown = true;
  };
  const pushService = openPushService(port, device.pushToken, (message) => start().receivePush(message));

  const roots = (): ViewNode[] => (device.state === 'active' ? (run?.views.roots() ?? []) : []);
  const describe = async (): Promise<string> => {
    const other =
      device.state === 'background' && `something else (${device.opened.at(-1) ?? 'home screen'})`;
    const question = device.question && `the phone's question about "${device.question.about}"`;
    const tray = [...device.tray.values()].map(({ text }) => `the notification "${text}"`);
    const words = wordsOn(roots()).map((text) => JSON.stringify(text));
    const pages = await Promise.all([...(run?.pages.values() ?? [])].map(describePage));
    return [other, question, ...tray, ...words, ...pages].filter(Boolean).join(', ') || 'nothing';
  };
  const checkRun = (): void => {
    const why = isTold ? undefined : run?.whyEnded();
    isTold ||= why !== undefined;
    if (why) throw new Error(`The application has closed itself.\n${why}`);
  };
  const until = async <Found>(wanted: string, find: () => Found | undefined): Promise<Found> => {
    const end = Date.now() + patienceMs;
    while (Date.now() < end) {
      checkRun();
      const found = find();
      if (found !== undefined) return found;
      await pause(20);
    }
    const lines = log.slice(-30).join('\n');
    throw new Error(`Waiting for ${wanted}. The person sees ${await describe()}.\nLog:\n${lines}`);
  };

  const see = (what: string): Promise<ViewNode> => until(`"${what}"`, () => findSight(roots(), what)?.node);
  /** Something that takes a touch. */
  const reach = async (what: string) => {
    const node = await until(`"${what}", to be pressed`, () => {
      const sight = findSight(roots(), what);
      return sight?.isShut ? undefined : sight?.node;
    });
    return [start().views, node] as const;
  };
  const findNotice = (text: string): Promise<Notice> =>
    until(`the notification "${text}"`, () => [...device.tray.values()].find((each) => each.text === text));

  return {
    device,
    until,
    see,
    /** A tap on its icon, or the way back from another application. */
    open,
    press: async (what: string): Promise<void> => pressOn(...(await reach(what))),
    swipe: async (what: string): Promise<void> => swipeOver(...(await reach(what))),
    type: async (field: string, text: string): Promise<void> => typeInto(...(await reach(field)), text),
    /** Says yes to the system's question, once it is asked. */
    allow: async (about: Asked): Promise<void> => {
      const question = await until(`the phone's question about "${about}"`, () =>
        device.question?.about === about ? device.question : undefined,
      );
      question.allow();
    },
    /** What the web view shows, once nothing covers it any more. */
    seePage: async (): Promise<Page> => {
      const page = await until('a web page', () => {
        const view = findSight(roots(), 'webPageView');
        const isCovered = findSight(roots(), 'loadingIndicator') !== undefined;
        return view && !isCovered ? run?.pages.get(view.node.tag) : undefined;
      });
      return page;
    },
    /** The phone vibrates, and the notification drops down over whatever is on the screen. */
    feel: async (text: string): Promise<void> => {
      const { isFelt } = await findNotice(text);
      if (!isFelt) throw new Error(`"${text}" lies in the tray. Nobody feels it: no banner, no vibration.`);
    },
    tapNotice: async (text: string): Promise<void> => {
      const { id, notification, staysWhenTapped } = await findNotice(text);
      if (!staysWhenTapped) device.tray.delete(id);
      device.lastTap = { notification, actionIdentifier: defaultTap };
      run?.emitExpo('ExpoNotificationsEmitter', 'onDidReceiveNotificationResponse', device.lastTap);
      open();
    },
    /** The alarm of a task goes off. The living application hears of it as of any event, which wakes no timer. */
    ring: async (taskId: string): Promise<void> => {
      await until(`an alarm for "${taskId}"`, () => device.tasks.delete(taskId) || undefined);
      device.awakeFor.add(taskId);
      run?.emit('fetch', { taskId, timeout: false });
    },
    /** The system has a task done, which starts a closed application without a screen. */
    wake: (taskId: string): void => runTask(start(), taskId, {}),
    /** To another application. */
    leave: (): void => device.setState('background'),
    /** Swiped away: the next message or tap starts it anew. */
    close: (): void => {
      device.setState('background');
      run?.end();
      run = undefined;
      isShown = false;
    },
    /** The end of a test. What went wrong behind its last step counts, too. */
    switchOff: (): void => {
      pushService.close();
      run?.end();
      checkRun();
    },
  };
};

export type Phone = ReturnType<typeof createPhone>;
