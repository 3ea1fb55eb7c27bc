/*
 * Joins an alert with one recipient's receipt: the alert gives the content, the receipt what that
 * person has read and answered. The detail extends the inbox row, so a field added to the row
 * shows up in both.
 */
import type { Alert, Receipt } from '../store/types';

const colours = ['#3182bd', '#e6550d', '#31a354', '#756bb1', '#636363', '#6baed6', '#fd8d3c', '#74c476'];

/**
 * 'Ann Marie Lee' gets the initials 'AM' and, as 'A' is 65 and 65 % 8 is 1, the second colour. An
 * empty name gets the first colour.
 */
const describeSender = (name: string) => ({
  initiator: name,
  initiatorInitials: name
    .split(' ')
    .map((word) => word.charAt(0).toUpperCase())
    .join('')
    .slice(0, 2),
  initiatorColor: colours[(name.charCodeAt(0) || 0) % colours.length],
});

/** A row of the inbox. */
export const describeListItem = (alert: Alert, { read, responses }: Receipt) => ({
  id: alert.id,
  title: alert.title,
  message: alert.message,
  sentOn: alert.sentOn,
  ...describeSender(alert.initiator),
  read,
  closed: alert.closed,
  responded: responses.length > 0,
  responses,
  hasVaultelAttachments: alert.vaultelAttachments.length > 0,
});

export const describeDetail = (alert: Alert, receipt: Receipt) => ({
  ...describeListItem(alert, receipt),
  recipientId: receipt.recipientId,
  context: alert.context,
  options: alert.options,
  vaultelAttachments: alert.vaultelAttachments,
  deviceHistId: null,
});
