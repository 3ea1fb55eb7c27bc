interface Timer {
  run(): void;
  everyMs?: number;
  waiting?: NodeJS.Timeout;
  /** Its time came while timers stood still. */
  isDue?: boolean;
}

type Callback = (...values: unknown[]) => void;

/**
 * The application's timers. Android lets them stand still while another application is in front; what is due then
 * waits for the return. Promises, requests and messages go on.
 */
export const createTimers = (mayRun: () => boolean, onError: (error: unknown) => void) => {
  const timers = new Map<number, Timer>();
  let count = 0;

  const arm = (id: number, timer: Timer, ms: number): void => {
    timer.waiting = setTimeout(() => fire(id, timer), ms);
  };
  const fire = (id: number, timer: Timer): void => {
    timer.isDue = !mayRun();
    if (timer.isDue) return;
    if (timer.everyMs === undefined) timers.delete(id);
    else arm(id, timer, timer.everyMs);
    try {
      timer.run();
    } catch (error) {
      onError(error);
    }
  };
  const start =
    (repeats: boolean) =>
    (callback: Callback, ms = 0, ...values: unknown[]): number => {
      const id = (count += 1);
      const wait = Math.max(Number(ms) || 0, 1);
      const timer: Timer = { run: () => callback(...values), everyMs: repeats ? wait : undefined };
      timers.set(id, timer);
      arm(id, timer, wait);
      return id;
    };
  const stop = (id: number): void => {
    clearTimeout(timers.get(id)?.waiting);
    timers.delete(id);
  };

  return {
    once: start(false),
    again: start(true),
    stop,
    /** Lets those run that had to wait. */
    catchUp: (): void => timers.forEach((timer, id) => timer.isDue && fire(id, timer)),
    stopAll: (): void => [...timers.keys()].forEach(stop),
  };
};

export type Timers = ReturnType<typeof createTimers>;
