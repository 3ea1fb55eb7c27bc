import { extendAlertsAlerts } from '../../alerts/shared/alertListReducer';
import { shapeAlert } from '../../alerts/shared/shapeAlert';
import { type AlertListItem, type AlertResponseOption, RespondType } from '../../alerts/types';
import { dataOf } from '../../core/network/judgeReply';
import type { AppThunk } from '../../core/store/types';
import { textOf } from '../../core/utils/readRecord';
import { localeStrings } from '../../localization/localeStrings';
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
    sentOn: created_on * 1000,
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

/**
 * Brings the check-in requests and reports of a person's filter into the inbox, in place of those that are there.
 * When the service fails, they stay.
 */
export const getCheckingRequests =
  (filterId?: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (!filterId) return;
    const items = dataOf(await RiskIntelligenceApiService.getCheckinRequests(filterId));
    if (items) dispatch(extendAlertsAlerts(RICheckInRequestsToAlerts(items)));
  };
