/** Fails when the work isn't done in time. The work itself goes on. */
export const withTimeout = async <Result>(work: Promise<Result>, milliseconds: number): Promise<Result> => {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const expiry = new Promise<never>((_resolve, reject) => {
    timer = setTimeout(() => reject(new Error('It takes too long')), milliseconds);
  });
  try {
    return await Promise.race([work, expiry]);
  } finally {
    clearTimeout(timer);
  }
};

export const sleep = (milliseconds: number): Promise<void> =>
  new Promise((resolve) => {
    setTimeout(resolve, milliseconds);
  });

const patienceMs = 5000;

/** Nobody who needs help waits any longer for one answer. The work goes on: what comes later shows when it is there. */
export const within = <Result>(work: Promise<Result>): Promise<Result | undefined> =>
  withTimeout(work, patienceMs).catch(() => undefined);
