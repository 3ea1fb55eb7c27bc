import type { Coordinates } from './position.types';

/** What the phone shows in its tray for as long as it goes on. */
export interface AwakeNotice {
  title: string;
  body: string;
  /** Between two looks at where the phone is: each one costs battery. */
  intervalMs: number;
}

export interface StayAwake {
  /**
   * Also below another application, and with the screen off, the phone now follows its position, keeps the network, and lets
   * timers run. Only an application in front can begin that, and only with the permission for the location: else it rejects.
   */
  start(notice: AwakeNotice, onPositions: (positions: Coordinates[]) => void): Promise<void>;
  /** Also ends what an earlier run has begun. */
  stop(): Promise<void>;
}
