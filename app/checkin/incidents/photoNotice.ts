import { attempt } from '../../core/utils/attempt';
import { localeStrings } from '../../localization/localeStrings';
import { localNotifications } from '../../platform/messages/localNotifications';

const id = 'incident-photo';

/** It only lies in the tray, without a sound. */
const channel = { id: 'halvern-photo-channel', importance: 2, vibrate: false, playSound: false } as const;

/** The phone says that a photo is on its way: the person may have put the application away long ago. */
export const photoNotice = {
  show: (message: string): Promise<boolean> =>
    attempt('INCIDENT PHOTO', async () => {
      await localNotifications.createChannel({ ...channel, name: localeStrings.sentrelPhotos });
      await localNotifications.post({ id, channelId: channel.id, message, userInfo: {} });
    }),
  hide: (): Promise<boolean> => attempt('INCIDENT PHOTO', () => localNotifications.removeDelivered([id])),
};
