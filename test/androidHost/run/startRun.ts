import type { Script } from 'node:vm';

import type { BrowserContext } from '@playwright/test';

import type { Device } from '../device';
import type { NativeKnowledge } from '../kotlin/nativeKnowledge';
import { setClock } from './clock';
import { createHost } from './createHost';
import { expoGlobal, languageGlobals, reactGlobals } from './globals';
import { openModules } from './openModules';

interface Options {
  device: Device;
  script: Script;
  knowledge: NativeKnowledge;
  /** Where web pages live. */
  web: BrowserContext;
  log(line: string): void;
}

/** One run of the application, from the start of its script until a person, the system or a fault ends it. */
export const startRun = ({ device, script, knowledge, web, log }: Options) => {
  const host = createHost(device);
  const { engine, timers, call, emit, fail, isOver, register } = host;
  const { views, pages, receivePush, react, expo } = openModules(host, knowledge, web);

  const write = (line: string): unknown => isOver() || log(line);
  Object.assign(engine.globals, languageGlobals(engine, timers));
  Object.assign(engine.globals, reactGlobals({ views, modules: react, register, log: write }));
  engine.globals.expo = expoGlobal(expo, knowledge);
  setClock(engine, device);

  device.changes.on('state', (state) => {
    timers.catchUp();
    emit('appStateDidChange', { app_state: state });
  });
  host.onEnd(device.forgetRun);
  try {
    engine.run(script);
  } catch (error) {
    fail(error);
  }
  return {
    ...host,
    views,
    pages,
    receivePush,
    /** Draws the first screen. */
    show: () =>
      call('AppRegistry', 'runApplication', 'main', { rootTag: 11, initialProps: {}, fabric: true }),
  };
};

export type Run = ReturnType<typeof startRun>;
