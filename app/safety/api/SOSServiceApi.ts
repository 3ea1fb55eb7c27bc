import { globalBaseUrls } from '../../core/config/globalBaseUrls';
import { RelativePathUrl } from '../../core/config/RelativePathUrl';
import { client } from '../../core/network/client';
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
