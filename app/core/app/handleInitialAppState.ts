import { doneCodeSelection } from '../../localization/doneCodeSelection';
import type { LanguageEntry } from '../../localization/types';
import { keyValueStorage } from '../../platform/keyValueStorage';
import { Constants } from '../config/Constants';
import { StorageKeys } from '../config/StorageKeys';
import { ports } from '../ports';
import { readStoredJson } from '../settings/readStoredJson';
import { restoreSettings } from '../settings/restoreSettings';
import { changeMeasurement, changeMeasurementDistance } from '../settings/settingsReducer';
import { currentStore } from '../store/currentStore';
import { featureManager } from '../store/featureManager';
import { applyFirstInstallDefaults } from './applyFirstInstallDefaults';
import { attempt } from './attempt';
import { openFirstScreen } from './openFirstScreen';
import { registerSessionListener } from './registerSessionListener';

const restoreLanguage = async (isFirstInstall: boolean): Promise<void> => {
  const language = await readStoredJson<LanguageEntry>(StorageKeys.SELECTED_LANGUAGE);
  if (language) await currentStore.dispatch(doneCodeSelection(language, false));
  else if (isFirstInstall) await currentStore.dispatch(doneCodeSelection(undefined, true));
};

/** Unit and distance belong together: with one of them missing both start anew. */
const restoreMeasurement = async (): Promise<void> => {
  let unit = await keyValueStorage.get(StorageKeys.MEASUREMENT);
  let distance = await keyValueStorage.get(StorageKeys.MEASUREMENT_DISTANCES);
  if (!unit || !distance) {
    unit = Constants.MILES;
    distance = Constants.DEFAULT_DISTANCE_HALVERN;
    await keyValueStorage.set(StorageKeys.MEASUREMENT, unit);
    await keyValueStorage.set(StorageKeys.MEASUREMENT_DISTANCES, distance);
  }
  currentStore.dispatch(changeMeasurement(unit));
  currentStore.dispatch(changeMeasurementDistance(distance));
};

const restoreTraveller = async (): Promise<void> => {
  await ports.restoreInvitationCodeInfo();
  registerSessionListener();
};

/** Restores what the last run left and, for a signed-in person, chooses the first screen. */
export const handleInitialAppState = async (): Promise<void> => {
  const isFirstInstall = currentStore.getState().appReducer.isFirstInstall === true;
  if (isFirstInstall) await attempt('first-install defaults', applyFirstInstallDefaults);
  await attempt('language', () => restoreLanguage(isFirstInstall));
  await attempt('measurement', restoreMeasurement);
  await attempt('settings', () => currentStore.dispatch(restoreSettings()));
  if (featureManager.IsVynApp) await attempt('invitation code', restoreTraveller);
  if ((await readStoredJson<boolean>(StorageKeys.IS_LOGGED_IN)) === true) await openFirstScreen();
};
