import { listCommunityReceipts } from '../analytics/listCommunityAlerts';
import type { NewAlert } from '../console/sendAlert';
import { raiseEndedTimers } from '../incident/sosTimers';
import type { SosMessage } from '../incident/state';
import { listAddresses } from '../qarn/describeProfile';
import { listNotifications } from '../riskintelligence/listNotifications';
import { riskUserIdOf } from '../riskintelligence/rivoTokens';
import type { Store } from '../store/createStore';
import type { Account } from '../store/types';
import { findAddressAt } from '../world/addresses';

interface Alarm extends Omit<SosMessage, 'accountId'> {
  /** As the helpers read it. */
  address: string;
}

/** What the services have of an account, to compare it with what its person was told. */
export interface AccountRecord {
  /** By the title of the alert: the first answer. */
  answers: Record<string, string | undefined>;
  /** Nobody has read it, or answered the question. */
  waiting: { source: NewAlert['source']; title: string; since: number }[];
  reports: { title: string; photos: number }[];
  isCheckedIn: boolean;
  alarms: Alarm[];
  hasTimer: boolean;
  isPanicking: boolean;
}

/** What both services have that send alerts with answers to choose from. */
const listReceived = (store: Store, account: Account) => [
  ...store.collections.alerts.flatMap((alert) => {
    const receipt = alert.receipts.find(({ accountId }) => accountId === account.id);
    return receipt ? [{ source: 'organisation' as const, alert, receipt }] : [];
  }),
  ...listCommunityReceipts(store, account).map((received) => ({ source: 'community' as const, ...received })),
];

const listAnswers = (store: Store, account: Account): AccountRecord['answers'] =>
  Object.fromEntries(
    listReceived(store, account).map(({ alert: { title, options }, receipt }) => {
      const answer = options.find(({ optionHistoryId }) => optionHistoryId === receipt.responses[0]?.id);
      return [title, answer?.text];
    }),
  );

const listWaiting = (store: Store, account: Account): AccountRecord['waiting'] => {
  const answeredOn = store.riskSettings.get(riskUserIdOf(account))?.answeredOn ?? 0;
  return [
    ...listReceived(store, account)
      .filter(({ receipt }) => !receipt.read && !receipt.hidden)
      .map(({ source, alert }) => ({ source, title: alert.title, since: Date.parse(alert.sentOn) })),
    ...listNotifications(store, account)
      .filter(({ request_checkin, created_on }) => request_checkin === 1 && created_on > answeredOn)
      .map(({ title, created_on }) => ({
        source: 'riskIntelligence' as const,
        title,
        since: created_on * 1000,
      })),
  ];
};

const listAlarms = (store: Store, account: Account): Promise<Alarm[]> =>
  Promise.all(
    store.sosMessages
      .filter(({ accountId }) => accountId === account.id)
      .map(async ({ accountId: _own, ...alarm }) => {
        const place = await findAddressAt(store, [alarm.longitude, alarm.latitude]);
        return { ...alarm, address: place?.formattedAddress ?? '' };
      }),
  );

const describe = async (store: Store, account: Account): Promise<AccountRecord> => ({
  answers: listAnswers(store, account),
  waiting: listWaiting(store, account),
  reports: store.collections.incidents
    .filter(({ accountId }) => accountId === account.id)
    .map(({ id, title }) => {
      const photos = store.incidentPhotos.filter(({ incidentId }) => incidentId === id);
      return { title, photos: photos.length };
    }),
  isCheckedIn: listAddresses(account).some(({ isCheckInAddress }) => isCheckInAddress),
  alarms: await listAlarms(store, account),
  hasTimer: store.timers.some(({ accountId }) => accountId === account.id),
  isPanicking: store.riskSettings.get(riskUserIdOf(account))?.panicked === 1,
});

export const describeAccounts = async (store: Store): Promise<Record<string, AccountRecord>> => {
  raiseEndedTimers(store);
  const { accounts } = store.collections;
  const records = await Promise.all(
    accounts.map(async (account) => [account.id, await describe(store, account)] as const),
  );
  return Object.fromEntries(records);
};
