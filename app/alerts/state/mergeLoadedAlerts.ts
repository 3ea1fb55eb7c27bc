import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import type { ApiResult } from '../../core/network/ApiResult';
import { sortNewestFirst } from '../shared/alertListReducer';
import type { AlertListItem } from '../types';

/** What the two alert services answered; without a reply nothing. */
export interface InboxReplies {
  main?: ApiResult<AlertListItem[]>;
  community?: ApiResult<AlertListItem[]>;
}

const readAlerts = (reply: ApiResult<AlertListItem[]> | undefined): AlertListItem[] | undefined =>
  reply?.status === HttpStatusCode.SUCCESS ? (reply.data ?? []) : undefined;

/** What the service itself says about an alert wins. */
const mapMainServiceAlert = (alert: AlertListItem): AlertListItem => ({
  isNorvaneAlert: true,
  isPushService: false,
  deviceHistId: null,
  ...alert,
});

/** The inbox, newest first. Of a service that failed it keeps the alerts that are `present`. */
export const mergeLoadedAlerts = (
  present: readonly AlertListItem[],
  { main, community }: InboxReplies,
): AlertListItem[] =>
  sortNewestFirst([
    ...(readAlerts(main)?.map(mapMainServiceAlert) ?? present.filter((alert) => alert.isNorvaneAlert)),
    ...(readAlerts(community) ?? present.filter((alert) => alert.isPushService && !alert.isNorvaneAlert)),
  ]);
