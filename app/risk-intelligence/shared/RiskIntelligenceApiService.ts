import { globalBaseUrls } from '../../core/config/HostUrl';
import { RelativePathUrl } from '../../core/config/RelativePathUrl';
import { mobileServiceClientNoLogout } from '../../core/network/client';
import { longestAnswerMs } from '../../core/network/HttpClient';
import type { HttpClientOptions } from '../../core/network/HttpClient.types';
import { inTurn } from '../../core/network/inTurn';
import { joinPath } from '../../core/network/joinPath';
import { featureManager } from '../../core/store/featureManager';
import type { LngLat } from '../../core/utils/geodesy';
import { list, nothing, record, text } from '../../core/utils/readers';
import type { RawRecord } from '../../core/utils/readRecord';
import type { RIItinerary } from '../../travel/types';
import {
  readAccount,
  readConfiguration,
  readContact,
  readContacts,
  readUserSettings,
} from '../api/accountReaders';
import {
  readInboxItem,
  readRealtimeEvent,
  readRecentAlert,
  readReport,
  readReportItem,
} from '../api/eventReaders';
import { readCityReport, readCountryReport, readCovidReport } from '../api/reportReaders';
import type { RIFacility, RILocationReport } from '../types';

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

/** What calls for help, ends the call or asks how it stands is reported sooner when it hangs. */
const urgentClient = () => beaconV1Client(undefined, { timeoutMs: longestAnswerMs });

const myself = RelativePathUrl.RIUsers + RelativePathUrl.RIMyself;
const readFacility = record<RIFacility>({ id: text });
const inUTF8 = { headers: { charset: 'utf-8' } };

export const RiskIntelligenceApiService = {
  getAccount: inTurn(() => beaconV3Client().get(RelativePathUrl.RIAuthenticated, readAccount)),

  getAllFacilities: () => beaconV3Client().get(RelativePathUrl.RIGetAllFacilities, list(readFacility)),

  getFacilityDetails: (facilityId: string) =>
    beaconV3Client().get(joinPath(RelativePathUrl.RIGetFacilityDetails, facilityId), readFacility),

  getEventDetails: (eventId: string) =>
    beaconV3Client().get(joinPath(RelativePathUrl.RIGetEventDetails, eventId), readRealtimeEvent),

  getRIReportDetails: (reportId: string) =>
    beaconV1Client().get(joinPath(RelativePathUrl.GetReportDetail, reportId), readReport),

  /** Stands with the service's newer requests, and knows the person by the account's token all the same. */
  getTravelItineraryById: (itineraryId: string) =>
    beaconV1Client(`${host()}/beacon/3`).get(
      joinPath(RelativePathUrl.RIGetTravelItineraries, itineraryId),
      record<RIItinerary>({ id: text }),
    ),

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
    beaconV1Client().get(
      joinPath('/accounts', accountId) + RelativePathUrl.RIGetAccountConfiguration,
      readConfiguration,
    ),

  getUserSettings: inTurn(() => urgentClient().get(myself, readUserSettings)),

  changeGhostingLocation: (ghosting: 0 | 1) => urgentClient().put(myself, nothing, { ghosting }),

  putInPanic: () => urgentClient().put(myself, nothing, { panicked: '1' }),

  /** The person is safe. */
  checkIn: () => urgentClient().request({ method: 'PUT', path: myself, query: { ci: 1 } }, nothing),

  sendEmergency: (phone: string) =>
    urgentClient().post(joinPath(RelativePathUrl.RIEmergencies, phone), nothing, undefined, inUTF8),

  sendLocation: (userId: string, report: RILocationReport) =>
    beaconV1Client().post(joinPath(RelativePathUrl.RILocations, userId), nothing, report, inUTF8),

  getContacts: inTurn(() => beaconV1Client().get(RelativePathUrl.RIContacts, readContacts)),

  addContact: (userId: string, name: string, phone: string) =>
    beaconV1Client().post(
      joinPath(RelativePathUrl.RIUsers, userId) + RelativePathUrl.RIContacts,
      readContact,
      { name, phone, contact_type: 'emergency' },
      inUTF8,
    ),

  /** The number with which a person brings another phone into their account. */
  sendPin: (pin: string) =>
    beaconV1Client().get(joinPath(RelativePathUrl.RIRegistrations, pin), record<RawRecord>({})),

  /** The one request that stands beside the service's versions. */
  getRegistrationData: (userId: string) =>
    beaconV1Client(host()).get(
      joinPath(RelativePathUrl.RIEntities, userId) + RelativePathUrl.RIRegistrations,
      record<{ content_key?: string }>({}, { content_key: text }),
    ),
};
