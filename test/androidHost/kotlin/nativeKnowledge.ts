import { fits, type Parameter, readParameters } from './parameters';
import { nameSources, readSources, type Source } from './sources';

const isExpoModule = ({ text }: Source): boolean => text.includes('ModuleDefinition {');

type Functions = Map<string, Parameter[]>;

/** `fun send(text: String)` in Kotlin, `public void send(String text)` in Java. */
const plainFunctions = ({ text }: Source): Functions =>
  new Map(
    [...text.matchAll(/\b(?:fun|public [\w<>[\]., ]+?)\s+(\w+)\(([^)]*)\)/g)].map(
      ([, name = '', list = '']) => [name, readParameters(list)],
    ),
  );

/** `AsyncFunction("send") { text: String ->`, or with the name of a function that stands elsewhere in the file. */
const expoFunctions = (source: Source): Functions => {
  const plain = plainFunctions(source);
  const definition =
    /\b(?:Async)?Function(?:<[^(]*>)?\(\s*"(\w+)"(?:\s*,\s*this@\w+::(\w+))?\s*\)(?:\s*Coroutine)?(?:\s*\{\s*((?:\w+\s*:[^{}]*?)?)->)?/g;
  return new Map(
    [...source.text.matchAll(definition)].map(([, name = '', elsewhere = '', list = '']) => [
      name,
      plain.get(elsewhere) ?? readParameters(list),
    ]),
  );
};

/** Records are objects whose fields have types of their own. */
const readRecords = (sources: Source[]): Map<string, Parameter[]> =>
  new Map(
    sources.flatMap(({ text }) =>
      [...text.matchAll(/class (\w+)([^]*?):\s*Record\b/g)].map(([, name = '', body = '']) => {
        const fields = [...body.matchAll(/@Field[^]*?\b(?:val|var)\s+(\w+\s*:\s*[\w<>?., ]+)/g)];
        return [
          name,
          fields.flatMap(([, field = '']) => readParameters(field.replace(/,\s*$/, ''))),
        ] as const;
      }),
    ),
  );

/** The classes that a class builds on. */
const parentsOf = ({ className, text }: Source): string[] => {
  const [header = ''] = new RegExp(`class ${className}\\b[^{]*`).exec(text) ?? [];
  const plain = header.replace(/\([^()]*(\([^()]*\)[^()]*)*\)|<[^{]*?>/g, '');
  return /(?::|extends)([^{]*)/.exec(plain)?.[1]?.match(/\w+/g) ?? [];
};

/** `@ReactProp(name = "colour") fun setColour(view: MapView, colour: String?)` */
const setters =
  /@ReactProp(?:Group)?\(([^)]*)\)\s*(?:@[\w.]+(?:\([^)]*\))?\s*)*(?:[\w ]+ )?(?:fun|void)\s+\w+\(([^)]*)\)/g;

/** Generated ones go without the mark: `fun setColour(view: MapView, colour: String?)`. */
const unmarkedSetters = /(?:fun|void)\s+set(\w)(\w*)\(([^),]*,[^),]*),?\s*\)/g;

const describe = (value: unknown): string =>
  typeof value === 'function' ? 'a function' : JSON.stringify(value).slice(0, 100);

/**
 * What the libraries' own Kotlin and Java know of calls and properties. A wrong one ends the application or does nothing, and
 * no compiler sees it.
 */
