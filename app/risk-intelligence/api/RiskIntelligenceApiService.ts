import { globalBaseUrls } from '../../core/config/HostUrl';
import { TokenType } from '../../core/config/HttpStatusCode';
import { RelativePathUrl } from '../../core/config/RelativePathUrl';
import { errorResponseV1, errorResponseV2, handleResponse } from '../../core/network/handleResponse';
import { HttpClient } from '../../core/network/HttpClient';
import type { ResultClient } from '../../core/network/HttpClient.types';
import { joinPath } from '../../core/network/joinPath';
import { longestRequestMs } from '../../core/network/longestRequestMs';
import type {
  RIAccount,
  RIAccountConfiguration,
  RIEmergencyContact,
  RIFeedItem,
  RILocationReport,
  RIRealtimeEvent,
  RIReport,
  RIUserSettings,
} from '../types';

/** The part of the risk-intelligence service that knows the person by the sign-in. A failure gives nothing. */
const beaconV3Client = (baseUrl?: string): ResultClient =>
  new HttpClient(baseUrl || `${globalBaseUrls.currentRiskIntelligenceApiEnvironment}/beacon/3`, {
    tokenType: TokenType.JWT_TOKEN,
    timeoutMs: longestRequestMs,
    params: { responseInterceptors: [handleResponse, errorResponseV1] },
  });

/** The part of the risk-intelligence service that knows the person by the account's token. A failure gives no data. */
export const beaconV1Client = (baseUrl?: string): ResultClient =>
  new HttpClient(baseUrl || `${globalBaseUrls.currentRiskIntelligenceApiEnvironment}/beacon/1`, {
    tokenType: TokenType.RIVO_TOKEN,
    timeoutMs: longestRequestMs,
    params: { responseInterceptors: [handleResponse, errorResponseV2] },
  });

const myself = RelativePathUrl.RIUsers + RelativePathUrl.RIMyself;

/** No request rejects: read `data` only after testing it. */
export const RiskIntelligenceApiService = {
  getAccount: () => beaconV3Client().get<RIAccount>(RelativePathUrl.RIAuthenticated),

  getEventDetails: (eventId: string) =>
    beaconV3Client().get<RIRealtimeEvent>(joinPath(RelativePathUrl.RIGetEventDetails, eventId)),

  getRIReportDetails: (reportId: string) =>
    beaconV1Client().get<RIReport>(joinPath(RelativePathUrl.GetReportDetail, reportId)),

  getCheckinRequests: (filterId: string) =>
    beaconV1Client().get<RIFeedItem[]>(RelativePathUrl.RIFeed, { alerts: 1, layers: filterId, expand: 0 }),

  getAccountConfiguration: (accountId: string) =>
    beaconV1Client().get<RIAccountConfiguration>(
      joinPath('/accounts', accountId) + RelativePathUrl.RIGetAccountConfiguration,
    ),

  getUserSettings: () => beaconV1Client().get<RIUserSettings>(myself),

  changeGhostingLocation: (ghosting: 0 | 1) => beaconV1Client().put(myself, { ghosting }),

  sendLocation: (userId: string, report: RILocationReport) =>
    beaconV1Client().post(joinPath(RelativePathUrl.RILocations, userId), report, {
      headers: { charset: 'utf-8' },
    }),

  getContacts: () => beaconV1Client().get<RIEmergencyContact[]>(RelativePathUrl.RIContacts),

  /** The one request that stands beside the service's versions. */
  getRegistrationData: (userId: string) =>
    beaconV1Client(globalBaseUrls.currentRiskIntelligenceApiEnvironment).get<{ content_key?: string }>(
      joinPath(RelativePathUrl.RIEntities, userId) + RelativePathUrl.RIRegistrations,
    ),
};
