import { writeNumber } from '../../../core/utils/writeNumber';

const write = (value: unknown): string => (typeof value === 'number' ? writeNumber(value) : String(value));

/** A figure that the report may leave open. */
export const orDashes = (value: unknown, unit = ''): string =>
  value === undefined || value === null ? '---' : `${write(value)}${unit}`;
