/*
 * Decides whether events come from the store's own collection or are worked out from the clock, in
 * whole seconds.
 */
import { clock } from '../../gateway/clock';
import type { Store } from '../../store/createStore';
import { findPastEvent, listLiveEvents } from './liveEvents';
import type { RiskEvent } from './RiskEvent';

export const secondsNow = (): number => Math.floor(clock.now() / 1000);

/** Those that a test has given, else those of the clock. */
export const listEvents = ({ collections }: Store): RiskEvent[] =>
  collections.riskEvents ?? listLiveEvents(secondsNow());

/**
 * A store with its own events, even an empty list, doesn't fall back to past ones of the clock, so
 * the two sources never mix.
 */
export const findEvent = (store: Store, id: string): RiskEvent | undefined =>
  listEvents(store).find((event) => event.id === id) ??
  (store.collections.riskEvents ? undefined : findPastEvent(id, secondsNow()));
