import { globalBaseUrls } from '../../core/config/HostUrl';
import { RequestHeader } from '../../core/config/HttpStatusCode';
import { RelativePathUrl } from '../../core/config/RelativePathUrl';
import { authorizationManager } from '../../core/network/authorizationManager';
import { client } from '../../core/network/client';
import { joinPath } from '../../core/network/joinPath';
import type { EmergencyNumberEntry } from '../types';

interface Answer<Result> {
  result: Result;
}

const incidentClient = () => client(globalBaseUrls.currentIncidentEnvironment);

export const SOSServiceApi = {
  getEmergencyNumbersApi: () =>
    incidentClient().get<Answer<EmergencyNumberEntry[]>>(RelativePathUrl.emergencyNumbersList),
  getLatestEmergencyNumberVersionApi: () =>
    incidentClient().get<Answer<number | string>>(RelativePathUrl.latestEmergencyNumberVersion),
};

/** The incident service wants the identity of the person beside the access token. */
const timerClient = () => {
  const identity = authorizationManager.jwtToken;
  if (!identity) throw new Error('Nobody has signed in at the console');
  return client(globalBaseUrls.currentIncidentEnvironment, {
    headers: { [RequestHeader.IDENTITY_TOKEN]: identity },
  });
};

export const VizeZiduvApiService = {
  /** Tells the service where the person is now, for the alert that the timer may raise. */
  updateTimer: async (eventTimerId: string, update: Record<string, unknown>): Promise<void> => {
    await timerClient().patch(joinPath(RelativePathUrl.updateTimer, eventTimerId), update);
  },
};
