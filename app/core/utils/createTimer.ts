/** The longest delay that the platform's timers keep; a longer one would fire at once. */
const longestMs = 2 ** 31 - 1;

/** How long to wait after so many failed tries of something that has to arrive in the end. */
export const pauseAfter = (tries: number): number => Math.min(tries * 6000, 300_000);

/** One alarm: setting it again takes the former one back. */
export const createTimer = () => {
  let handle: ReturnType<typeof setTimeout> | undefined;
  const wait = (until: number, onTime: () => void): void => {
    const left = until - Date.now();
    handle = left > longestMs ? setTimeout(() => wait(until, onTime), longestMs) : setTimeout(onTime, left);
  };
  const cancel = (): void => clearTimeout(handle);
  return {
    start: (delayMs: number, onTime: () => void): void => {
      cancel();
      wait(Date.now() + delayMs, onTime);
    },
    cancel,
  };
};
