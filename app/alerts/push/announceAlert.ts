import type { PushPayload } from '../types';
import { bringIntoInbox } from './bringIntoInbox';
import { postAlert } from './postAlert';
import { reportDelivery } from './reportDelivery';

/** Shows an alert at once; the inbox has it soon after. */
export const announceAlert = async (payload: PushPayload): Promise<void> => {
  await postAlert(payload);
  await Promise.all([reportDelivery(payload), bringIntoInbox(payload)]);
};
