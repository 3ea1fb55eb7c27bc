import { getLanguageCodes } from '../../localization/getLanguageCodes';
import { keyValueStorage } from '../../platform/keyValueStorage';
import { setEnvironmentUrls } from '../config/setEnvironmentUrls';
import { StorageKeys } from '../config/StorageKeys';
import { currentStore } from '../store/currentStore';
import { attempt } from './attempt';
import { handleInitialAppState } from './handleInitialAppState';

const defaultLocationBasedAlerts = async (): Promise<void> => {
  const key = StorageKeys.SETTINGS.ALLOW_LOCATION_BASED_ALERTS;
  if ((await keyValueStorage.get(key)) === null) await keyValueStorage.set(key, 'true');
};

export const setEnvironment = async (): Promise<void> => {
  await attempt('base addresses', setEnvironmentUrls);
  await attempt('location-based alerts', defaultLocationBasedAlerts);
  await attempt('languages', () => currentStore.dispatch(getLanguageCodes()));
  await handleInitialAppState();
};
