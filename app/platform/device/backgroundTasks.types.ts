export interface BackgroundFetchOptions {
  minimumFetchIntervalMinutes: number;
}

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
  /** Runs events while the application is closed; set when the bundle loads. */
  registerHeadless(handler: (taskId: string) => Promise<void>): void;
}
