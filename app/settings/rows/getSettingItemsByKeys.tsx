import type { ReactElement } from 'react';

import { screenNames } from '../../core/navigation/screenNames';
import { screenRegistry } from '../../core/navigation/screenRegistry';
import { authorizationManager } from '../../core/network/authorizationManager';
import { currentStore } from '../../core/store/currentStore';
import { featureManager } from '../../core/store/featureManager';
import { type HandlerMeasurement, NotificationRange } from './NotificationRange';
import { SwitchItem } from './SwitchItem';
import { Weather } from './Weather';

interface Extras {
  NOTIFICATION_RANGE?: { handlerMeasurement: HandlerMeasurement };
}

/** Which rows the person's rights, the brand and the developer's switches allow right now. */
const findAllowed = () => {
  const { featuresReducer: developer, permissionsReducer } = currentStore.getState();
  const person = permissionsReducer.featurePermissions;
  return {
    BASED_ALERT: true,
    GHOSTING_LOCATION: person.isRIGhostingOn && Boolean(authorizationManager.rivoToken),
    PRECISE_LOCATION_SHARING:
      developer.isPreciseLocationSharing && person.isPreciseLocationOn && person.isTravelCountryIntelOn,
    LOCATION_REPORTING: person.isLocationReportingOn,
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
