/** A figure that the report leaves open. */
export const orDashes = (value: unknown, unit = ''): string =>
  value === undefined || value === null ? '---' : `${String(value)}${unit}`;
