import { notificationChannel } from '../../alerts/shared/localNotificationSchedule';
import { describeSent, isFailure } from '../../components/dialogs/describeSent';
import type { Sent } from '../../core/sent/types';
import type { AppThunk } from '../../core/store/types';
import { attempt } from '../../core/utils/attempt';
import { applicationState } from '../../platform/device/applicationState';
import { localNotifications } from '../../platform/messages/localNotifications';
import { reminderId } from './endSOSTimer';

const id = 'not-sent';

const isOfTimer = ({ kind }: Sent): boolean => kind === 'startTimer' || kind === 'stopTimer';

const show = (failures: readonly Sent[]): Promise<void> => {
  const { title, list } = describeSent(failures);
  // A tap leads to the timer.
  const userInfo = failures.every(isOfTimer) ? { type: reminderId } : {};
  return localNotifications.post({ id, channelId: notificationChannel.id, title, message: list, userInfo });
};

/** What the notification says now. */
let shown = '';

/**
 * Whoever calls for help, or sets an SOS timer, and puts the phone away counts on it: when it hasn't worked, or the phone has
 * given up, they must feel that. With the return there is a dialog.
 */
export const notifyNotSent = (): AppThunk => (_dispatch, getState) => {
  const isBehind = applicationState.current() === 'background';
  const isMeant = (sent: Sent): boolean => isBehind && sent.isUrgent === true && isFailure(sent);
  const failures = getState().sentReducer.mine.filter(isMeant);
  const now = failures.map((sent) => [sent.id, sent.fate, !sent.next].join()).join();
  if (now === shown) return;
  shown = now;
  void attempt('NOT SENT', () =>
    failures.length > 0 ? show(failures) : localNotifications.removeDelivered([id]),
  );
};
