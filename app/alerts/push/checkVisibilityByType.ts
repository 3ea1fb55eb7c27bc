import { LocationService } from '../../core/managers/LocationService';
import type { RootState } from '../../core/store/types';
import { isEventNearUser } from '../../core/utils/isEventNearUser';
import { PushAlertType } from '../shared/PushAlertType';
import type { PushAlertData, PushWeather } from '../types';
import { getCategoryById, getPhenomenaByCode, getSignificanceByCode } from './weatherCodes';

type Settings = RootState['settingsReducer'];

/** Temperature alerts belong to two groups of subscriptions. */
const getGroups = (category: string): string[] => (category === 'Temperature' ? ['Cold', 'Hot'] : [category]);

const isSubscribed = ({ subscriptions }: Settings, weather: PushWeather): boolean => {
  const phenomenon = getPhenomenaByCode(weather.Phenomena);
  const level = getSignificanceByCode(weather.Significance);
  return getGroups(getCategoryById(weather.CategoryCode)).some(
    (group) => subscriptions[group]?.[phenomenon]?.[level] === true,
  );
};

const mayUseLocation = async ({ allowLocationBasedAlerts }: Settings): Promise<boolean> =>
  allowLocationBasedAlerts && (await LocationService.checkLocationPermission());

/** Whether a person wants to see a pushed alert: by its kind, its area and, for weather, its subject. */
export const checkVisibilityByType = async (
  state: RootState,
  type: string | undefined,
  alert: PushAlertData = {},
): Promise<boolean> => {
  const { settingsReducer: settings } = state;
  if (type === PushAlertType.ArdenixGeneral && !settings.allowCommunityBasedEvents) return false;
  if (alert.Boundaries?.length && !(await mayUseLocation(settings))) return false;
  if (!(await isEventNearUser(state, alert))) return false;
  return type !== PushAlertType.Weather || isSubscribed(settings, alert.Weather ?? {});
};
