import { notificationChannel } from '../../alerts/shared/localNotificationSchedule';
import { describeSent, isFailure } from '../../components/dialogs/describeSent';
import { longestAnswerMs } from '../../core/network/HttpClient';
import type { Sent } from '../../core/sent/types';
import type { AppThunk } from '../../core/store/types';
import { attempt } from '../../core/utils/attempt';
import { localeStrings } from '../../localization/localeStrings';
import { applicationState } from '../../platform/device/applicationState';
import { localNotifications } from '../../platform/messages/localNotifications';
import { reminderId } from './endSOSTimer';

const id = 'not-sent';

const isOfTimer = ({ kind }: Sent): boolean => kind === 'startTimer' || kind === 'stopTimer';

/** Longer than a first try takes: they may believe by now that nobody has it. */
const hasArrivedLate = ({ fate, isRead, arrivedAt = 0, sentAt }: Sent): boolean =>
  !isRead && fate === 'taken' && arrivedAt - sentAt > longestAnswerMs;

const show = (news: readonly Sent[]): Promise<void> => {
  const { title, list, isTaken } = describeSent(news);
  // A tap leads to the timer.
  const userInfo = news.every(isOfTimer) ? { type: reminderId } : {};
  return localNotifications.post({
    id,
    channelId: notificationChannel.id,
    title: isTaken ? localeStrings.sentLabel : title,
    message: list,
    userInfo,
  });
};

/** What the notification says now. An application that the system has woken finds it as the last run has left it. */
let shown: string | undefined;

/**
 * Whoever calls for help, or sets an SOS timer, and puts the phone away counts on it: when it hasn't worked, or the phone has
 * given up, they must feel that, and also that it has arrived after all. With the return there is a dialog.
 */
export const notifyNotSent = (): AppThunk => (_dispatch, getState) => {
  const isBehind = applicationState.current() === 'background';
  const isMeant = (sent: Sent): boolean =>
    isBehind && sent.isUrgent === true && (isFailure(sent) || hasArrivedLate(sent));
  const news = getState().sentReducer.mine.filter(isMeant);
  const now = news.map((sent) => [sent.id, sent.fate, !sent.next].join()).join();
  const before = shown;
  shown = now;
  if (now === before || (before === undefined && isBehind)) return;
  void attempt('NOT SENT', () => (news.length > 0 ? show(news) : localNotifications.removeDelivered([id])));
};
