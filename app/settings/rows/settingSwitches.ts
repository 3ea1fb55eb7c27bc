import { automationText } from '../../components/styles/testProperties';
import {
  changeSetting_AllowCommunityBasedEvents,
  changeSetting_AllowLocationBasedAlerts,
  changeSetting_GhostingLocation,
  changeSetting_LocationReporting,
  changeSetting_PreciseLocation,
} from '../../core/settings/changeSettings';
import type { AppThunk, RootState } from '../../core/store/types';
import type { TextKey } from '../../localization/types';

type Settings = RootState['settingsReducer'];

interface SettingSwitch {
  automationId: string;
  title: TextKey;
  subtitle: TextKey;
  state: keyof Settings;
  change: (isOn: boolean) => AppThunk<Promise<void>>;
}

const ids = automationText.appSettings;

/** What a person can switch on and off. */
export const settingSwitches = {
  BasedAlert: {
    automationId: ids.lbaToggle,
    title: 'locationBasedAlertText',
    subtitle: 'receiveAlertsForLocationText',
    state: 'allowLocationBasedAlerts',
    change: changeSetting_AllowLocationBasedAlerts,
  },
  GhostLocation: {
    automationId: ids.ghost,
    title: 'ghostLocationText',
    subtitle: 'ghostLocationSubText',
    state: 'allowGhosting',
    change: changeSetting_GhostingLocation,
  },
  PreciseLocationSharing: {
    automationId: ids.preciseLocation,
    title: 'preciseLocationSharingText',
    subtitle: 'preciseLocationSharingSubText',
    state: 'isPreciseLocation',
    change: changeSetting_PreciseLocation,
  },
  LocationReporting: {
    automationId: ids.locationReporting,
    title: 'locationReportingText',
    subtitle: 'locationReportingSubText',
    state: 'isLocationReporting',
    change: changeSetting_LocationReporting,
  },
  AllowCommunityBasedEvents: {
    automationId: ids.cbeToggle,
    title: 'communityText',
    subtitle: 'communitySubtitleText',
    state: 'allowCommunityBasedEvents',
    change: changeSetting_AllowCommunityBasedEvents,
  },
} as const satisfies Record<string, SettingSwitch>;
