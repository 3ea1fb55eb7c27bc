export interface Lock {
  /** Waits for the turn; returns the operation that ends it. */
  acquire(): Promise<() => void>;
  /** Runs the work in its turn, and ends that whatever becomes of it. */
  run<Result>(work: () => Promise<Result>): Promise<Result>;
}

export const createLock = (): Lock => {
  let last: Promise<void> = Promise.resolve();
  const acquire: Lock['acquire'] = async () => {
    const before = last;
    let release: () => void = () => undefined;
    last = new Promise((resolve) => {
      release = resolve;
    });
    await before;
    return release;
  };
  return {
    acquire,
    run: async (work) => {
      const release = await acquire();
      try {
        return await work();
      } finally {
        release();
      }
    },
  };
};