export const readNativeKnowledge = () => {
  const sources = readSources();
  const named = nameSources(sources);
  const byClass = new Map(sources.map((source) => [source.className, source]));
  const records = readRecords(sources);
  const functions = new Map<string, Functions>();
  const properties = new Map<string, Map<string, Parameter[]>>();

  const functionsOf = (module: string): Functions => {
    const known = functions.get(module);
    if (known) return known;
    const source = named.get(module);
    if (!source) throw new Error(`No library has the module ${module}`);
    const found = isExpoModule(source) ? expoFunctions(source) : plainFunctions(source);
    functions.set(module, found);
    return found;
  };

  const judge = (value: unknown, { name, type, mayBeMissing }: Parameter): string | undefined => {
    if (value === undefined || value === null) return mayBeMissing ? undefined : `"${name}" is missing`;
    if (!fits(value, type)) return `"${name}" wants ${type} and gets ${describe(value)}`;
    const fields = records.get(type) ?? [];
    return fields
      .map((field) => judge((value as Record<string, unknown>)[field.name], { ...field, mayBeMissing: true }))
      .find(Boolean);
  };

  /** Some names stand in a list of their own: ViewProps.OPACITY is "opacity". */
  const namesIn = (text: string): string[] =>
    [...text.matchAll(/"(\w+)"|ViewProps\.(\w+)/g)].flatMap(([, name, constant]) => {
      const list = byClass.get('ViewProps')?.text ?? '';
      return name ?? new RegExp(`\\b${constant}\\b[^"\\n]*"(\\w+)"`).exec(list)?.[1] ?? [];
    });

  /** By name what the setters want: those of the view's own class, and of all that it builds on. */
  const settersOf = (source: Source): [string, Parameter][] => [
    ...parentsOf(source).flatMap((parent) => {
      const known = byClass.get(parent);
      return known && known !== source ? settersOf(known) : [];
    }),
    ...[...source.text.matchAll(setters)].flatMap(([, names = '', list = '']) => {
      const value = readParameters(list).at(-1);
      return value ? namesIn(names).map((name): [string, Parameter] => [name, value]) : [];
    }),
    ...[...source.text.matchAll(unmarkedSetters)].flatMap(([, first = '', rest = '', list = '']) => {
      const value = readParameters(list).at(-1);
      return value ? [[first.toLowerCase() + rest, value] as [string, Parameter]] : [];
    }),
  ];
  const propertiesOf = (view: string): Map<string, Parameter[]> => {
    const known = properties.get(view);
    if (known) return known;
    const source = named.get(view);
    const found = new Map<string, Parameter[]>();
    for (const [name, type] of source ? settersOf(source) : [])
      found.set(name, [...(found.get(name) ?? []), type]);
    properties.set(view, found);
    return found;
  };

  return {
    /** Expo's modules and React Native's are looked up in different places. */
    hasModule: (module: string, isExpo: boolean): boolean => {
      const source = named.get(module);
      return source !== undefined && isExpoModule(source) === isExpo;
    },
    /** `Class(File::class)` or `Class("File", File::class)` */
    hasClass: (module: string, name: string): boolean =>
      new RegExp(`\\bClass\\("?${name}\\b`).test(named.get(module)?.text ?? ''),
    /** `Prop("colors") { view, colors: IntArray ->` */
    viewPropertiesOf: (module: string): string[] =>
      [...(named.get(module)?.text ?? '').matchAll(/\bProp\("(\w+)"/g)].flatMap(([, name]) => name ?? []),
    hasFunction: (module: string, name: string): boolean => functionsOf(module).has(name),
    /** What is wrong with a call. */
    judgeCall: (module: string, method: string, values: unknown[]): string | undefined => {
      const parameters = functionsOf(module).get(method);
      if (!parameters) return `${module} has no function ${method}`;
      const problem =
        parameters.map((parameter, place) => judge(values[place], parameter)).find(Boolean) ??
        (values.length > parameters.length
          ? `takes ${parameters.length} values, not ${values.length}`
          : undefined);
      return problem && `${module}.${method}: ${problem}`;
    },
    /** What is wrong with a property of a native view. What no setter takes is the layout's. */
    judgeProperty: (view: string, name: string, value: unknown): string | undefined => {
      const types = propertiesOf(view).get(name) ?? [];
      const isFine = types.length === 0 || value == null || types.some(({ type }) => fits(value, type));
      return isFine ? undefined : `${view}.${name} wants ${types[0]?.type} and gets ${describe(value)}`;
    },
  };
};

export type NativeKnowledge = ReturnType<typeof readNativeKnowledge>;
