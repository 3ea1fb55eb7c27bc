import { localNotifications } from '../../platform/localNotifications';

/** The next person on the phone finds no notification of the last one. */
export const clearTray = async (): Promise<void> => {
  const delivered = await localNotifications.delivered();
  await localNotifications.removeDelivered(delivered.map(({ handle }) => handle));
};
