type Work = (...values: never[]) => void;
/** A timer's id: a number in a browser, more in Node. */
type Timer = ReturnType<typeof setTimeout>;
type Begin = (work: () => void, milliseconds?: number) => Timer;

interface Clock {
  setTimeout: Begin;
  setInterval: Begin;
  clearTimeout: (timer?: Timer) => void;
}

/**
 * An application's timers as Android has them: they stand still while another application is in front, unless the phone
 * has woken this one for a task. Then, and on the return, runs what is due. Promises, requests and messages go on all the
 * while. `isOwn` tells whose timer is about to begin.
 */
export const makePhoneTimers = (clock: Clock, isOwn = (): boolean => true) => {
  /** What fell due while they stood still, in this order. */
  const due = new Map<Timer | undefined, () => void>();
  let isBehind = false;
  let tasks = 0;
  const runDue = (): void => {
    for (const [timer, run] of [...due]) if (due.delete(timer)) run();
  };
  const follow =
    (begin: Begin) =>
    (work: Work, milliseconds?: number, ...values: never[]): Timer => {
      const isHeld = isOwn();
      const run = () => work(...values);
      const timer: Timer = begin(
        () => (isHeld && isBehind && tasks === 0 ? void due.set(timer, run) : run()),
        milliseconds,
      );
      return timer;
    };
  const cancel = (timer?: Timer): void => {
    due.delete(timer);
    clock.clearTimeout(timer);
  };
  return {
    /** In the place of the global functions of these names. */
    functions: {
      setTimeout: follow(clock.setTimeout),
      setInterval: follow(clock.setInterval),
      clearTimeout: cancel,
      clearInterval: cancel,
    },
    setBehind: (isNow: boolean): void => {
      isBehind = isNow;
      if (!isBehind) runDue();
    },
    /** During a task all timers run, and not only its own. */
    during: async <Result>(task: () => Promise<Result>): Promise<Result> => {
      tasks += 1;
      runDue();
      return task().finally(() => (tasks -= 1));
    },
  };
};
