/*
 * Keeps one application state from two sources, a chosen one and the page's visibility, and
 * signals only real changes.
 */
import type { ApplicationStateName } from '../device/applicationState.types';
import { createSignal } from './createSignal';

export const stateChanged = createSignal<ApplicationStateName>();

let chosen: ApplicationStateName | undefined;
let isWatching = false;

const visible = (): ApplicationStateName => (document.visibilityState === 'hidden' ? 'background' : 'active');

export const currentState = (): ApplicationStateName => chosen ?? visible();

/** Overrules what the browser says until the page is hidden or shown again. */
export const chooseState = (state: ApplicationStateName): void => {
  // The state is stored before listeners are told, because they may read `currentState`
  // themselves.
  const before = currentState();
  chosen = state;
  if (before !== state) stateChanged.tell(state);
};

export const watchVisibility = (): void => {
  if (isWatching) return;
  isWatching = true;
  document.addEventListener('visibilitychange', () => {
    // With "background" chosen, hiding the page drops the choice but tells nobody: the state is
    // the same before and after.
    const before = currentState();
    chosen = undefined;
    if (before !== currentState()) stateChanged.tell(currentState());
  });
};
