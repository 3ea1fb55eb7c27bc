import { isOld } from '../known/onSecondChance';
import { authorizationManager } from './authorizationManager';
import { connectionManager } from './connectionManager';

/**
 * A request that can be made before anybody wants its reply, as a start does for the screen that it is about to draw.
 * The next call with the same arguments gets that reply, unless the session has changed or more than a minute has passed.
 */
export const canBeEarly = <Args extends unknown[], Reply>(request: (...args: Args) => Promise<Reply>) => {
  let early: { reply: Promise<Reply>; isFor: (args: Args) => boolean } | undefined;
  return {
    /** Does nothing without a network: when the reply is needed, there may be one. */
    begin: (...args: Args): void => {
      if (!connectionManager.isNetworkConnected) return;
      const [askedAt, isSameSession] = [Date.now(), authorizationManager.watchSession()];
      const isFor = (wanted: Args): boolean =>
        isSameSession() && !isOld(askedAt) && wanted.every((value, index) => value === args[index]);
      early = { reply: request(...args), isFor };
    },
    get: (...args: Args): Promise<Reply> => {
      const reply = early?.isFor(args) ? early.reply : undefined;
      early = undefined;
      return reply ?? request(...args);
    },
  };
};
