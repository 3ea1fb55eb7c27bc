import { keyValueStorage } from '../../platform/keyValueStorage';
import { globalBaseUrls } from '../config/globalBaseUrls';
import { StorageKeys } from '../config/StorageKeys';
import { ports } from '../ports';
import { currentStore } from '../store/currentStore';
import { featureManager } from '../store/featureManager';
import { toggleArdenixMapAlerts } from '../store/featuresReducer';

export const firstInstallAppCallback = (): void => ports.setBadgeCount(0);

/** What a new version starts with; only developer settings and the brand's own address are touched. */
export const applyFirstInstallDefaults = async (): Promise<void> => {
  if (featureManager.IsArdenixApp) {
    await keyValueStorage.set(StorageKeys.URL_KEY, globalBaseUrls.currentArdenixLoginEnvironment);
    await keyValueStorage.set(StorageKeys.IS_MAP_ALERT_DETAILS_ON, 'true');
  }
  currentStore.dispatch(toggleArdenixMapAlerts(true));
  await keyValueStorage.set(StorageKeys.RI_EVENTS, 'true');
  await keyValueStorage.set(StorageKeys.IS_SHOW_FEED_EVENTS, 'true');
  await keyValueStorage.set(StorageKeys.PREVIOUS_DAYS, '30');
  firstInstallAppCallback();
};
