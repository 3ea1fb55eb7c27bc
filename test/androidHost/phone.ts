import { setTimeout as pause } from 'node:timers/promises';
import type { Script } from 'node:vm';

import type { BrowserContext, Page } from '@playwright/test';

import { type Asked, createDevice, type Installed, type Notice } from './device';
import type { NativeKnowledge } from './kotlin/nativeKnowledge';
import { findSight, wordsOn } from './look';
import { openPushService } from './pushService';
import { type Run, startRun } from './run';
import { screen, type ViewNode } from './views';

/** A text or an automation id. */
type What = string | RegExp;

/** How long a person looks for something. */
const patienceMs = 20_000;

interface Options {
  application: Installed;
  /** Where the push service is. */
  port: number;
  /** Where its web pages live. */
  web: BrowserContext;
  script: Script;
  knowledge: NativeKnowledge;
}

/** A phone in somebody's hand. Its functions are what a person does, and wait for what it takes. */
export const createPhone = ({ application, port, web, script, knowledge }: Options) => {
  const device = createDevice(application);
  const log: string[] = [];
  let run: Run | undefined;
  let isShown = false;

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
  const describePage = async (page: Promise<Page>): Promise<string> => {
    const words = await (await page).locator('body').innerText();
    return words.trim() ? `a web page with ${JSON.stringify(words)}` : 'an empty web page';
  };
  const describe = async (): Promise<string> => {
    const question = device.question && `the phone's question about "${device.question.about}"`;
    const tray = [...device.tray.values()].map(({ text }) => `the notification "${text}"`);
    const other = device.state === 'background' && `another application: ${device.opened.at(-1)}`;
    const words = wordsOn(roots()).map((text) => JSON.stringify(text));
    const pages = await Promise.all([...(run?.pages.values() ?? [])].map(describePage));
    return [question, other, ...tray, ...words, ...pages].filter(Boolean).join(', ') || 'nothing';
  };
  /** Waits for something, and says what a person would have seen in its place. */
  const until = async <Found>(wanted: string, find: () => Found | undefined): Promise<Found> => {
    const end = Date.now() + patienceMs;
    for (;;) {
      const why = run?.whyEnded();
      if (why) throw new Error(`Waiting for ${wanted}: the application has closed itself.\n${why}`);
      const found = find();
      if (found !== undefined) return found;
      if (Date.now() > end)
        throw new Error(
          `Waiting for ${wanted}. The person sees ${await describe()}.\nLog:\n${log.slice(-30).join('\n')}`,
        );
      await pause(20);
    }
  };
  const see = (what: What): Promise<ViewNode> => until(`"${what}"`, () => findSight(roots(), what)?.node);
  /** Something that takes a touch. */
  const reach = (what: What): Promise<ViewNode> =>
    until(`"${what}" to be pressed`, () => {
      const sight = findSight(roots(), what);
      return sight?.isShut ? undefined : sight?.node;
    });

  const tell = (node: ViewNode, event: string, payload: object): void =>
    run?.views.tell(node, event, payload, event === 'topTouchMove' ? 'continuous' : 'discrete');
  const touch = (node: ViewNode, event: string, x = 20): void => {
    const point = {
      identifier: 0,
      pageX: x,
      pageY: 400,
      locationX: x,
      locationY: 10,
      target: node.tag,
      timestamp: performance.now(),
    };
    const touches = event === 'topTouchEnd' ? [] : [point];
    tell(node, event, { ...point, touches, targetTouches: touches, changedTouches: [point] });
  };
  const findNotice = (text: string): Promise<Notice> =>
    until(`the notification "${text}"`, () => [...device.tray.values()].find((each) => each.text === text));

  return {
    device,
    see,
    until,
    /** A tap on its icon, or back from another application. */
    open,
    press: async (what: What): Promise<void> => {
      const node = await reach(what);
      touch(node, 'topTouchStart');
      await pause(80);
      touch(node, 'topTouchEnd');
      await pause(30);
    },
    type: async (field: string, text: string): Promise<void> => {
      const node = await see(field);
      tell(node, 'topFocus', {});
      tell(node, 'topChange', { text, eventCount: 1 });
      await pause(30);
    },
    /** Nearly over the whole width. */
    swipe: async (what: What): Promise<void> => {
      const node = await reach(what);
      const distance = screen.width * 0.8;
      touch(node, 'topTouchStart');
      for (let step = 1; step <= 12; step += 1) {
        await pause(16);
        touch(node, 'topTouchMove', 20 + (distance * step) / 12);
      }
      touch(node, 'topTouchEnd', 20 + distance);
    },
    /** Says yes to the system's question, once it is asked. */
    allow: async (about: Asked): Promise<void> => {
      const question = await until(`the phone's question about "${about}"`, () =>
        device.question?.about === about ? device.question : undefined,
      );
      question.answer('granted');
    },
    /** What the web view shows, once nothing covers it any more. */
    seePage: (): Promise<Page> =>
      until('a web page', () => {
        const view = findSight(roots(), 'webPageView');
        const isCovered = findSight(roots(), 'loadingIndicator') !== undefined;
        return view && !isCovered ? run?.pages.get(view.node.tag) : undefined;
      }),
    /** To another application. */
    leave: (): void => device.setState('background'),
    /** Swiped away: the next message or tap starts it anew. */
    close: (): void => {
      device.setState('background');
      run?.close();
      run = undefined;
      isShown = false;
    },
    findNotice,
    tapNotice: async (text: string): Promise<void> => {
      const { id, notification, staysWhenTapped } = await findNotice(text);
      if (!staysWhenTapped) device.tray.delete(id);
      const tap = { notification, actionIdentifier: 'expo.modules.notifications.actions.DEFAULT' };
      device.lastTap = tap;
      run?.host.emitExpo('ExpoNotificationsEmitter', 'onDidReceiveNotificationResponse', tap);
      open();
    },
    switchOff: (): void => {
      pushService.close();
      run?.close();
    },
  };
};

export type Phone = ReturnType<typeof createPhone>;
