import { globalBaseUrls } from '../../core/config/globalBaseUrls';
import { RelativePathUrl } from '../../core/config/RelativePathUrl';
import { joinPath } from '../../core/network/joinPath';
import type { RIFeedItem, RIReport } from '../feed/RIFeedItem';
import { beaconV3Client } from '../shared/beaconV3Client';
import type {
  RIAccount,
  RIAccountConfiguration,
  RIEmergencyContact,
  RILocationReport,
  RIRealtimeEvent,
  RIUserSettings,
} from '../types';
import { beaconV1Client } from './beaconV1Client';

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
