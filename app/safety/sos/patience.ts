import { withTimeout } from '../../core/utils/withTimeout';

const patienceMs = 5000;

/** Nobody who needs help waits any longer for one answer. The work goes on: what comes later shows in the open dialog. */
export const within = <Result>(work: Promise<Result>): Promise<Result | undefined> =>
  withTimeout(work, patienceMs).catch(() => undefined);

/** Between two looks for what is still missing. */
export const pauseMs = 2000;
