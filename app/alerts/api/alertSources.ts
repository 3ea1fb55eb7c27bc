import type { LoadName } from '../../core/known/types';
import { authorizationManager } from '../../core/network/authorizationManager';
import { canBeEarly } from '../../core/network/canBeEarly';
import { judgeReply, type Reply } from '../../core/network/judgeReply';
import { featureManager } from '../../core/store/featureManager';
import type { RootState } from '../../core/store/types';
import { nothing } from '../../core/utils/readers';
import { findRiskAlert, listCheckInRequests } from '../../risk-intelligence/shared/checkInRequests';
import { senRIResponse } from '../../safety/panic/senRIResponse';
import {
  type AlertAnswer,
  type AlertDetailRecord,
  type AlertId,
  type AlertListItem,
  type AlertSourceName,
  type KnownAlert,
  type PushPayload,
  sourceOf,
} from '../types';
import { ArdenixNotificationApiService } from './ArdenixNotificationApiService';
import { NotificationApiService } from './NotificationApiService';

/** What a service does for its alerts. */
interface AlertSource {
  /** The name under which `core/known` has its list. */
  listName: LoadName;
  /** Whether it has a list for the person at all. */
  hasList: (state: RootState) => boolean;
  list: (state: RootState) => Promise<Reply<AlertListItem[]>>;
  /** The whole alert. */
  load: (known: KnownAlert, state: RootState) => Promise<Reply<AlertDetailRecord>>;
  tellDelivered: (payload: PushPayload) => Promise<unknown>;
  tellRead: (alert: KnownAlert) => Promise<Reply>;
  /** Takes an answer that the person has confirmed. */
  answer?: (answer: AlertAnswer) => Promise<Reply>;
  /** Takes an answer as soon as it is picked: nobody who needs help has to confirm it. */
  answerAtOnce?: typeof senRIResponse;
  /** Without it an alert can't be deleted. */
  remove?: (ids: AlertId[]) => Promise<Reply>;
}

/** People who signed in with a code have no identity for the clearing: their alerts are hidden. */
const remove = (notificationIds: AlertId[]): Promise<Reply> =>
  authorizationManager.jwtToken
    ? NotificationApiService.removeAlerts({ notificationIds })
    : NotificationApiService.hideNotification(notificationIds);

const tellPushDelivered = ({ notificationId, deviceHistId, scriptUUID }: PushPayload): Promise<Reply> =>
  NotificationApiService.markDelieveredV2(notificationId, deviceHistId, scriptUUID);

/** The organisation's list. A start asks for it before the home screen is there. */
export const inboxRequest = canBeEarly(() => NotificationApiService.getAllAlerts());

/** The one place that knows which service does what. `sourceOf` tells whose alert it is. */
export const alertSources: Record<AlertSourceName, AlertSource> = {
  organisation: {
    listName: 'organisationAlerts',
    hasList: () => true,
    list: () => inboxRequest.get(),
    load: ({ id }) => NotificationApiService.getAlertDetail(id),
    tellDelivered: ({ notificationId = '' }) => NotificationApiService.markDelievered([notificationId]),
    // A community wants to know on which phone it was read.
    tellRead: ({ id, deviceHistId }) =>
      featureManager.IsArdenixApp
        ? ArdenixNotificationApiService.ardenixReadNotification(id, deviceHistId)
        : NotificationApiService.readNotification(id),
    answer: (answer) => NotificationApiService.sendNotificationRespond(answer),
    remove,
  },
  community: {
    listName: 'communityAlerts',
    hasList: () => authorizationManager.jwtToken !== undefined,
    list: () => ArdenixNotificationApiService.ardenixGetAllAlerts(),
    load: ({ id }) => ArdenixNotificationApiService.ardenixGetAlertDetail(id),
    tellDelivered: tellPushDelivered,
    tellRead: ({ id, deviceHistId }) =>
      ArdenixNotificationApiService.ardenixReadNotification(id, deviceHistId),
    answer: (answer) => NotificationApiService.sendNotificationRespond(answer),
  },
  riskIntelligence: {
    listName: 'checkInRequests',
    hasList: ({ profileRIReducer }) =>
      profileRIReducer.defaultFilter !== null && authorizationManager.hasRiskAccess,
    list: ({ profileRIReducer }) => listCheckInRequests(profileRIReducer.defaultFilter?.id ?? ''),
    load: (known, { profileRIReducer }) => findRiskAlert(known, profileRIReducer.defaultFilter?.id),
    tellDelivered: tellPushDelivered,
    // Risk intelligence only wants to hear of answers.
    tellRead: () => Promise.resolve(judgeReply({ status: 204 }, nothing)),
    answerAtOnce: senRIResponse,
  },
};

export const canDelete = (alert: AlertListItem): boolean =>
  alertSources[sourceOf(alert)].remove !== undefined;
