import { Constants } from '../../core/config/Constants';
import { FeatureType } from '../../core/config/FeatureType';
import { StorageKeys } from '../../core/config/StorageKeys';
import { getUserProfile } from '../../core/places/CheckInApiService';
import { session } from '../../core/session/session';
import { storedFlag } from '../../core/settings/readStoredJson';
import { currentStore } from '../../core/store/currentStore';
import { type FeaturePermissions, setFeaturePermissions } from '../../core/store/permissionsReducer';
import type { UserDetails } from '../types';
import { hasPermission } from './hasPermission';

type Conditions = readonly [isInBuild: boolean, bit: FeatureType];

/** A feature is on when this build has it and the person's profile grants it. */
const featurePermissionTable: Readonly<Record<keyof FeaturePermissions, Conditions>> = {
  isNotificationRangeOn: [Constants.IS_MOBILE_NOTIFICATION_RANGE_ENABLED, FeatureType.NotificationRange],
  isCheckinOn: [Constants.IS_MOBILE_CHECKIN_ENABLED, FeatureType.Checkin],
  isReportsOn: [Constants.IS_MOBILE_EVENT_FEED_ENABLED, FeatureType.Reports],
  isNotificationsOn: [Constants.IS_MOBILE_EVENT_FEED_ENABLED, FeatureType.Notifications],
  isSentrelOn: [Constants.IS_MOBILE_SENTREL_ENABLED, FeatureType.Sentrel],
  isSOSOn: [Constants.IS_MOBILE_SOS_ENABLED, FeatureType.SOS],
  isEventFeedOn: [Constants.IS_MOBILE_EVENT_FEED_ENABLED, FeatureType.EventFeed],
  isSOSTimerOn: [Constants.IS_MOBILE_SOS_TIMER_ENABLED, FeatureType.SOSTimer],
  isRIGhostingOn: [Constants.IS_MOBILE_RI_GHOSTING_ENABLED, FeatureType.RIGhosting],
  isPreciseLocationOn: [Constants.IS_PRECISE_LOCATION_ENABLED, FeatureType.PreciseLocation],
  isRIEventOn: [Constants.RIEvent, FeatureType.RIEvent],
  RIProximityFeedOn: [Constants.RI_Proximity_Feed, FeatureType.RIProximityFeed],
  isLocationReportingOn: [Constants.IS_LOCATION_REPORTING_ENABLED, FeatureType.LocationReporting],
  isTravelItineraryOn: [Constants.IS_TRAVEL_ITINERARY_ENABLED, FeatureType.TravelItinerary],
  isTravelCountryIntelOn: [Constants.IS_TRAVEL_COUNTRY_INTEL_ENABLED, FeatureType.TravelCountryIntel],
  isTravelCityIntelOn: [Constants.IS_TRAVEL_CITY_INTEL_ENABLED, FeatureType.TravelCityIntel],
  isTravelCovidIntelOn: [Constants.IS_TRAVEL_COVID_INTEL_ENABLED, FeatureType.TravelCovidIntel],
};

/** As it was at the sign-in where the service says nothing of features; nobody's when the session has ended. */
const findProfile = async (): Promise<UserDetails | undefined> => {
  const profile = await getUserProfile();
  const { current } = session;
  if (profile?.features !== undefined || current.who === 'nobody') return profile;
  return current.account;
};

/** Derives from the profile which features the person has. Background runs read one of them from storage. */
export const checkPermissions = async (given?: UserDetails): Promise<void> => {
  const profile = given ?? (await findProfile());
  if (!profile) return;
  const flags = Object.entries(featurePermissionTable).map(
    ([name, [isInBuild, bit]]) => [name, isInBuild && hasPermission(profile, bit)] as const,
  );
  const features: FeaturePermissions = Object.fromEntries(flags);
  await storedFlag.write(StorageKeys.RI.FEATURE_LOCATION_REPORTING, features.isLocationReportingOn === true);
  currentStore.dispatch(setFeaturePermissions(features));
};
