import { authorizationManager } from './authorizationManager';

type Work<Args extends unknown[], Result> = (...args: Args) => Promise<Result>;

const createQueue = <Args extends unknown[], Result>(work: Work<Args, Result>): Work<Args, Result> => {
  let last: Promise<unknown> = Promise.resolve();
  let next: Promise<Result> | undefined;
  return (...args) => {
    const start = (): Promise<Result> => {
      next = undefined;
      return work(...args);
    };
    if (!next) {
      next = last.then(start, start);
      last = next;
    }
    return next;
  };
};

/**
 * Lets a load run once at a time. All calls during a run share the next one: what they want may have come
 * too late for the current one. The load of a person who has signed out holds nobody up.
 *
 * A phone has five ways to a service at a time. What is asked again and again takes one of them, and when the service
 * hangs, a call for help still finds another.
 */
export const inTurn = <Args extends unknown[], Result>(work: Work<Args, Result>): Work<Args, Result> => {
  let session: number | undefined;
  let queue = createQueue(work);
  return (...args) => {
    if (session !== authorizationManager.sessionNumber) queue = createQueue(work);
    session = authorizationManager.sessionNumber;
    return queue(...args);
  };
};
