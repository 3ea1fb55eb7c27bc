import { listPhotos } from '../incident/listPhotos';
import { listAddresses, nameOf } from '../qarn/describeProfile';
import type { Store } from '../store/createStore';

interface OfSomebody {
  accountId: string;
}

/** What the workspace's people have sent, with their names. */
const fromMembers = <Sent extends OfSomebody>(store: Store, workspace: string, all: readonly Sent[]) => {
  const members = store.collections.accounts.filter((account) => account.workspace === workspace);
  return all
    .filter(({ accountId }) => members.some(({ id }) => id === accountId))
    .map(({ accountId, ...sent }) => ({ name: nameOf(store, accountId), ...sent }));
};

/** Calls for help, newest first. */
export const describeSosMessages = (store: Store, workspace: string) =>
  fromMembers(store, workspace, store.sosMessages).sort((one, other) =>
    other.sentOn.localeCompare(one.sentOn),
  );

/** Incidents that people have reported, newest first, with the ids of their photos. */
export const describeIncidents = (store: Store, workspace: string) =>
  fromMembers(store, workspace, store.collections.incidents)
    .sort((one, other) => other.createdTime.localeCompare(one.createdTime))
    .map((incident) => ({ ...incident, photos: listPhotos(store, incident.id) }));

/** Where people have checked in. */
export const describeStays = (store: Store, workspace: string) =>
  store.collections.accounts
    .filter((account) => account.workspace === workspace)
    .flatMap((account) =>
      listAddresses(account)
        .filter(({ isCheckInAddress }) => isCheckInAddress)
        .map(({ address1, city, state, zipcode, country, expiration }) => ({
          name: nameOf(store, account.id),
          address: [address1, city, state, zipcode, country].filter(Boolean).join(', '),
          until: expiration,
        })),
    );
