import { log } from '../../core/utils/log';

/** Runs every step in order, also after one that fails. */
export const attemptEach = async (tag: string, steps: readonly (() => unknown)[]): Promise<void> => {
  for (const step of steps) {
    try {
      await step();
    } catch (error) {
      log(tag, 'a step failed:', error instanceof Error ? error.name : 'unknown');
    }
  }
};
