import { shapeAlert } from '../../alerts/shared/shapeAlert';
import {
  type AlertListItem,
  type AlertResponseOption,
  type KnownAlert,
  RespondType,
} from '../../alerts/types';
import { dataOf, judgeReply, type Reply } from '../../core/network/judgeReply';
import { currentStore } from '../../core/store/currentStore';
import { textOf } from '../../core/utils/readRecord';
import { localeStrings } from '../../localization/localeStrings';
import { askStatus } from '../../safety/panic/askStatus';
import type { RIFeedItem } from '../types';
import { RiskIntelligenceApiService } from './RiskIntelligenceApiService';

const automated = 'AUTOMATED';

const toOption = (text: string, at: number): AlertResponseOption => ({
  optionHistoryId: at + 1,
  index: at + 1,
  text,
  data: null,
  followup: null,
  optionType: RespondType.Response,
});

const initialsOf = (name: unknown): string =>
  textOf(name)
    .split(' ')
    .map((word) => word.charAt(0).toUpperCase())
    .join('');

const describe = (item: RIFeedItem): Partial<AlertListItem> => {
  if (item.type === 'report')
    return { message: item.object.title, initiator: automated, initiatorInitials: automated, options: [] };
  const { description, created_by_name, request_checkin } = item.object;
  const isCheckInRequest = request_checkin === 1;
  return {
    message: description,
    initiator: created_by_name,
    initiatorInitials: initialsOf(created_by_name),
    isCheckInRequest,
    options: isCheckInRequest ? [localeStrings.iAmSafeText, localeStrings.notSafeText].map(toOption) : [],
  };
};

const toAlert = (item: RIFeedItem): AlertListItem => {
  const { id, title, created_on } = item.object;
  return shapeAlert({
    id,
    title,
    sentOn: created_on && created_on * 1000,
    read: true,
    isPushService: false,
    isRIFeed: true,
    isAutomatedAlert: item.type === 'report',
    ...describe(item),
  });
};

/** The notifications and reports of the feed as alerts of the inbox. */
export const RICheckInRequestsToAlerts = (items: readonly RIFeedItem[]): AlertListItem[] =>
  items.map(toAlert);

/** Whether the service still waits for word from the person. As long as nobody knows, it does. */
const isAsking = async (): Promise<boolean> =>
  dataOf(await currentStore.dispatch(askStatus()))?.checkin_requested ?? true;

/** A question that nobody has answered is an unread alert. With the answer comes whether a panic goes on. */
const markAnswered = async (alerts: AlertListItem[]): Promise<AlertListItem[]> => {
  const { isPanic } = currentStore.getState().panicAlertsRIReducer;
  if (!isPanic && !alerts.some(({ isCheckInRequest }) => isCheckInRequest)) return alerts;
  const responded = !(await isAsking());
  return alerts.map((alert) => (alert.isCheckInRequest ? { ...alert, responded, read: responded } : alert));
};

/** What the security desk has written to the people of a filter, and its reports. */
export const listCheckInRequests = async (filterId: string): Promise<Reply<AlertListItem[]>> => {
  const reply = await RiskIntelligenceApiService.getCheckinRequests(filterId);
  if (reply.fate !== 'taken') return reply;
  return { ...reply, data: await markAnswered(RICheckInRequestsToAlerts(reply.data)) };
};

const findReport = async (known: KnownAlert): Promise<Reply<AlertListItem>> => {
  const reply = await RiskIntelligenceApiService.getRIReportDetails(String(known.id));
  if (reply.fate !== 'taken') return reply;
  const { title, description = title } = reply.data;
  return { ...reply, data: { ...toAlert({ type: 'report', object: reply.data }), message: description } };
};

/**
 * The whole of an alert. Its push message doesn't say whether it asks a question or announces a report: the list knows the
 * one, and the service's reports the other.
 */
export const findRiskAlert = async (known: KnownAlert, filterId?: string): Promise<Reply<AlertListItem>> => {
  if (known.isAutomatedAlert) return findReport(known);
  // This one comes from the list already, with all that there is.
  if (known.isAutomatedAlert === false) return judgeReply({ status: 200 }, () => known as AlertListItem);
  const listed = filterId ? await listCheckInRequests(filterId) : undefined;
  if (listed?.fate === 'taken') {
    const alert = listed.data.find(({ id }) => id === String(known.id));
    if (alert) return { ...listed, data: alert };
  }
  const report = await findReport(known);
  // An alert that neither of them has may be a question all the same.
  return report.fate === 'taken' || listed?.fate === 'taken' ? report : { fate: 'unknown' };
};
