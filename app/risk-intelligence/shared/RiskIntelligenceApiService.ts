import { globalBaseUrls } from '../../core/config/HostUrl';
import { RelativePathUrl } from '../../core/config/RelativePathUrl';
import { mobileServiceClientNoLogout } from '../../core/network/client';
import type { HttpClientOptions } from '../../core/network/HttpClient.types';
import { joinPath } from '../../core/network/joinPath';
import { featureManager } from '../../core/store/featureManager';
import type { LngLat } from '../../core/utils/geodesy';
import { list, record, text } from '../../core/utils/readers';
import {
  readInboxItem,
  readRealtimeEvent,
  readRecentAlert,
  readReport,
  readReportItem,
} from '../api/eventReaders';
import { readCityReport, readCountryReport, readCovidReport } from '../api/reportReaders';
import type {
  RIAccount,
  RIAccountConfiguration,
  RIEmergencyContact,
  RILocationReport,
  RIUserSettings,
} from '../types';

const host = (): string => globalBaseUrls.currentRiskIntelligenceApiEnvironment;

/** The part of the risk-intelligence service that knows the person by the sign-in. */
const beaconV3Client = () => mobileServiceClientNoLogout(`${host()}/beacon/3`, { tokenType: 'jwtToken' });

/** The part of the risk-intelligence service that knows the person by the account's token. */
export const beaconV1Client = (baseUrl = `${host()}/beacon/1`, options?: HttpClientOptions) =>
  mobileServiceClientNoLogout(baseUrl, { tokenType: 'rivoToken', ...options });

/** The reports on countries and cities. Travellers are known there by their sign-in, others by the account's token. */
const riskReportsClient = () =>
  mobileServiceClientNoLogout(`${host()}/risk-reports/v1`, {
    tokenType: featureManager.IsVynApp ? 'jwtToken' : 'rivoToken',
  });

const myself = RelativePathUrl.RIUsers + RelativePathUrl.RIMyself;

export const RiskIntelligenceApiService = {
  getAccount: () => beaconV3Client().get<RIAccount>(RelativePathUrl.RIAuthenticated),

  getEventDetails: (eventId: string) =>
    beaconV3Client().get(joinPath(RelativePathUrl.RIGetEventDetails, eventId), readRealtimeEvent),

  getRIReportDetails: (reportId: string) =>
    beaconV1Client().get(joinPath(RelativePathUrl.GetReportDetail, reportId), readReport),

  getCheckinRequests: (filterId: string) =>
    beaconV1Client().get(RelativePathUrl.RIFeed, list(readInboxItem), {
      alerts: 1,
      layers: filterId,
      expand: 0,
    }),

  getLayers: () => beaconV1Client().get(RelativePathUrl.RILayers, list(record<{ id: string }>({ id: text }))),

  /** What happens in these layers, joined by commas, within so many kilometres of the person. */
  getProximityFeed: (layers: string, radius: number) =>
    beaconV1Client().get(RelativePathUrl.RIFeed, list(readReportItem), { layers, expand: 1, radius }),

  getRecentEvents: (previousDays: number, country: string) =>
    beaconV3Client().get(RelativePathUrl.RIGetRecentEvents, list(readRecentAlert), {
      country,
      previous_days: previousDays,
    }),

  getCountryReport: (iso3: string) =>
    riskReportsClient().get(joinPath(RelativePathUrl.RICountryReport, iso3), readCountryReport),

  getCovidReport: (iso3: string) =>
    riskReportsClient().get(`${joinPath(RelativePathUrl.RICountryReport, iso3)}/covid-19`, readCovidReport),

  getCityReportUsingIATA: (iso3: string, iata: string) =>
    riskReportsClient().get(
      joinPath(joinPath(RelativePathUrl.RICountryReport, iso3) + RelativePathUrl.RICityReport, iata),
      readCityReport,
    ),

  getCityReportUsingCoordinates: ([lon, lat]: LngLat) =>
    riskReportsClient().get(RelativePathUrl.RICityReport, readCityReport, { lat, lon }),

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
    beaconV1Client(host()).get<{ content_key?: string }>(
      joinPath(RelativePathUrl.RIEntities, userId) + RelativePathUrl.RIRegistrations,
    ),
};
