import { functionsOf, isExpoModule, readRecords } from './calls';
import { fits, type Parameter } from './parameters';
import { createSetterReader } from './properties';
import { nameSources, readSources } from './sources';

const describe = (value: unknown): string =>
  typeof value === 'function' ? 'a function' : JSON.stringify(value).slice(0, 100);

/** Reads each name once. */
const remember = <Value>(read: (name: string) => Value): ((name: string) => Value) => {
  const known = new Map<string, Value>();
  return (name) => {
    const value = known.get(name) ?? read(name);
    known.set(name, value);
    return value;
  };
};

/**
 * What the libraries' own Kotlin and Java know of calls and properties. A wrong one ends the application or does nothing, and
 * no compiler sees it.
 */
export const readNativeKnowledge = () => {
  const sources = readSources();
  const named = nameSources(sources);
  const records = readRecords(sources);
  const settersOf = createSetterReader(sources);

  const functions = remember((module) => {
    const source = named.get(module);
    if (!source) throw new Error(`No library has the module ${module}`);
    return functionsOf(source);
  });
  const setters = remember((view) => {
    const source = named.get(view);
    return source ? settersOf(source) : [];
  });

  const judge = (value: unknown, { name, type, mayBeMissing }: Parameter): string | undefined => {
    if (value === undefined || value === null) return mayBeMissing ? undefined : `"${name}" is missing`;
    if (!fits(value, type)) return `"${name}" wants ${type} and gets ${describe(value)}`;
    const fields = value as Record<string, unknown>;
    return (records.get(type) ?? []).map((field) => judge(fields[field.name], field)).find(Boolean);
  };

  return {
    /** Expo's modules and React Native's are looked up in different places. */
    hasModule: (module: string, isExpo: boolean): boolean => {
      const source = named.get(module);
      return source !== undefined && isExpoModule(source) === isExpo;
    },
    hasFunction: (module: string, name: string): boolean => functions(module).has(name),
    /** `Class(File::class)` or `Class("File", File::class)` */
    hasClass: (module: string, name: string): boolean =>
      new RegExp(`\\bClass\\("?${name}\\b`).test(named.get(module)?.text ?? ''),
    /** `Prop("colors") { view, colors: IntArray ->` */
    viewPropertiesOf: (module: string): string[] =>
      [...(named.get(module)?.text ?? '').matchAll(/\bProp\("(\w+)"/g)].flatMap(([, name]) => name ?? []),
    /** What is wrong with a call. */
    judgeCall: (module: string, method: string, values: unknown[]): string | undefined => {
      const parameters = functions(module).get(method);
      if (!parameters) return `${module} has no function ${method}`;
      const wrong = parameters.map((parameter, place) => judge(values[place], parameter)).find(Boolean);
      const isTooLong = values.length > parameters.length;
      const problem = wrong ?? (isTooLong && `takes ${parameters.length} values, not ${values.length}`);
      return problem ? `${module}.${method}: ${problem}` : undefined;
    },
    /** What is wrong with a property of a native view. What no setter takes is the layout's. */
    judgeProperty: (view: string, property: string, value: unknown): string | undefined => {
      const types = setters(view).flatMap(([name, { type }]) => (name === property ? type : []));
      const isFine = types.length === 0 || value == null || types.some((type) => fits(value, type));
      return isFine ? undefined : `${view}.${property} wants ${types[0]} and gets ${describe(value)}`;
    },
  };
};

export type NativeKnowledge = ReturnType<typeof readNativeKnowledge>;
