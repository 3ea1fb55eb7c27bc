import { clock } from '../gateway/clock';
import { makeReceipt } from '../store/completeAlert';
import type { Store } from '../store/createStore';
import type { Account, Receipt } from '../store/types';
import { chance, pick } from '../world/chance';
import { communities, series } from './communityEvents.data';
import { completeCommunityAlert } from './completeCommunityAlert';
import type { CommunityAlert } from './state';

const hour = 3600000;
/** How long an alert stays on the list after its end. */
const linger = 6 * hour;
const corners = 12;

export const receiptOf = (alert: CommunityAlert, { id }: Account): Receipt => {
  const known = alert.receipts.find(({ accountId }) => accountId === id);
  // Two services may give the same id, so this one names its recipients in its own way.
  const receipt = known ?? makeReceipt({ ...alert, id: `community-${alert.id}` }, id, alert.sentOn);
  if (!known) alert.receipts.push(receipt);
  return receipt;
};

type Community = (typeof communities)[number];
type Series = (typeof series)[number];

const degrees = (kilometres: number): number => kilometres / 111;

/** An area that no ruler has drawn, as a ring that ends where it began. */
const drawArea = (id: string, latitude: number, longitude: number, size: number) => {
  const ring = Array.from({ length: corners }, (_, corner) => {
    const angle = (corner / corners) * 2 * Math.PI;
    const reach = degrees(size * (0.7 + 0.6 * chance(`${id} ${corner}`)));
    return {
      latitude: latitude + reach * Math.sin(angle),
      longitude: longitude + (reach * Math.cos(angle)) / Math.cos((latitude * Math.PI) / 180),
    };
  });
  return [{ shapes: [{ coordinates: [...ring, ...ring.slice(0, 1)] }] }];
};

const makeAlert = (community: Community, { texts, ...kind }: Series, turn: number): CommunityAlert => {
  const id = `${kind.kind}-${community.name.toLowerCase().replace(' ', '-')}-${turn}`;
  const [title, message] = pick(texts, id);
  const [latitude, longitude] = [community.latitude, community.longitude].map(
    (middle, axis) => middle + degrees(kind.away) * (2 * chance(`${id} ${axis}`) - 1),
  );
  const sentOn = (turn + chance(community.name + kind.kind)) * kind.every * hour;
  return completeCommunityAlert({
    id,
    title: title.replace('{town}', community.name),
    message,
    alertType: kind.alertType,
    initiatorFullname: `${community.name} ${kind.sender}`,
    sentOn: new Date(sentOn).toISOString(),
    expiration: new Date(sentOn + kind.lasts * hour).toISOString(),
    latitude,
    longitude,
    boundaries: drawArea(id, latitude ?? 0, longitude ?? 0, kind.size),
    areaName: community.name,
    adminDistrict: community.region,
    countryCode: community.country,
  });
};

/** What the communities are told at this moment, and what has just ended. Newest first. */
export const listAlertsAt = (now: number): CommunityAlert[] =>
  communities
    .flatMap((community) =>
      series.flatMap((kind) => {
        const turn = Math.floor(now / (kind.every * hour));
        return [turn, turn - 1, turn - 2].map((each) => makeAlert(community, kind, each));
      }),
    )
    .filter(({ sentOn, expiration }) => Date.parse(sentOn) <= now && Date.parse(expiration) > now - linger)
    .sort((one, other) => Date.parse(other.sentOn) - Date.parse(one.sentOn));

/** Those of the clock; each remembers who has read it. */
const listUsual = ({ communityAlerts }: Store): CommunityAlert[] =>
  listAlertsAt(clock.now()).map((alert) => {
    const known = communityAlerts.get(alert.id) ?? alert;
    communityAlerts.set(alert.id, known);
    return known;
  });

/** What a test has given takes the place of the usual ones. */
export const listCommunityAlerts = (store: Store): CommunityAlert[] => [
  ...store.sentCommunityAlerts,
  ...(store.collections.communityAlerts ?? listUsual(store)),
];

/** What somebody's communities have been told, and what became of it: once for a person with several accounts there. */
export const listCommunityReceipts = (store: Store, { personId }: Pick<Account, 'personId'>) => {
  const accounts = store.collections.accounts.filter((account) => account.personId === personId);
  return listCommunityAlerts(store).flatMap((alert) => {
    const account = accounts.find(({ workspace }) => workspace === alert.workspace);
    return account ? [{ alert, receipt: receiptOf(alert, account) }] : [];
  });
};
