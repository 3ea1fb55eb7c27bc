import type { NativeKnowledge } from '../kotlin/nativeKnowledge';
import type { Engine } from './engine';
import { NativeModule, SharedObject } from './expoClasses';
import type { ModuleContent } from './host';

type Call = (...values: unknown[]) => unknown;

/** Names that libraries look for on every phone, though only others have them. */
const foreign =
  /^(then|__\w+|\$\$typeof|toJSON|prototype|constructor|startObserving|stopObserving|name|appOwnership|[A-Z_]{4,}|setConnected|digestAsync|on[A-Z]\w+)$/;

interface Options {
  engine: Engine;
  knowledge: NativeKnowledge;
  /** The script has done what would end the application, or what no phone can do. */
  onFault(problem: string): void;
  onError(error: unknown): void;
}

/** Leads the script's calls to the modules of the phone, and refuses what their Kotlin wouldn't take. */
export const createBridge = ({ engine, knowledge, onFault, onError }: Options) => {
  /** As from another thread: the script hears of it in a later turn. */
  const later =
    (callback: Call): Call =>
    (...results) =>
      void setImmediate(() => {
        try {
          callback(...results.map(engine.receive));
        } catch (error) {
          onError(error);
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
      if (problem) onFault(problem);
      const given = values.map((value) => (typeof value === 'function' ? later(value as Call) : value));
      return settle(method(...given));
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
    if (typeof name === 'symbol' || foreign.test(name)) return undefined;
    if (name === 'getConstants') return () => engine.receive({});
    if (name === 'addListener' || name === 'removeListeners') return () => undefined;
    if (knowledge.hasClass(module, name)) return class extends SharedObject {};
    if (knowledge.hasFunction(module, name))
      return () => onFault(`The phone of the tests lacks ${module}.${name}`);
    onFault(`${module} has no "${name}"`);
    return undefined;
  };
  const strict = <Module extends object>(module: string, content: Module): Module =>
    new Proxy(content, {
      get: (target, name) => (name in target ? Reflect.get(target, name) : missing(module, name)),
    });

  const react = (module: string, content: ModuleContent): ModuleContent =>
    strict(module, guardAll(module, content));
  const expo = (module: string, content: ModuleContent): NativeModule =>
    strict(module, Object.assign(new NativeModule(module), guardAll(module, content)));

  /** One that this phone does nothing for still knows what it could do. */
  const catalog = <Module extends object>(
    isExpo: boolean,
    known: Map<string, Module>,
    open: (name: string) => Module,
  ) =>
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
