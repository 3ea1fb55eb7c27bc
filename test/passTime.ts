const timers = ['setTimeout', 'setInterval', 'setImmediate'] as const;
const others = ['clearTimeout', 'clearInterval', 'clearImmediate', 'nextTick', 'queueMicrotask'] as const;

/** Moves the clock alone: timers go on as before. */
export const passTime = (milliseconds: number): void =>
  void jest.useFakeTimers({
    doNotFake: [...timers, ...others, 'performance'],
    now: Date.now() + milliseconds,
  });
