import { currentState, stateChanged, watchVisibility } from './appStateSwitch';
import { makePhoneTimers } from './phoneTimers';

/** The phone's own clock: what it does by itself goes on while the application's timers stand still. */
export const phoneClock = {
  setTimeout: setTimeout.bind(globalThis),
  setInterval: setInterval.bind(globalThis),
  clearTimeout: clearTimeout.bind(globalThis),
};

const { functions, setBehind, during } = makePhoneTimers(phoneClock);

/** What the phone has woken the application for. */
export const duringTask = during;

/** From now on the page's timers are those of an application. */
export const installTimers = (): void => {
  Object.assign(window, functions);
  const follow = () => setBehind(currentState() === 'background');
  stateChanged.listen(follow);
  watchVisibility();
  follow();
};
