/*
 * Puts an account and its person together into the profile that phones show, and derives display
 * names from it. Ended check-ins are left out while reading, not removed from the account; an
 * address without an end stays.
 */
import { clock } from '../gateway/clock';
import { sessionSeconds } from '../gateway/sessions';
import type { Store } from '../store/createStore';
import type { Account, Address } from '../store/types';

/** A check-in whose end has come is gone. */
export const listAddresses = ({ addresses }: Account): Address[] =>
  addresses.filter(({ expiration }) => !expiration || Date.parse(expiration) > clock.now());

/** The person's profile in one organisation, as phones keep it. */
export const describeProfile = (store: Store, account: Account) => {
  // An account whose person isn't found still gets a profile, with empty names and initials.
  const person = store.collections.people.find(({ id }) => id === account.personId);
  const { firstName = '', lastName = '' } = person ?? {};
  return {
    id: account.id,
    firstName,
    lastName,
    organization: account.organization,
    environment: '',
    position: null,
    locale: 'en_US',
    initials: `${firstName.charAt(0)}${lastName.charAt(0)}`.toUpperCase(),
    addresses: listAddresses(account),
    features: account.features,
    sessionTimeout: sessionSeconds,
  };
};

/**
 * Goes through the profile so that names come from one spot. Only a missing account gives
 * 'Unknown'; a missing person gives a single space.
 */
export const nameOf = (store: Store, accountId: string): string => {
  const account = store.collections.accounts.find(({ id }) => id === accountId);
  if (!account) return 'Unknown';
  const { firstName, lastName } = describeProfile(store, account);
  return `${firstName} ${lastName}`;
};
