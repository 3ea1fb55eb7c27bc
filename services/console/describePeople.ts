import { listPhotos } from '../incident/listPhotos';
import { listAddresses, nameOf } from '../qarn/describeProfile';
import { riskUserIdOf } from '../riskintelligence/rivoTokens';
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

const minuteMs = 60_000;

/** Until the person is safe. A phone that finds itself late sends its place as another SOS: the newest one counts. */
const listOpenSOS = ({ sosMessages }: Store) =>
  sosMessages.filter(({ accountId, automatic, isOver }, at) => {
    const newer = sosMessages.slice(at + 1);
    return !isOver && (automatic || !newer.some((sos) => sos.accountId === accountId && !sos.automatic));
  });

/** Panics that last, which risk intelligence has. One beside an SOS is the same call. */
const listPanics = (store: Store) =>
  store.collections.accounts.flatMap((account) => {
    const userId = riskUserIdOf(account);
    const { panicked = 0, answeredOn = 0 } = store.riskSettings.get(userId) ?? {};
    const { latitude, longitude } = store.locations.get(userId) ?? {};
    const since = answeredOn * 1000;
    const isTold = listOpenSOS(store).some(
      ({ accountId, sentOn }) => accountId === account.id && Math.abs(Date.parse(sentOn) - since) < minuteMs,
    );
    if (!panicked || isTold) return [];
    const sentOn = new Date(since).toISOString();
    return [{ accountId: account.id, sentOn, latitude, longitude, automatic: false }];
  });

/** Calls for help, newest first. */
export const describeSosMessages = (store: Store, workspace: string) =>
  fromMembers(store, workspace, [...listOpenSOS(store), ...listPanics(store)]).sort((one, other) =>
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
