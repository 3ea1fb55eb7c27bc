/** Every checked field of a segment, each without a message. */
export const noErrors = <Field extends string>(...fields: Field[]): Record<Field, string> =>
  Object.fromEntries(fields.map((field) => [field, ''])) as Record<Field, string>;
