import { logFault } from './log';

/** Runs one step of several. A failure is logged, and the next step runs all the same. Returns whether it worked. */
export const attempt = async (tag: string, step: () => unknown): Promise<boolean> => {
  try {
    await step();
    return true;
  } catch (error) {
    logFault(`${tag} failed`, error);
    return false;
  }
};

/** Runs every step in order, also after one that fails. */
export const attemptEach = async (tag: string, steps: readonly (() => unknown)[]): Promise<void> => {
  for (const step of steps) await attempt(tag, step);
};
