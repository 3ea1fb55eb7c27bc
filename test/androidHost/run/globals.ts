import { randomUUID } from 'node:crypto';

import type { NativeKnowledge } from '../kotlin/nativeKnowledge';
import type { Engine } from './engine';
import { expoClasses } from './expoClasses';
import type { Timers } from './timers';
import type { Views } from './views';

/** What the phone's JavaScript has by itself, or by React Native. */
export const languageGlobals = (engine: Engine, timers: Timers) => ({
  global: engine.globals,
  self: engine.globals,
  window: engine.globals,
  setTimeout: timers.once,
  clearTimeout: timers.stop,
  setInterval: timers.again,
  clearInterval: timers.stop,
  requestAnimationFrame: (draw: (time: number) => void) => timers.once(() => draw(performance.now()), 16),
  cancelAnimationFrame: timers.stop,
  setImmediate,
  clearImmediate,
  queueMicrotask,
  btoa,
  atob,
  TextEncoder: class {
    encode(text = ''): Uint8Array {
      return engine.bytes(Buffer.from(text));
    }
  },
});

interface ReactGlobals {
  views: Views;
  modules: object;
  log(line: string): unknown;
  /** Takes a module of the script by whose functions the phone speaks to it. */
  register(name: string, module: unknown): void;
}

/** What React Native's script finds in its engine, as its release build for Android leaves it there. */
export const reactGlobals = ({ views, modules, log, register }: ReactGlobals) => ({
  nativeModuleProxy: modules,
  nativeFabricUIManager: views.manager,
  nativeLoggingHook: log,
  nativePerformanceNow: () => performance.now(),
  RN$Bridgeless: true,
  RN$enableMicrotasksInReact: true,
  RN$registerCallableModule: register,
  HermesInternal: {
    hasPromise: () => true,
    enablePromiseRejectionTracker: () => undefined,
    getRuntimeProperties: () => ({ 'OSS Release Version': 'for RN 0.86' }),
  },
});

export const expoGlobal = (modules: object, knowledge: NativeKnowledge) => ({
  ...expoClasses,
  modules,
  uuidv4: randomUUID,
  getViewConfig: (module: string) => ({
    validAttributes: Object.fromEntries(knowledge.viewPropertiesOf(module).map((name) => [name, true])),
    directEventTypes: {},
  }),
});
