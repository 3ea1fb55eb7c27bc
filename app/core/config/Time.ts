/** Milliseconds. */
export const Time = Object.freeze({
  second: 1000,
  minute: 60000,
  hour: 3600000,
} as const);
