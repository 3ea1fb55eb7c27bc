import { getSenderColor } from '../shared/getSenderColor';
import { getSenderInitials } from '../shared/getSenderInitials';
import type { AlertListItem, ReceivedAlert } from '../types';

/** A received alert as a row of the inbox. What the service itself says wins. */
export const mapReceivedAlertToListItem = (alert: ReceivedAlert): AlertListItem => ({
  initiatorInitials: getSenderInitials(alert.initiatorFullname),
  initiatorColor: getSenderColor(alert.initiatorFullname),
  isPushService: true,
  ...alert,
});
