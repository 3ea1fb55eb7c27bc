import { connectionManager } from './connectionManager';

/**
 * A request that can be made before anybody wants its reply, as a start does for the screen that it is about to draw.
 * The next call with the same arguments gets that reply.
 */
export const canBeEarly = <Args extends unknown[], Reply>(request: (...args: Args) => Promise<Reply>) => {
  let early: { args: Args; reply: Promise<Reply> } | undefined;
  const isFor = (args: Args): boolean => args.every((value, index) => value === early?.args[index]);
  return {
    /** Does nothing without a network: when the reply is needed, there may be one. */
    begin: (...args: Args): void => {
      if (connectionManager.isNetworkConnected) early = { args, reply: request(...args) };
    },
    get: (...args: Args): Promise<Reply> => {
      const reply = early && isFor(args) ? early.reply : undefined;
      early = undefined;
      return reply ?? request(...args);
    },
  };
};
