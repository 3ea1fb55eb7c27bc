import { type ReactElement, useRef } from 'react';

import { automationText } from '../../components/styles/testProperties';
import { showToast } from '../../components/toast/toasts';
import { Constants } from '../../core/config/Constants';
import { StorageKeys } from '../../core/config/StorageKeys';
import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import { screenRegistry } from '../../core/navigation/screenRegistry';
import { authorizationManager } from '../../core/network/authorizationManager';
import { isHidden } from '../../core/settings/settingsReducer';
import {
  changeSetting_AllowCommunityBasedEvents,
  changeSetting_AllowLocationBasedAlerts,
  changeSetting_GhostingLocation,
  changeSetting_LocationReporting,
  changeSetting_PreciseLocation,
} from '../../core/settings/settingsService';
import { currentStore } from '../../core/store/currentStore';
import { featureManager } from '../../core/store/featureManager';
import type { AppThunk, RootState } from '../../core/store/types';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { attempt } from '../../core/utils/attempt';
import { getDistanceString } from '../../core/utils/getDistanceString';
import { localeStrings } from '../../localization/localeStrings';
import type { TextKey } from '../../localization/types';
import { SectionItem, ToggleSectionItem } from '../kit/SectionItem';

export type HandlerMeasurement = (popup: typeof StorageKeys.MEASUREMENT_DISTANCES) => void;

const NotificationRange = ({ handlerMeasurement }: { handlerMeasurement?: HandlerMeasurement }) => {
  const { measurement = Constants.MILES, measurementDistance = Constants.DEFAULT_DISTANCE_HALVERN } =
    useAppSelector((state) => state.settingsReducer);
  return (
    <SectionItem
      automationId={automationText.appSettings.notificationRange}
      title={localeStrings.notificationRange}
      subtitle={localeStrings.notificationRangeDescription}
      description={getDistanceString(measurementDistance, measurement)}
      onPress={() => handlerMeasurement?.(StorageKeys.MEASUREMENT_DISTANCES)}
    />
  );
};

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
const settingSwitches = {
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

/** Shows what the store holds: a refused change turns the switch back, and says so. */
const SwitchItem = ({ name }: { name: keyof typeof settingSwitches }) => {
  const { automationId, title, subtitle, state, change } = settingSwitches[name];
  const dispatch = useAppDispatch();
  const isOn = useAppSelector(({ settingsReducer: settings }) =>
    state === 'allowGhosting' ? isHidden(settings) : settings[state] === true,
  );
  const wish = useRef(isOn);
  const toggle = async (value: boolean): Promise<void> => {
    wish.current = value;
    await attempt(`SETTINGS: ${name}`, () => dispatch(change(value)));
    const isTaken = currentStore.getState().settingsReducer[state] === value;
    if (!isTaken && wish.current === value) showToast('error', localeStrings.genericErrorMessage);
  };
  return (
    <ToggleSectionItem
      automationId={automationId}
      title={localeStrings[title]}
      subtitle={localeStrings[subtitle]}
      isOn={isOn}
      onToggle={(value) => void toggle(value)}
    />
  );
};

const Weather = () => {
  const count = useAppSelector((state) => state.settingsReducer.subscriptionsHelper.totalCount);
  return (
    <SectionItem
      automationId={automationText.appSettings.weather}
      title={localeStrings.weatherTitle}
      subtitle={localeStrings.weatherManageNotification}
      description={`${count} ${count === 1 ? localeStrings.subText : localeStrings.subsText}`}
      onPress={() => navigation.navigate(screenNames.Subscriptions)}
    />
  );
};

interface Extras {
  NOTIFICATION_RANGE?: { handlerMeasurement: HandlerMeasurement };
}

/** Which rows the person's rights, the brand and the developer's switches allow right now. */
const findAllowed = () => {
  const { featuresReducer: developer, permissionsReducer } = currentStore.getState();
  const person = permissionsReducer.featurePermissions;
  const hasRiskAccount = authorizationManager.rivoToken !== undefined;
  return {
    BASED_ALERT: true,
    GHOSTING_LOCATION: person.isRIGhostingOn && hasRiskAccount,
    PRECISE_LOCATION_SHARING:
      developer.isPreciseLocationSharing &&
      person.isPreciseLocationOn &&
      person.isTravelCountryIntelOn &&
      hasRiskAccount,
    LOCATION_REPORTING: person.isLocationReportingOn && hasRiskAccount,
    NOTIFICATION_RANGE: developer.isNotificationRange && person.isNotificationRangeOn,
    ALLOW_COMMUNITY_BASED_EVENTS: featureManager.IsArdenixApp,
    WEATHER: developer.isWeather && Boolean(screenRegistry.find(screenNames.Subscriptions)),
  };
};

export type SettingItemKey = keyof ReturnType<typeof findAllowed>;

const buildRow = (key: SettingItemKey, extras: Extras): ReactElement => {
  const rows: Record<SettingItemKey, ReactElement> = {
    BASED_ALERT: <SwitchItem key={key} name="BasedAlert" />,
    GHOSTING_LOCATION: <SwitchItem key={key} name="GhostLocation" />,
    PRECISE_LOCATION_SHARING: <SwitchItem key={key} name="PreciseLocationSharing" />,
    LOCATION_REPORTING: <SwitchItem key={key} name="LocationReporting" />,
    NOTIFICATION_RANGE: <NotificationRange key={key} {...extras.NOTIFICATION_RANGE} />,
    ALLOW_COMMUNITY_BASED_EVENTS: <SwitchItem key={key} name="AllowCommunityBasedEvents" />,
    WEATHER: <Weather key={key} />,
  };
  return rows[key];
};

/** The rows of the given keys in their order, without those that aren't for this person. */
export const getSettingItemsByKeys = (
  keys: readonly SettingItemKey[],
  extras: Extras = {},
): ReactElement[] => {
  const allowed = findAllowed();
  return keys.filter((key) => allowed[key]).map((key) => buildRow(key, extras));
};
