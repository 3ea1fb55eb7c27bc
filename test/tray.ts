import { type Channel, phone, type PhoneNotification } from './phone';

const toRequest = ({ id, title, message, userInfo, isPushed }: PhoneNotification) => ({
  identifier: id,
  content: { title, body: message, data: userInfo },
  trigger: isPushed ? { type: 'push' } : null,
});
export const toNotification = (notification: PhoneNotification) => ({
  date: 0,
  request: toRequest(notification),
});
export const toTap = (notification: PhoneNotification) => ({ notification: toNotification(notification) });

export const without = (list: PhoneNotification[], id: string) => list.filter((each) => each.id !== id);

/** As the library counts: the system's own "high" is 4. */
export const importances = { NONE: 2, HIGH: 6 };

export const channelOf = (id: string): Channel =>
  phone.channelsOff.includes(id)
    ? { importance: importances.NONE }
    : (phone.handlers.channels.get(id) ?? { importance: importances.HIGH, enableVibrate: true });

/**
 * With the application in front the phone asks it what may be shown. What plays no sound then is silent: it neither drops down
 * over the screen nor vibrates, whatever its channel says. With the application behind, what has no words isn't shown.
 */
export const show = async (notification: PhoneNotification): Promise<void> => {
  const { importance, enableVibrate } = channelOf(notification.channelId);
  const handler = phone.appState === 'active' && phone.handlers.inFront;
  const wish = handler && (await handler.handleNotification(toNotification(notification)));
  const isWanted = wish
    ? wish.shouldShowBanner || wish.shouldShowList
    : phone.appState === 'active' || Boolean(notification.title || notification.message);
  if (!isWanted || phone.permissions.notifications !== 'granted' || importance === importances.NONE) return;
  const isSilent = wish && !wish.shouldPlaySound;
  const isFelt = !isSilent && importance >= importances.HIGH && enableVibrate === true;
  phone.notifications = [{ ...notification, isFelt }, ...without(phone.notifications, notification.id)];
};
