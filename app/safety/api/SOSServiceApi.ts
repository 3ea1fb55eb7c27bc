import { globalBaseUrls } from '../../core/config/HostUrl';
import { RequestHeader } from '../../core/config/HttpStatusCode';
import { RelativePathUrl } from '../../core/config/RelativePathUrl';
import { authorizationManager } from '../../core/network/authorizationManager';
import { client, mobileServiceClientNoLogout } from '../../core/network/client';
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

export const VizeZiduvApiService = {
  /**
   * Tells the service where the person is now, for the alert that the timer may raise. It wants their identity beside
   * the access token: without one there is no timer.
   */
  updateTimer: async (eventTimerId: string, update: Record<string, unknown>): Promise<void> => {
    const identity = authorizationManager.jwtToken;
    if (!identity) return;
    const headers = { [RequestHeader.IDENTITY_TOKEN]: identity };
    const service = mobileServiceClientNoLogout(globalBaseUrls.currentIncidentEnvironment, { headers });
    await service.patch(joinPath(RelativePathUrl.updateTimer, eventTimerId), update);
  },
};
