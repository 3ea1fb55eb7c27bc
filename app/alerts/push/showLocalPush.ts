import type { PushPayload } from '../types';
import { postAlert } from './postAlert';
import { reportDelivery } from './reportDelivery';

/** Posts the notification of an alert, then reports the delivery. */
export const showLocalPush = async (payload: PushPayload): Promise<void> => {
  await postAlert(payload);
  await reportDelivery(payload);
};
