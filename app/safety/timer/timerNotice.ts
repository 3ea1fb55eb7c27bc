import { notificationChannel } from '../../alerts/shared/localNotificationSchedule';
import type { Outcome } from '../../core/sent/types';
import { attempt } from '../../core/utils/attempt';
import { localeStrings } from '../../localization/localeStrings';
import { applicationState } from '../../platform/device/applicationState';
import { localNotifications } from '../../platform/messages/localNotifications';
import { reminderId } from '../shared/endSOSTimer';

const id = 'timer-not-sent';

/**
 * Whoever presses a button of the timer and puts the phone away counts on it: when it hasn't worked, they must feel that. A
 * tap leads to the timer, and with the return there is a dialog.
 */
export const timerNotice = {
  show: (what: string, { fate }: Outcome): Promise<boolean> =>
    attempt('SOS TIMER', async () => {
      if (fate === 'taken' || applicationState.current() !== 'background') return;
      const title = fate === 'refused' ? localeStrings.notSentText : localeStrings.notConfirmedText;
      const userInfo = { type: reminderId };
      await localNotifications.post({
        id,
        channelId: notificationChannel.id,
        title,
        message: what,
        userInfo,
      });
    }),
  hide: (): Promise<boolean> => attempt('SOS TIMER', () => localNotifications.removeDelivered([id])),
};
