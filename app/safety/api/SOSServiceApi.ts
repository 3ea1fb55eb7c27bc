import { globalBaseUrls } from '../../core/config/HostUrl';
import { RequestHeader } from '../../core/config/HttpStatusCode';
import { RelativePathUrl } from '../../core/config/RelativePathUrl';
import { authorizationManager } from '../../core/network/authorizationManager';
import { client, mobileServiceClientNoLogout } from '../../core/network/client';
import type { HttpClient } from '../../core/network/HttpClient';
import { longestAnswerMs } from '../../core/network/HttpClient';
import { inTurn } from '../../core/network/inTurn';
import { joinPath } from '../../core/network/joinPath';
import type { Reply } from '../../core/network/judgeReply';
import {
  list,
  nothing,
  number,
  numeric,
  phoneNumber,
  type Read,
  record,
  text,
} from '../../core/utils/readers';
import { isRecord } from '../../core/utils/readRecord';
import type { EventTimer, SOSLocationRequest } from '../types';
import { readEmergencyNumbers } from './readEmergencyNumbers';

/** This service wraps what it says. A reply without a body says that there is nothing; one without the field says nothing. */
const field =
  <Data>(name: string, read: Read<Data>): Read<Data> =>
  (body) => {
    if (body === undefined || body === null) return read(undefined);
    return isRecord(body) && name in body ? read(body[name]) : undefined;
  };

/** Null: the organisation has none. */
const readOwnNumber: Read<{ number: string | null }> = (body) => {
  if (body === null || body === '') return { number: null };
  const own = phoneNumber(body);
  return own ? { number: own } : undefined;
};

const incidentClient = () => client(globalBaseUrls.currentIncidentEnvironment);

export const SOSServiceApi = {
  getEmergencyNumbersApi: () =>
    incidentClient().get(RelativePathUrl.emergencyNumbersList, field('result', readEmergencyNumbers)),
  getLatestEmergencyNumberVersionApi: () =>
    incidentClient().get(
      RelativePathUrl.latestEmergencyNumberVersion,
      field<number | string>('result', (version) => number(version) ?? text(version)),
    ),
  /** The organisation's own number. An open call for help asks for it again and again. */
  getCustomEmergencyNumberApi: inTurn(() =>
    incidentClient().get(RelativePathUrl.customEmergencyNumber, field('result', readOwnNumber)),
  ),
  sendSOSLocationApi: (position: SOSLocationRequest) =>
    client(globalBaseUrls.currentIncidentEnvironment, { timeoutMs: longestAnswerMs }).post(
      RelativePathUrl.sendSOSLocation,
      nothing,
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

const readTimer = record<EventTimer>(
  { eventTimerId: text, timeStampEnd: text },
  { timeStampStart: text, timeZoneStr: text, eventTimerType: numeric },
);

/** Some services say no more than that the timer runs. */
const readStarted: Read<{ timer?: EventTimer }> = (body) => ({
  timer: field('result', field('eventTimer', readTimer))(body),
});

/** The timers want the person's identity beside the access token. Without one the service would refuse. */
const askAboutTimers = async <Data>(
  ask: (client: HttpClient) => Promise<Reply<Data>>,
): Promise<Reply<Data>> => {
  const identity = authorizationManager.jwtToken;
  if (!identity) return { fate: 'refused', isFinal: false, reason: 'signedOut', status: 401 };
  const headers = { [RequestHeader.IDENTITY_TOKEN]: identity };
  const options = { headers, timeoutMs: longestAnswerMs };
  return ask(mobileServiceClientNoLogout(globalBaseUrls.currentIncidentEnvironment, options));
};

export const VizeZiduvApiService = {
  /** Names the alert that a timer raises at its end. */
  getNotificationUUID: () =>
    client(undefined, { timeoutMs: longestAnswerMs }).get(
      RelativePathUrl.getIncidentAlertId,
      record<{ notificationUUID: string }>({ notificationUUID: text }),
    ),
  getActiveSOSTimer: () =>
    askAboutTimers((service) =>
      service.get(RelativePathUrl.getActiveTimers, field('result', field('eventTimers', list(readTimer))), {
        eventTimerType: 1,
      }),
    ),
  startTimer: (start: EventTimerStartRequest) =>
    askAboutTimers((service) => service.post(RelativePathUrl.startTimer, readStarted, start)),
  stopTimer: (eventTimerId: string) =>
    askAboutTimers((service) =>
      service.post(RelativePathUrl.stopTimer, nothing, { EventTimerId: eventTimerId }),
    ),
  /** Tells the service where the person is now, for the alert that the timer may raise. */
  updateTimer: (eventTimerId: string, update: Record<string, unknown>) =>
    askAboutTimers((service) =>
      service.patch(joinPath(RelativePathUrl.updateTimer, eventTimerId), nothing, update),
    ),
};
