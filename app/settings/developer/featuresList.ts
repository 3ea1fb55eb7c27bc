import { featureManager } from '../../core/store/featureManager';
import { type DeveloperToggle, developerToggles } from '../../core/store/featuresReducer';
import type { TextKey } from '../../localization/types';

interface FeatureRow {
  /** The end of its automation ids. */
  id: string;
  title: TextKey;
  toggle: DeveloperToggle;
}

const featuresArrayDefault: readonly FeatureRow[] = [
  { id: 'Filter', title: 'showFilterOptionText', toggle: developerToggles.toggleFilterOption },
  {
    id: 'InternalConference',
    title: 'showInternalConferenceOptionText',
    toggle: developerToggles.toggleInternalConferenceOption,
  },
  { id: 'Weather', title: 'showWeatherText', toggle: developerToggles.toggleWeatherOption },
  { id: 'MapAlertDetails', title: 'showMapAlertDetails', toggle: developerToggles.toggleArdenixMapAlerts },
  { id: 'ShowDeviceID', title: 'showDeviceIDText', toggle: developerToggles.toggleDeviceIdOption },
  { id: 'UpdateApp', title: 'showUpdateAppText', toggle: developerToggles.toggleUpdateAppOption },
  { id: 'HideMockData', title: 'hideMockData', toggle: developerToggles.toggleMockedData },
  { id: 'UseMockData', title: 'useMockDataText', toggle: developerToggles.toggleUseMockedData },
  {
    id: 'SOSMultipleNumber',
    title: 'SOSMultipleNumberDev',
    toggle: developerToggles.toggleSOSMultipleNumberOption,
  },
  { id: 'RIPanicNumber', title: 'RIPanicNumberDev', toggle: developerToggles.toggleRIPanicNumber },
  {
    id: 'PreciseLocationSharing',
    title: 'preciseLocationSharingText',
    toggle: developerToggles.togglePreciseLocationSharingOption,
  },
  {
    id: 'GeofenceBoundary',
    title: 'GeofenceBoundary',
    toggle: developerToggles.toggleGeofenceBoundaryOption,
  },
];

const notificationRange: FeatureRow = {
  id: 'NotificationRange',
  title: 'notificationRangeDev',
  toggle: developerToggles.toggleNotificationRangeOption,
};
const selectAll: FeatureRow = {
  id: 'SelectAll',
  title: 'showSelectAll',
  toggle: developerToggles.toggleSelectAll,
};

/** The features that can be switched in the running brand. */
export const featuresList = (): readonly FeatureRow[] => [
  ...featuresArrayDefault,
  featureManager.IsHVApp ? notificationRange : selectAll,
];
