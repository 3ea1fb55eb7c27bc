import { clock } from '../gateway/clock';
import { Refusal } from '../gateway/Refusal';
import type { Store } from '../store/createStore';
import type { Account, Alert, AnswerOption, Receipt } from '../store/types';
import { describeAnswer } from './describeSentAlerts';

const listReceived = (store: Store, { id }: Account): [Alert, Receipt][] =>
  store.collections.alerts.flatMap((alert) => {
    const receipt = alert.receipts.find(({ accountId }) => accountId === id);
    return receipt ? [[alert, receipt]] : [];
  });

/** The console takes plain answers; a call or a further question wants the phone. */
const isPlain = ({ optionType, followup }: AnswerOption): boolean => optionType === 0 && !followup;

/** What the console's own people get, newest first. */
export const describeReceivedAlerts = (store: Store, account: Account) =>
  listReceived(store, account)
    .filter(([, { hidden }]) => !hidden)
    .sort(([one], [other]) => other.sentOn.localeCompare(one.sentOn))
    .map(([alert, receipt]) => ({
      id: alert.id,
      title: alert.title,
      message: alert.message,
      sentOn: alert.sentOn,
      initiator: alert.initiator,
      files: alert.vaultelAttachments.map(({ fileId }) => fileId),
      answer: receipt.respondedOn ? describeAnswer(alert, receipt) : null,
      options: alert.closed
        ? []
        : alert.options.filter(isPlain).map(({ optionHistoryId: id, text }) => ({ id, text })),
    }));

export const answerOnConsole = (store: Store, account: Account, alertId: string, optionId: string): void => {
  const [alert, receipt] = listReceived(store, account).find(([{ id }]) => id === alertId) ?? [];
  const option = alert?.options.find((one) => one.optionHistoryId === optionId && isPlain(one));
  if (!alert || !receipt || !option || alert.closed) throw new Refusal(400, 'This answer is not possible');
  const responses = [{ id: option.optionHistoryId, data: option.data }];
  Object.assign(receipt, { responses, read: true, respondedOn: new Date(clock.now()).toISOString() });
  store.tellChange();
};
