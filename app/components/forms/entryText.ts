/** The field that an entry shows and is found by, and a second one to show with it. */
export type DisplayKey<Field extends string = string> = readonly [Field, Field?];

const toText = (value: unknown): string => (value === undefined || value === null ? '' : String(value));

const isRecord = (entry: unknown): entry is Record<string, unknown> =>
  typeof entry === 'object' && entry !== null;

/** An entry of a list in one line: its first field, or "Frankfurt - FRA" where two are named. */
export const entryText = (entry: unknown, displayKey: DisplayKey, multiLine = false): string => {
  if (!isRecord(entry)) return toText(entry);
  const [first, second] = displayKey;
  const main = toText(entry[first]);
  if (second === undefined || multiLine || Object.keys(entry).length === 0) return main;
  return `${main} ${entry[second] ? `- ${toText(entry[second])}` : ''}`;
};

/** The second line of an entry in a list of two lines each. */
export const secondText = (entry: unknown, displayKey: DisplayKey): string =>
  isRecord(entry) && displayKey[1] !== undefined ? toText(entry[displayKey[1]]) : '';
