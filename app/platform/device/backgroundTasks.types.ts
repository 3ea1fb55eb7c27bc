export interface BackgroundFetchOptions {
  minimumFetchIntervalMinutes: number;
}

/** It is repeated until it is stopped, as long as the application lives. A run in a new one has to schedule it again. */
export interface PeriodicTask {
  taskId: string;
  delayMs: number;
}

/** Every event ends in `finish`, also after a failure. Tasks outlive the application and a reboot. */
export interface BackgroundTasks {
  configure(
    options: BackgroundFetchOptions,
    onEvent: (taskId: string) => Promise<void>,
    onTimeout: (taskId: string) => void,
  ): Promise<void>;
  schedule(task: PeriodicTask): Promise<void>;
  stop(taskId: string): Promise<void>;
  finish(taskId: string): void;
  /**
   * Whether something waits for a network. Then the system runs `networkTaskId` from time to time while there is one, with
   * the application in the background or closed, and leaves it minutes for its work.
   */
  wakeWithNetwork(isWanted: boolean): Promise<void>;
  /** Runs events while the application is closed, and the network task in any case; set when the bundle loads. */
  registerHeadless(handler: (taskId: string) => Promise<void>): void;
}
