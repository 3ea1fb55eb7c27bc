import { getSenderColor } from '../shared/getSenderColor';
import { getSenderInitials } from '../shared/getSenderInitials';
import type { AlertDetailRecord, ReceivedAlert } from '../types';

/** The service wants some delivery in the read report. */
const unknownDelivery = '00000000-0000-0000-0000-000000000000';

/** A received alert as the detail screen shows it. */
export const mapReceivedAlertToDetail = (alert: ReceivedAlert): AlertDetailRecord => ({
  id: alert.id,
  recipientId: alert.recipientId,
  title: alert.title,
  message: alert.message,
  sentOn: alert.sentOn,
  options: alert.options,
  read: alert.read,
  initiator: alert.initiatorFullname,
  initiatorInitials: getSenderInitials(alert.initiatorFullname),
  initiatorColor: getSenderColor(alert.initiatorFullname),
  deviceHistId: alert.deviceHistId || unknownDelivery,
  isPushService: true,
});
