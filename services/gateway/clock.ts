/** How far the services are ahead of this machine. */
let aheadMs = 0;

/** The time by which the services work. A test can let a night pass. */
export const clock = {
  now: (): number => Date.now() + aheadMs,
  isAhead: (): boolean => aheadMs !== 0,
  advance: (ms: number): void => {
    aheadMs += ms;
  },
  reset: (): void => {
    aheadMs = 0;
  },
};
