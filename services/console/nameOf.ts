import { describeProfile } from '../qarn/describeProfile';
import type { Store } from '../store/createStore';

export const nameOf = (store: Store, accountId: string): string => {
  const account = store.collections.accounts.find(({ id }) => id === accountId);
  if (!account) return 'Unknown';
  const { firstName, lastName } = describeProfile(store, account);
  return `${firstName} ${lastName}`;
};
