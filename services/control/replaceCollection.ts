import { Refusal } from '../gateway/Refusal';
import { type AlertFacts, completeAlert } from '../store/completeAlert';
import type { Collections, Store } from '../store/createStore';

/** Alerts may be given short: see `AlertFacts`. */
export const replaceCollection = (store: Store, name: keyof Collections, value: unknown): void => {
  const { collections } = store;
  if (!Object.hasOwn(collections, name)) {
    throw new Refusal(400, `The collections are ${Object.keys(collections).join(', ')}`);
  }
  const complete = () => (value as AlertFacts[]).map((facts) => completeAlert(facts, collections.accounts));
  Object.assign(collections, { [name]: name === 'alerts' ? complete() : value });
  store.tellChange();
};
