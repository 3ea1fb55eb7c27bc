import type { Device } from '../device';
import { createEngine, type Engine } from './engine';
import type { NativeModule } from './expoClasses';
import { createTimers, type Timers } from './timers';

/** Functions of the script that the phone may call. */
type Callable = Record<string, (...values: unknown[]) => void>;

const describe = (error: unknown): string =>
  typeof error === 'object' && error !== null && 'stack' in error ? String(error.stack) : String(error);

/** What the native modules of one run of the application work with. */
export interface Host {
  device: Device;
  engine: Engine;
  timers: Timers;
  expoModules: Map<string, NativeModule>;
  /** An event of the phone, for React Native's listeners. */
  emit(event: string, value?: unknown): void;
  /** An event of an Expo module. */
  emitExpo(module: string, event: string, value: unknown): void;
  /** A function that the script has registered for the phone. */
  call(module: string, method: string, ...values: unknown[]): void;
  register(module: string, functions: unknown): void;
  /** Whatever an ended run still wants reaches nobody. */
  isOver(): boolean;
  /** Why the system has closed the application; nothing when a person has. */
  whyEnded(): string | undefined;
  onEnd(listener: () => void): void;
  /** The person sees the application vanish. */
  end(why?: string): void;
  /** An error that nobody has caught ends the application, too. */
  fail(error: unknown): void;
}

export const createHost = (device: Device): Host => {
  const engine = createEngine();
  const callables = new Map<string, Callable | (() => Callable)>();
  const expoModules = new Map<string, NativeModule>();
  const listeners: (() => void)[] = [];
  let isOver = false;
  let whyEnded: string | undefined;

  const end = (why?: string): void => {
    if (isOver) return;
    isOver = true;
    whyEnded = why;
    timers.stopAll();
    listeners.forEach((listener) => listener());
  };
  const fail = (error: unknown): void => end(describe(error));
  const timers = createTimers(() => device.state === 'active' || device.tasksUnderWay > 0, fail);
  const tell = (work: () => void): void => {
    if (isOver) return;
    try {
      work();
    } catch (error) {
      fail(error);
    }
  };
  const call: Host['call'] = (module, method, ...values) =>
    tell(() => {
      const found = callables.get(module);
      const functions = typeof found === 'function' ? found() : found;
      functions?.[method]?.(...values.map(engine.receive));
    });
  return {
    device,
    engine,
    timers,
    expoModules,
    call,
    emit: (event, value) => call('RCTDeviceEventEmitter', 'emit', event, value),
    emitExpo: (module, event, value) =>
      tell(() => expoModules.get(module)?.emit(event, engine.receive(value))),
    register: (module, functions) => void callables.set(module, functions as Callable),
    isOver: () => isOver,
    whyEnded: () => whyEnded,
    onEnd: (listener) => void listeners.push(listener),
    end,
    fail,
  };
};
