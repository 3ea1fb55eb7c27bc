import { log } from '../core/utils/log';

const longTimerMs = 60_000;
let platformTimer = globalThis.setTimeout;

/** A one-shot timer that tells of long delays: they keep the phone's script thread awake. */
export const timerWrapper: typeof setTimeout = Object.assign(
  (callback: (...values: unknown[]) => void, delay = 0, ...values: unknown[]) => {
    if (delay > longTimerMs) log(`timeout with fn ${callback.name} | ${delay} ms`);
    return platformTimer(callback, delay, ...values);
  },
  platformTimer,
);

export const installTimerWrapper = (): void => {
  if (globalThis.setTimeout !== timerWrapper) platformTimer = globalThis.setTimeout;
  globalThis.setTimeout = timerWrapper;
};
