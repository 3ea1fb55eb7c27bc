type Json = unknown;

const isRecord = (value: Json): value is Record<string, Json> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Changes a record; of a list the first one, so that its neighbours show whether they suffer with it. */
const changeFirst = (value: Json, change: (record: Record<string, Json>) => Json): Json => {
  if (Array.isArray(value)) return value.map((each, at) => (at === 0 ? changeFirst(each, change) : each));
  return isRecord(value) ? change(value) : value;
};

const mapFields = (record: Record<string, Json>, change: (value: Json, name: string) => Json): Json =>
  Object.fromEntries(Object.entries(record).map(([name, value]) => [name, change(value, name)]));

const emptyFields = (body: Json): Json =>
  changeFirst(body, (record) =>
    mapFields(record, (value, name) => {
      if (typeof value === 'object') return emptyFields(value);
      return /^_?id$/i.test(name) ? value : null;
    }),
  );

const leaveOutRecords = (body: Json): Json =>
  changeFirst(body, (record) =>
    mapFields(record, (value) => (typeof value === 'object' && value !== null ? undefined : value)),
  );

export interface Answer {
  status?: number;
  body: string;
}

export type Distort = (body: Json) => Answer;

/** What a careless service may say in place of its usual answer. */
export const distortions: Record<string, Distort> = {
  nothing: () => ({ status: 204, body: '' }),
  'an empty record': () => ({ body: '{}' }),
  'an empty list': () => ({ body: '[]' }),
  null: () => ({ body: 'null' }),
  'null in every field': (body) => ({ body: JSON.stringify(emptyFields(body) ?? null) }),
  'no records inside': (body) => ({ body: JSON.stringify(leaveOutRecords(body) ?? null) }),
};
