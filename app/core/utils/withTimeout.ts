import { applicationState } from '../../platform/device/applicationState';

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

/** Below another application, such as the dialer, no timer runs, and none would end a wait. */
const untilCovered = (): { covered: Promise<undefined>; forget: () => void } => {
  const { current, subscribe } = applicationState;
  if (current() === 'background') return { covered: Promise.resolve(undefined), forget: () => undefined };
  let forget = (): void => undefined;
  const covered = new Promise<undefined>((resolve) => {
    forget = subscribe((state) => state === 'background' && resolve(undefined));
  });
  return { covered, forget };
};

/**
 * Nobody who needs help waits any longer for one answer, and nobody at all below another application. The work goes on:
 * what comes later shows when it is there.
 */
export const within = async <Result>(
  work: Promise<Result>,
  milliseconds = patienceMs,
): Promise<Result | undefined> => {
  const { covered, forget } = untilCovered();
  const patience = withTimeout(work, milliseconds).catch(() => undefined);
  return Promise.race([patience, covered]).finally(forget);
};
