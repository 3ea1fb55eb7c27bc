import type { Script } from 'node:vm';

import type { BrowserContext } from '@playwright/test';

import type { Device } from '../device';
import type { NativeKnowledge } from '../kotlin/nativeKnowledge';
import { animationModules } from '../modules/animation';
import { cryptographyModules } from '../modules/cryptography';
import { locationModules } from '../modules/location';
import { openMapService } from '../modules/map';
import { networkModules } from '../modules/network';
import { openNotificationService } from '../modules/notifications';
import { storageModules } from '../modules/storage';
import { systemModules } from '../modules/system';
import { taskModules } from '../modules/tasks';
import { openWebService } from '../modules/webView';
import { createBridge } from './bridge';
import { setClock } from './clock';
import { createEngine } from './engine';
import type { NativeModule } from './expoClasses';
import { expoGlobal, languageGlobals, reactGlobals } from './globals';
import type { Host, ModuleContent, Modules } from './host';
import { createTimers } from './timers';
import { createViews } from './views';

/** Functions of the script that the phone may call. */
type Callable = Record<string, (...values: unknown[]) => void>;

const describe = (error: unknown): string =>
  typeof error === 'object' && error !== null && 'stack' in error ? String(error.stack) : String(error);

interface Options {
  device: Device;
  /** Where web pages live. */
  web: BrowserContext;
  script: Script;
  knowledge: NativeKnowledge;
  log(line: string): void;
}

/** One run of the application, from the start of its script until the system or a fault ends it. */
export const startRun = ({ device, web, script, knowledge, log }: Options) => {
  const engine = createEngine();
  const callables = new Map<string, Callable | (() => Callable)>();
  const react = new Map<string, ModuleContent>();
  const expo = new Map<string, NativeModule>();
  let isOver = false;
  let whyEnded: string | undefined;

  const end = (why: string): void => {
    if (!isOver) whyEnded = why;
    close();
  };
  const fail = (error: unknown): void => end(describe(error));
  const timers = createTimers(() => device.state === 'active' || device.tasksUnderWay > 0, fail);

  const call = (module: string, method: string, ...values: unknown[]): void => {
    if (isOver) return;
    const found = callables.get(module);
    try {
      (typeof found === 'function' ? found() : found)?.[method]?.(...values.map(engine.receive));
    } catch (error) {
      fail(error);
    }
  };
  const host: Host = {
    device,
    engine,
    timers,
    end,
    call,
    emit: (event, value) => call('RCTDeviceEventEmitter', 'emit', event, value),
    emitExpo: (module, event, value) => expo.get(module)?.emit(event, engine.receive(value)),
  };

  const judgeProps = (view: string, props: object): void =>
    Object.entries(props).forEach(([name, value]) => {
      const problem = knowledge.judgeProperty(view, name, value);
      if (problem) end(problem);
    });
  const mapService = openMapService(host);
  const webService = openWebService(host, web);
  const notifications = openNotificationService(host);
  const views = createViews({
    live: { ...mapService.views, ...webService.views },
    onProps: judgeProps,
    onError: fail,
  });

  const bridge = createBridge({ engine, knowledge, onFault: end, onError: fail });
  const all: Modules[] = [
    systemModules(host),
    storageModules(host),
    cryptographyModules(),
    networkModules(host),
    locationModules(host),
    notifications.modules,
    taskModules(host),
    animationModules(host),
    mapService.modules,
    webService.modules,
    { direct: { NativeDOMCxx: views.dom } },
  ];
  for (const modules of all) {
    for (const [name, content] of Object.entries(modules.direct ?? {})) react.set(name, content);
    for (const [name, content] of Object.entries(modules.react ?? {}))
      react.set(name, bridge.react(name, content));
    for (const [name, content] of Object.entries(modules.expo ?? {}))
      expo.set(name, bridge.expo(name, content));
  }

  const tellState = (state: string): void => {
    timers.catchUp();
    host.emit('appStateDidChange', { app_state: state });
  };
  const close = (): void => {
    isOver = true;
    device.changes.removeAllListeners();
    timers.stopAll();
    views.closeAll();
  };

  const reactModules = bridge.catalog(false, react, (name) => bridge.react(name, {}));
  const expoModules = bridge.catalog(true, expo, (name) => bridge.expo(name, {}));
  const register = (name: string, module: unknown): void => void callables.set(name, module as Callable);
  Object.assign(engine.globals, languageGlobals(engine, timers));
  Object.assign(
    engine.globals,
    reactGlobals({ views, modules: reactModules, register, log: (line) => isOver || log(line) }),
  );
  engine.globals.expo = expoGlobal(expoModules, knowledge);
  device.changes.on('state', tellState);
  setClock(engine, device);
  try {
    engine.run(script);
  } catch (error) {
    fail(error);
  }
  return {
    host,
    views,
    pages: webService.pages,
    close,
    whyEnded: () => whyEnded,
    receivePush: notifications.receive,
    /** Draws the first screen. */
    show: () =>
      call('AppRegistry', 'runApplication', 'main', { rootTag: 11, initialProps: {}, fabric: true }),
  };
};

export type Run = ReturnType<typeof startRun>;
