import { type CommunityAlertFacts, completeCommunityAlert } from '../analytics/completeCommunityAlert';
import { makeAccount } from '../data/people';
import { Refusal } from '../gateway/Refusal';
import { completeRiskEvent, type RiskEventFacts } from '../riskintelligence/events/RiskEvent';
import { type AlertFacts, completeAlert } from '../store/completeAlert';
import type { Collections, Store } from '../store/createStore';
import type { Account } from '../store/types';

/** Records of these collections may be given short. */
const complete = (name: keyof Collections, value: unknown, { accounts }: Collections): unknown => {
  if (name === 'alerts') return (value as AlertFacts[]).map((facts) => completeAlert(facts, accounts));
  if (name === 'communityAlerts') return (value as CommunityAlertFacts[] | null)?.map(completeCommunityAlert);
  if (name === 'riskEvents') return (value as RiskEventFacts[] | null)?.map(completeRiskEvent);
  return name === 'accounts' ? (value as Account[]).map(makeAccount) : value;
};

export const replaceCollection = (store: Store, name: keyof Collections, value: unknown): void => {
  const { collections } = store;
  if (!Object.hasOwn(collections, name)) {
    throw new Refusal(400, `The collections are ${Object.keys(collections).join(', ')}`);
  }
  Object.assign(collections, { [name]: complete(name, value, collections) });
  store.tellChange();
};
