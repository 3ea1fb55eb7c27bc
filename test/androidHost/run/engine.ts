import { createContext, runInContext, type Script } from 'node:vm';

/** What Node has and the phone's engine lacks: whoever uses it must fail here, too. */
const withoutForeignParts = `
  const remove = (owner, names) => names.forEach((name) => delete owner[name]);
  remove(Intl, ['DisplayNames', 'DurationFormat', 'ListFormat', 'Locale', 'PluralRules', 'RelativeTimeFormat',
    'Segmenter', 'supportedValuesOf']);
  remove(Intl.DateTimeFormat.prototype, ['formatRange', 'formatRangeToParts']);
  remove(Intl.NumberFormat.prototype, ['formatRange', 'formatRangeToParts']);
  remove(globalThis, ['Atomics', 'Iterator', 'SharedArrayBuffer', 'WebAssembly']);
  remove(Array, ['fromAsync']);
  remove(Array.prototype, ['toSorted']);
  remove(Object, ['groupBy']);
`;

/** Values that come from the phone are made by the engine itself: libraries ask whose child an object is. */
const tools = `({
  copy: (text) => JSON.parse(text),
  promise: (start) => new Promise(start),
  error: (message, code) => Object.assign(new Error(message), { code }),
  bytes: (values) => new Uint8Array(values),
})`;

interface Tools {
  copy(text: string): unknown;
  promise(start: (resolve: (value: unknown) => void, reject: (error: unknown) => void) => void): unknown;
  error(message: string, code?: string): Error;
  bytes(values: ArrayLike<number>): Uint8Array;
}

export interface Engine extends Tools {
  globals: Record<string, unknown>;
  run(script: Script): void;
  /** A value as it comes over from the phone: plain data is copied, all else stays what it is. */
  receive(value: unknown): unknown;
  /** The engine's own promise of it. */
  promiseOf(work: Promise<unknown>): unknown;
}

const isPlain = (value: unknown): value is object =>
  Array.isArray(value) ||
  (typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype);

/** A JavaScript engine like the phone's, with nothing in it yet. */
export const createEngine = (): Engine => {
  const context = createContext({});
  const evaluate = (text: string): unknown => runInContext(text, context);
  const globals = evaluate('globalThis') as Record<string, unknown>;
  evaluate(withoutForeignParts);
  const made = evaluate(tools) as Tools;
  const receive = (value: unknown): unknown => (isPlain(value) ? made.copy(JSON.stringify(value)) : value);
  return {
    ...made,
    globals,
    run: (script) => void script.runInContext(context),
    receive,
    promiseOf: (work) =>
      made.promise((resolve, reject) =>
        work.then(
          (value) => resolve(receive(value)),
          (error: Error & { code?: string }) => reject(made.error(error.message, error.code)),
        ),
      ),
  };
};
