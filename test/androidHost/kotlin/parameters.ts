/** What a function of the phone's half wants. */
export interface Parameter {
  name: string;
  type: string;
  mayBeMissing: boolean;
}

/** Commas and colons within angle brackets belong to a type. */
const splitList = (text: string): string[] => {
  const parts = [''];
  let depth = 0;
  for (const letter of text) {
    if (letter === '<' || letter === '(') depth += 1;
    if (letter === '>' || letter === ')') depth -= 1;
    if (letter === ',' && depth === 0) parts.push('');
    else parts[parts.length - 1] += letter;
  }
  return parts.map((part) => part.trim()).filter(Boolean);
};

const primitive = /^(boolean|int|long|float|double)$/;

const readOne = (text: string): Parameter => {
  const plain = text.replace(/@\w+(\([^)]*\))?\s*|\bfinal\s+/g, '').trim();
  const kotlin = /^(\w+)\s*:\s*([^=]+?)(\s*=.*)?$/s.exec(plain);
  if (kotlin) {
    const [, name = '', type = '', byDefault] = kotlin;
    return {
      name,
      type: type.replace(/\?$/, ''),
      mayBeMissing: type.endsWith('?') || byDefault !== undefined,
    };
  }
  const [, type = '', name = ''] = /^(.*?)\s+(\w+)$/s.exec(plain) ?? [];
  return { name, type, mayBeMissing: !primitive.test(type) };
};

/** A list as it stands in Kotlin ("name: Type?") or Java ("final Type name"). The promise is the library's own business. */
export const readParameters = (list: string): Parameter[] =>
  splitList(list)
    .map(readOne)
    .filter(({ type }) => type !== 'Promise');

type Test = (value: unknown) => boolean;

const isObject: Test = (value) =>
  typeof value === 'object' && value !== null && !Array.isArray(value) && !ArrayBuffer.isView(value);

const kinds: [RegExp, Test][] = [
  [
    /^(Int|Integer|Long|Float|Double|Number|int|long|float|double|ViewRefTag)$/,
    (value) => typeof value === 'number',
  ],
  [/^[Bb]oolean$/, (value) => typeof value === 'boolean'],
  [/^(String|CharSequence|URI|URL|Uri)$/, (value) => typeof value === 'string'],
  [/^(ReadableArray|List|Set|Collection|Array|IntArray|FloatArray|DoubleArray|Pair)\b/, Array.isArray],
  [/^(ReadableMap|ReadableArguments|Map|Bundle)\b/, isObject],
  [/^Callback$/, (value) => typeof value === 'function'],
  [/^(ByteArray|TypedArray|Uint8Array|NativeArrayBuffer)$/, (value) => ArrayBuffer.isView(value)],
];

/** Whether the phone's half could take the value. Types that are nobody's but a library's take what comes. */
export const fits = (value: unknown, type: string): boolean =>
  kinds.find(([pattern]) => pattern.test(type))?.[1](value) ?? true;
