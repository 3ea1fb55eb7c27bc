import { join, sep } from 'node:path';

import { makePhoneTimers } from '../app/platform/browser/phoneTimers';

const application = join(__dirname, '..', 'app') + sep;

/** The test, its libraries and the back end live in the same process, but not on the phone. */
const isFromApplication = (): boolean => {
  const { prepareStackTrace } = Error;
  const trace: { stack?: NodeJS.CallSite[] } = {};
  Error.prepareStackTrace = (_error, sites) => sites;
  Error.captureStackTrace(trace);
  const files = trace.stack?.slice(0, 5).map((site) => site.getFileName() ?? '') ?? [];
  Error.prepareStackTrace = prepareStackTrace;
  const caller = files.find((file) => !/(test.timers|phoneTimers|timerWrapper)\.ts$/.test(file)) ?? '';
  return caller.startsWith(application) && !caller.includes('.test.ts');
};

const { setTimeout: start, setInterval: repeat, clearTimeout } = globalThis;

/** The timers of the application on the tests' phone. What it does later must not keep the run alive. */
export const phoneTimers = makePhoneTimers(
  {
    setTimeout: (work, milliseconds) => start(work, milliseconds).unref(),
    setInterval: (work, milliseconds) => repeat(work, milliseconds).unref(),
    clearTimeout,
  },
  isFromApplication,
);
