import { applicationState } from '../../platform/device/applicationState';
import { followers } from '../lifecycle/followers';
import { Time } from './dayjs';
import { createObservable, useObservable } from './observable';

/** Counts the looks at the phone's clock: words that were written before the last one may be out of date. */
export const clockLooks = createObservable(0);

const day = 24 * Time.hour;
/** More spans of days than the engine remembers, and none that a screen shows. */
const forgottenSpans = 64;

/**
 * A phone's script engine goes on with the clock of the zone it has started in, for all days that it was asked about. Asked
 * about many others it forgets them, and looks at the phone's zone again.
 */
export const followZone = (): void => {
  for (let span = 1; span <= forgottenSpans; span += 1)
    new Date(Date.now() + (366 + 40 * span) * day).getHours();
  clockLooks.set(clockLooks.get() + 1);
};

/**
 * Draws a component anew when the person returns, maybe on another day or in another zone, and when a day begins. Every screen
 * does so; a part of one that is drawn for its own properties alone calls this where it writes a time.
 */
export const useClock = (): number => useObservable(clockLooks);

/** Keeps all times on the screen right. */
export const followClock = (): void => {
  let shownDay = new Date().getDate();
  const look = (): void => {
    followZone();
    shownDay = new Date().getDate();
  };
  followers.add(applicationState.subscribe((state) => void (state === 'active' && look())));
  followers.repeat(() => void (new Date().getDate() !== shownDay && look()), Time.minute);
};
