import { Refusal } from '../gateway/Refusal';
import type { PushChannel } from '../push/createPushChannel';
import { describeProfile } from '../qarn/describeProfile';
import { completeAlert } from '../store/completeAlert';
import type { Store } from '../store/createStore';
import type { Account, Alert, AnswerOption } from '../store/types';

export interface NewAlert {
  title: string;
  message: string;
  /** The texts of the answers to choose from; none for an alert that asks nothing. */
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

const toOptions = (id: string, texts: string[]): AnswerOption[] =>
  texts.map((text, at) => ({
    optionHistoryId: `${id}-${at + 1}`,
    text,
    index: at + 1,
    optionType: 0,
    data: null,
    followup: null,
  }));

const makeId = (alerts: Alert[]): string => {
  const numbers = alerts.map(({ id }) => Number(id.replace(/\D/g, '')) || 0);
  return `A${numbers.reduce((highest, number) => Math.max(highest, number), 0) + 1}`;
};

/** To everybody of the sender's workspace: into the inbox, and to the phones that are signed in. */
export const sendAlert = (store: Store, push: PushChannel, sender: Account, wanted: NewAlert): string => {
  const [title, message] = [wanted.title.trim(), wanted.message.trim()];
  const texts = wanted.options.map((text) => text.trim()).filter(Boolean);
  if (!title || !message) throw new Refusal(400, 'An alert needs a title and a message');
  const { firstName, lastName } = describeProfile(store, sender);
  const { accounts, alerts } = store.collections;
  const id = makeId(alerts);
  const facts = { id, title, message, initiator: `${firstName} ${lastName}`, workspace: sender.workspace };
  const alert = completeAlert({ ...facts, options: toOptions(id, texts) }, accounts);
  alerts.push(alert);
  push.sendToAccounts(
    alert.receipts.map(({ accountId }) => accountId),
    { pushPayload: toPayload(alert) },
  );
  store.tellChange();
  return id;
};
