import { log } from '../utils/log';

/** Runs one step of the start-up; a failure must not keep a person from the first screen. */
export const attempt = async (name: string, step: () => unknown): Promise<void> => {
  try {
    await step();
  } catch (error) {
    log('START-UP', name, 'failed:', error instanceof Error ? error.name : 'unknown');
  }
};
