export interface Lock {
  /** Waits for the turn; returns the operation that ends it. */
  acquire(): Promise<() => void>;
}

export const createLock = (): Lock => {
  let last: Promise<void> = Promise.resolve();
  return {
    acquire: async () => {
      const before = last;
      let release: () => void = () => undefined;
      last = new Promise((resolve) => {
        release = resolve;
      });
      await before;
      return release;
    },
  };
};
