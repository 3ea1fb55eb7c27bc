import type { NativeKnowledge } from '../kotlin/nativeKnowledge';
import type { Host } from './createHost';
import { NativeModule, SharedObject } from './expoClasses';
import type { ModuleContent } from './modules.types';

type Call = (...values: unknown[]) => unknown;

/** Libraries look on every phone for some things that only others have, or that belong to the language. */
const foreign = [
  'name',
  'then',
  'toJSON',
  'prototype',
  'constructor',
  '$$typeof',
  'appOwnership',
  'setConnected',
];
const isForeign = (name: string): boolean =>
  foreign.includes(name) || /^(__\w+|[A-Z_]{4,}|on[A-Z]\w+|(start|stop)Observing|digestAsync)$/.test(name);

const never = new Promise<never>(() => undefined);

/** Leads the script's calls to the modules of the phone, and ends a run that asks for what their Kotlin wouldn't take. */
export const createBridge = ({ engine, isOver, end, fail }: Host, knowledge: NativeKnowledge) => {
  /** As from another thread: the script hears of it in a later turn. */
  const later =
    (callback: Call): Call =>
    (...results) =>
      void setImmediate(() => {
        try {
          if (!isOver()) callback(...results.map(engine.receive));
        } catch (error) {
          fail(error);
        }
      });
  const settle = (result: unknown): unknown =>
    result instanceof Promise
      ? engine.promiseOf(result.then((value: unknown) => new Promise((done) => setImmediate(done, value))))
      : engine.receive(result);

  const guard =
    (module: string, name: string, method: Call): Call =>
    (...values) => {
      const problem = knowledge.judgeCall(module, name, values);
      if (problem) end(problem);
      if (isOver()) return engine.promiseOf(never);
      return settle(
        method(...values.map((value) => (typeof value === 'function' ? later(value as Call) : value))),
      );
    };
  const guardAll = (module: string, content: ModuleContent): ModuleContent =>
    Object.fromEntries(
      Object.entries(content).map(([name, value]) => {
        if (typeof value !== 'function') return [name, engine.receive(value)];
        const method = value as Call;
        if (value.prototype instanceof SharedObject) return [name, value];
        return [name, name === 'getConstants' ? () => engine.receive(method()) : guard(module, name, method)];
      }),
    );

  /** What isn't there yet, or never will be. */
  const missing = (module: string, name: string | symbol): unknown => {
    if (typeof name === 'symbol' || isForeign(name)) return undefined;
    if (name === 'getConstants') return () => engine.receive({});
    if (name === 'addListener' || name === 'removeListeners') return () => undefined;
    if (knowledge.hasClass(module, name)) return class extends SharedObject {};
    if (knowledge.hasFunction(module, name))
      return () => end(`The phone of the tests can't do ${module}.${name} yet: see test/androidHost/modules`);
    return end(`${module} has no "${name}"`);
  };
  const strict = <Module extends object>(module: string, content: Module): Module =>
    new Proxy(content, {
      get: (target, name) => (name in target ? Reflect.get(target, name) : missing(module, name)),
    });

  const react = (module: string, content: ModuleContent): ModuleContent =>
    strict(module, guardAll(module, content));
  const expo = (module: string, content: ModuleContent): NativeModule =>
    strict(module, Object.assign(new NativeModule(module), guardAll(module, content)));

  /** By their names. A module that this phone does nothing for still knows what it could do. */
  const catalog = <Module>(
    known: Map<string, Module>,
    isExpo: boolean,
    open: (name: string) => Module,
  ): object =>
    new Proxy(
      {},
      {
        get: (_, name) => {
          if (typeof name === 'symbol') return undefined;
          if (!known.has(name) && knowledge.hasModule(name, isExpo)) known.set(name, open(name));
          return known.get(name) ?? null;
        },
      },
    );
  return { react, expo, catalog };
};
