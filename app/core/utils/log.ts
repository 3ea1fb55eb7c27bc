/**
 * One line of the application's log. Statuses, names and messages only: never a token, a key, a code,
 * a password, a position or a whole address. Lint looks at every call.
 */
export const log = (tag: string, ...details: (string | number | boolean | undefined)[]): void => {
  // eslint-disable-next-line no-console
  console.log([tag, ...details].join(' '));
};
