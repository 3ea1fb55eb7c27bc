/** What a shell says of a program that SIGTERM has ended. */
const terminated = 143;

/**
 * Ends the program, and its browsers with it, on SIGTERM: their library takes the signal for itself, and only closes them. npm
 * hands it on to its shell alone, which then is no longer our parent. So `package.json` starts us with `node`: the command
 * `tsx` would stand in between, and live on.
 */
export const endWhenTold = (): void => {
  const end = () => process.exit(terminated);
  process.once('SIGTERM', end);
  const parent = process.ppid;
  if (process.env.npm_lifecycle_event) setInterval(() => process.ppid !== parent && end(), 1000).unref();
};
