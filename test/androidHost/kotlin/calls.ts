import { type Parameter, readParameters } from './parameters';
import type { Source } from './sources';

type Functions = Map<string, Parameter[]>;

export const isExpoModule = ({ text }: Source): boolean => text.includes('ModuleDefinition {');

/** `fun send(text: String)` in Kotlin, `public void send(String text)` in Java. */
const plainFunctions = ({ text }: Source): Functions => {
  const found = text.matchAll(/\b(?:fun|public [\w<>[\]., ]+?)\s+(\w+)\(([^)]*)\)/g);
  return new Map([...found].map(([, name = '', list = '']) => [name, readParameters(list)]));
};

/** Where the name stands, and a function elsewhere in the file or parameters of its own. */
const definitions = new RegExp(
  [
    /\b(?:Async)?Function(?:<[^(]*>)?\(\s*"(\w+)"/,
    /(?:\s*,\s*this@\w+::(\w+))?\s*\)/,
    /(?:\s*Coroutine)?(?:\s*\{\s*((?:\w+\s*:[^{}]*?)?)->)?/,
  ]
    .map(({ source }) => source)
    .join(''),
  'g',
);

/** `AsyncFunction("send") { text: String ->` or `Function("send", this@MailModule::send)` */
const expoFunctions = (source: Source): Functions => {
  const plain = plainFunctions(source);
  return new Map(
    [...source.text.matchAll(definitions)].map(([, name = '', elsewhere = '', list = '']) => [
      name,
      plain.get(elsewhere) ?? readParameters(list),
    ]),
  );
};

export const functionsOf = (source: Source): Functions =>
  isExpoModule(source) ? expoFunctions(source) : plainFunctions(source);

/** Records are objects whose fields have types of their own. */
export const readRecords = (sources: Source[]): Map<string, Parameter[]> => {
  const readFields = (body: string): Parameter[] =>
    [...body.matchAll(/@Field[^]*?\b(?:val|var)\s+(\w+\s*:\s*[\w<>?., ]+)/g)]
      .flatMap(([, field = '']) => readParameters(field))
      .map((field) => ({ ...field, mayBeMissing: true }));
  return new Map(
    sources.flatMap(({ text }) =>
      [...text.matchAll(/class (\w+)([^]*?):\s*Record\b/g)].map(
        ([, name = '', body = '']) => [name, readFields(body)] as const,
      ),
    ),
  );
};
