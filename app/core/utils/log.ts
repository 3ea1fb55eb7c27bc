/** The one way out of the phone's log: a service that gathers faults would get them here. */
const write = (line: string): void => {
  // eslint-disable-next-line no-console
  console.log(line);
};

/**
 * One line of the application's log. Statuses, names and messages only: never a token, a key, a code,
 * a password, a position or a whole address. Lint looks at every call.
 */
export const log = (tag: string, ...details: (string | number | boolean | undefined)[]): void =>
  write([tag, ...details].join(' '));

/** Messages quote what they are about: the text that isn't JSON, the address that isn't one. */
const withoutQuotes = (message: string): string => message.replace(/".*"|\S*\/\/\S+|\S+@\S+/gs, '…');

const placeOf = ({ stack = '' }: Error): string => /^\s*at .*?([^/\s(]+:\d+:\d+)\)?$/m.exec(stack)?.[1] ?? '';

/** What went wrong, and where. */
export const logFault = (tag: string, error: unknown): void =>
  error instanceof Error
    ? log(`${tag}: ${error.name}: ${withoutQuotes(error.message)}`, placeOf(error))
    : log(`${tag}: failed`);
