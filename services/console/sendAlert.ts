import { completeCommunityAlert } from '../analytics/completeCommunityAlert';
import { receiptOf } from '../analytics/listCommunityAlerts';
import { clock } from '../gateway/clock';
import { Refusal } from '../gateway/Refusal';
import type { PushChannel } from '../push/createPushChannel';
import { completeAlert } from '../store/completeAlert';
import type { Store } from '../store/createStore';
import type { Account, Alert } from '../store/types';
import { toOptions } from './toOptions';

export interface NewAlert {
  title: string;
  message: string;
  /** The texts of the answers to choose from; none for an alert that asks nothing. */
  options?: string[];
  /** Which service brings it: the organisation's own when left out. Risk intelligence asks "Are you safe?". */
  source?: 'organisation' | 'community' | 'riskIntelligence';
}

interface Sender {
  name: string;
  workspace: string;
}

interface Content extends Sender {
  title: string;
  message: string;
  options: string[];
}

const dayMs = 86400000;

const toPayload = ({ id, title, message, sentOn }: Alert) => ({
  notificationId: id,
  isGeofence: false,
  shapes: '',
  title,
  message,
  expiration: new Date(Date.parse(sentOn) + dayMs).toISOString(),
  alertType: 'Alert',
  isPushService: false,
  deviceHistId: null,
  scriptUUID: null,
});

/** One higher than the highest, behind the service's own letter. */
const makeId = (letter: string, known: { id: string }[]): string => {
  const numbers = known.map(({ id }) => Number(id.replace(/\D/g, '')) || 0);
  return `${letter}${numbers.reduce((highest, number) => Math.max(highest, number), 0) + 1}`;
};

const membersOf = ({ collections }: Store, workspace: string): Account[] =>
  collections.accounts.filter((account) => account.workspace === workspace);

const sendToInbox = (store: Store, push: PushChannel, { name, options, ...content }: Content): string => {
  const { accounts, alerts } = store.collections;
  const id = makeId('A', alerts);
  const alert = completeAlert({ ...content, id, initiator: name, options: toOptions(id, options) }, accounts);
  alerts.push(alert);
  push.sendToAccounts(membersOf(store, content.workspace), { pushPayload: toPayload(alert) });
  return id;
};

const sendToCommunity = (store: Store, push: PushChannel, { name, options, ...content }: Content): string => {
  const id = makeId('C', store.sentCommunityAlerts);
  const alert = completeCommunityAlert({
    ...content,
    id,
    initiator: name,
    initiatorFullname: name,
    alertType: 'Emergency',
    options: toOptions(id, options),
  });
  store.sentCommunityAlerts.unshift(alert);
  const members = membersOf(store, content.workspace);
  members.forEach((account) => receiptOf(alert, account));
  push.sendToAccounts(members, {
    alert: {
      AlertDetailId: id,
      AlertType: 'ArdenixEmergency',
      ExpiresAt: alert.expiration,
      DeviceId: id,
      AlertId: id,
      Title: content.title,
      Message: content.message,
    },
  });
  return id;
};

/** It knows the people who have signed in with their identity. */
const askWhetherSafe = (store: Store, push: PushChannel, { name, workspace, title, message }: Content) => {
  const id = makeId('Q', store.collections.riskNotifications);
  store.collections.riskNotifications.push({
    id,
    workspace,
    title,
    description: message,
    created_by_name: name,
    created_on: Math.floor(clock.now() / 1000),
    request_checkin: 1,
  });
  const known = membersOf(store, workspace).filter((account) => store.rivoTokens.has(account.id));
  push.sendToAccounts(known, {
    alert: {
      AlertType: 'RiskIntelligenceAlert',
      AdditionalProperties: { RI_Notification_Oid: id },
      ExpiresAt: new Date(clock.now() + dayMs).toISOString(),
      Title: title,
      Message: message,
    },
  });
  return id;
};

const ways = { organisation: sendToInbox, community: sendToCommunity, riskIntelligence: askWhetherSafe };

/** To everybody of the sender's workspace: into the inbox, and to the phones that are signed in. */
export const sendAlert = (
  store: Store,
  push: PushChannel,
  sender: Sender,
  { source = 'organisation', ...wanted }: NewAlert,
): string => {
  if (!Object.hasOwn(ways, source)) throw new Refusal(400, `The sources are ${Object.keys(ways).join(', ')}`);
  const [title, message] = [wanted.title.trim(), wanted.message.trim()];
  const options = (wanted.options ?? []).map((text) => text.trim()).filter(Boolean);
  if (!title || !message) throw new Refusal(400, 'An alert needs a title and a message');
  const id = ways[source](store, push, { ...sender, title, message, options });
  store.tellChange();
  return id;
};
