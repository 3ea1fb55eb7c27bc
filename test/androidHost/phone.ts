import { setTimeout as pause } from 'node:timers/promises';
import type { Script } from 'node:vm';

import { type Asked, createDevice, type Installed, type Notice } from './device';
import type { NativeKnowledge } from './kotlin/nativeKnowledge';
import { findView, wordsOn } from './look';
import { startRun } from './run';
import { screen, type ViewNode } from './views';

type What = string | RegExp;

/** How long a person looks for something. */
const patienceMs = 20_000;

interface Options {
  application: Installed;
  script: Script;
  knowledge: NativeKnowledge;
}

/** A phone in somebody's hand. Its functions are what a person does, and wait for what it takes. */
export const createPhone = ({ application, script, knowledge }: Options) => {
  const device = createDevice(application);
  const log: string[] = [];
  let run: ReturnType<typeof startRun> | undefined;
  let isShown = false;

  const roots = (): ViewNode[] => run?.views.roots() ?? [];
  const describe = (): string => {
    const question = device.question && `the phone's question about "${device.question.about}"`;
    const tray = [...device.tray.values()].map(({ title }) => `the notification "${title}"`);
    const words = device.state === 'active' ? wordsOn(roots()).map((text) => JSON.stringify(text)) : [];
    return [question, ...tray, ...words].filter(Boolean).join(', ') || 'nothing';
  };
  const until = async <Found>(wanted: string, find: () => Found | undefined): Promise<Found> => {
    const end = Date.now() + patienceMs;
    for (;;) {
      const why = run?.whyEnded();
      if (why) throw new Error(`Waiting for ${wanted}: the application has closed itself.\n${why}`);
      const found = find();
      if (found !== undefined) return found;
      if (Date.now() > end)
        throw new Error(
          `Waiting for ${wanted}. The person sees ${describe()}.\nLog:\n${log.slice(-30).join('\n')}`,
        );
      await pause(20);
    }
  };
  const see = (what: What): Promise<ViewNode> =>
    until(String(what), () => (device.state === 'active' ? findView(roots(), what) : undefined));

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

  const start = (): void => {
    run ??= startRun({ device, script, knowledge, log: (line) => void log.push(line) });
  };

  return {
    device,
    log,
    see,
    until,
    /** A tap on its icon. */
    open: (): void => {
      device.setState('active');
      start();
      if (!isShown) run?.show();
      isShown = true;
    },
    press: async (what: What): Promise<void> => {
      const node = await see(what);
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
    /** Over the whole width, as the SOS wants it. */
    swipe: async (what: What): Promise<void> => {
      const node = await see(what);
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
    notice: (title: string): Promise<Notice> =>
      until(`the notification "${title}"`, () =>
        [...device.tray.values()].find((each) => each.title === title),
      ),
    /** To another application. */
    leave: (): void => device.setState('background'),
    comeBack: (): void => device.setState('active'),
    /** Swiped away: the next message or tap starts it anew. */
    close: (): void => {
      device.setState('background');
      run?.close();
      run = undefined;
      isShown = false;
    },
  };
};

export type Phone = ReturnType<typeof createPhone>;
