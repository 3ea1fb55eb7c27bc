/**
 * Puts the arguments into the places {0}, {1} ... of a text; places without an argument stay. It goes from
 * the last place to the first, so a place inside an argument is filled only when its index is lower.
 */
export const formatString = (template: string, ...values: unknown[]): string =>
  values.reduceRight<string>(
    (text, value, index) => text.replaceAll(`{${index}}`, () => String(value)),
    template,
  );
