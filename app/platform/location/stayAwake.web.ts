/*
 * Reports positions from `position.watch`, each report inside a task that lasts another 8000 ms.
 * `end` holds the running watch: `start` replaces it, `stop` ends it, and a stop without a start
 * does nothing.
 */
import { duringTask } from '../browser/applicationTimers';
import { currentState } from '../browser/appStateSwitch';
import { permissions } from '../device/permissions.web';
import { position } from './position.web';
import type { StayAwake } from './stayAwake.types';

const awakeMs = 8000;

let end: (() => void) | undefined;

/** The simulated phone shows no notification for it. */
export const stayAwake: StayAwake = {
  start: async (_notice, onPositions) => {
    if (currentState() === 'background') throw new Error('The application is not in front');
    if ((await permissions.check('fineLocation')) !== 'granted') throw new Error('No location permission');
    // Comes after both checks, so a rejected start leaves the earlier watch running.
    end?.();
    end = position.watch({ intervalMs: 0 }, (positions) => {
      void duringTask(async () => {
        onPositions(positions);
        await new Promise((resolve) => setTimeout(resolve, awakeMs));
      });
    });
  },
  stop: async () => {
    end?.();
    end = undefined;
  },
};
