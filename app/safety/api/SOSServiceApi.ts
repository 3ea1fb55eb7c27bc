import { globalBaseUrls } from '../../core/config/HostUrl';
import { RequestHeader } from '../../core/config/HttpStatusCode';
import { RelativePathUrl } from '../../core/config/RelativePathUrl';
import { authorizationManager } from '../../core/network/authorizationManager';
import { client, mobileServiceClientNoLogout } from '../../core/network/client';
import { longestAnswerMs } from '../../core/network/HttpClient';
import type { ApiResult } from '../../core/network/HttpClient.types';
import { joinPath } from '../../core/network/joinPath';
import type { EmergencyNumberEntry, EventTimer, SOSLocationRequest } from '../types';

interface Answer<Result> {
  result: Result;
}

const incidentClient = () => client(globalBaseUrls.currentIncidentEnvironment);

export const SOSServiceApi = {
  getEmergencyNumbersApi: () =>
    incidentClient().get<Answer<EmergencyNumberEntry[]>>(RelativePathUrl.emergencyNumbersList),
  getLatestEmergencyNumberVersionApi: () =>
    incidentClient().get<Answer<number | string>>(RelativePathUrl.latestEmergencyNumberVersion),
  /** The organisation's own number; null when it has none. */
  getCustomEmergencyNumberApi: () =>
    incidentClient().get<Answer<string | null>>(RelativePathUrl.customEmergencyNumber),
  sendSOSLocationApi: (position: SOSLocationRequest) =>
    client(globalBaseUrls.currentIncidentEnvironment, { timeoutMs: longestAnswerMs }).post(
      RelativePathUrl.sendSOSLocation,
      position,
    ),
};

interface EventTimerStartRequest {
  SavedIncidentAlertId: string;
  TimeStampStart: string;
  TimeStampEnd: string;
  Latitude: number;
  Longitude: number;
  TimeZone: string;
  EventTimerType: number;
}

/** The timers want the person's identity beside the access token: without one there is no timer. */
const timerClient = () => {
  const identity = authorizationManager.jwtToken;
  if (!identity) return undefined;
  const headers = { [RequestHeader.IDENTITY_TOKEN]: identity };
  return mobileServiceClientNoLogout(globalBaseUrls.currentIncidentEnvironment, {
    headers,
    timeoutMs: longestAnswerMs,
  });
};

type Reply<Data> = Promise<ApiResult<Data> | undefined>;

export const VizeZiduvApiService = {
  /** Names the alert that a timer raises at its end. */
  getNotificationUUID: () =>
    client(undefined, { timeoutMs: longestAnswerMs }).get<{ notificationUUID?: string }>(
      RelativePathUrl.getIncidentAlertId,
    ),
  getActiveSOSTimer: async (): Reply<Answer<{ eventTimers: EventTimer[] }>> =>
    timerClient()?.get(RelativePathUrl.getActiveTimers, { eventTimerType: 1 }),
  startTimer: async (start: EventTimerStartRequest): Reply<Answer<{ eventTimer: EventTimer }>> =>
    timerClient()?.post(RelativePathUrl.startTimer, start),
  stopTimer: async (eventTimerId: string): Reply<unknown> =>
    timerClient()?.post(RelativePathUrl.stopTimer, { EventTimerId: eventTimerId }),
  /** Tells the service where the person is now, for the alert that the timer may raise. */
  updateTimer: async (eventTimerId: string, update: Record<string, unknown>): Reply<unknown> =>
    timerClient()?.patch(joinPath(RelativePathUrl.updateTimer, eventTimerId), update),
};
