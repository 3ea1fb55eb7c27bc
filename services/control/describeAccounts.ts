import { raiseEndedTimers } from '../incident/sosTimers';
import type { SosMessage } from '../incident/state';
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
  reports: { title: string; photos: number }[];
  isCheckedIn: boolean;
  alarms: Alarm[];
  hasTimer: boolean;
  isPanicking: boolean;
}

const listAnswers = ({ collections }: Store, account: Account): AccountRecord['answers'] =>
  Object.fromEntries(
    collections.alerts.flatMap(({ title, options, receipts }) => {
      const receipt = receipts.find(({ accountId }) => accountId === account.id);
      const answer = options.find(({ optionHistoryId }) => optionHistoryId === receipt?.responses[0]?.id);
      return receipt ? [[title, answer?.text]] : [];
    }),
  );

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
  reports: store.collections.incidents
    .filter(({ accountId }) => accountId === account.id)
    .map(({ id, title }) => {
      const photos = store.incidentPhotos.filter(({ incidentId }) => incidentId === id);
      return { title, photos: photos.length };
    }),
  isCheckedIn: account.addresses.some(({ isCheckInAddress }) => isCheckInAddress),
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
