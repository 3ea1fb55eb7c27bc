import type { Store } from '../store/createStore';
import { nameOf } from './nameOf';

/** Calls for help of the workspace's people, newest first. */
export const describeSosMessages = (store: Store, workspace: string) => {
  const members = store.collections.accounts.filter((account) => account.workspace === workspace);
  return store.sosMessages
    .filter(({ accountId }) => members.some(({ id }) => id === accountId))
    .map(({ accountId, ...message }) => ({ name: nameOf(store, accountId), ...message }))
    .sort((one, other) => other.sentOn.localeCompare(one.sentOn));
};
