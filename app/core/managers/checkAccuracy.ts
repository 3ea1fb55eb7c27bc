import { keyValueStorage } from '../../platform/keyValueStorage';
import { permissions } from '../../platform/permissions';
import type { LocationAccuracy } from '../../platform/permissions.types';
import { Constants } from '../config/Constants';
import { isIOS } from '../config/isIOS';
import { changeSetting_PreciseLocation } from '../settings/changeSetting_PreciseLocation';
import { readStoredJson } from '../settings/readStoredJson';
import { currentStore } from '../store/currentStore';
import { log } from '../utils/log';

let hasAsked = false;

const ask = async (question: () => Promise<LocationAccuracy>): Promise<LocationAccuracy | undefined> => {
  try {
    return await question();
  } catch (error) {
    log('checkAccuracy', String(error));
    return undefined;
  }
};

const keepSetting = (accuracy?: LocationAccuracy): Promise<void> =>
  currentStore.dispatch(changeSetting_PreciseLocation(accuracy === Constants.ACCURACY_FULL));

const requestFull = async (): Promise<void> => {
  hasAsked = true;
  const answer = await ask(() => permissions.requestFullAccuracy('AccuracyFeature'));
  if (answer) await keyValueStorage.set(Constants.SAVED_ACCURACY_VALUE, JSON.stringify(answer));
  await keepSetting(answer);
};

/** Asks for the precise location on iOS: once a run, and never again after a refusal. */
export const checkAccuracy = async (isLocationAllowed: boolean): Promise<void> => {
  if (!isIOS || !isLocationAllowed || hasAsked) return;
  const answered = await readStoredJson<LocationAccuracy>(Constants.SAVED_ACCURACY_VALUE);
  const accuracy = await ask(() => permissions.accuracy());
  await keepSetting(accuracy);
  const isReduced = accuracy === Constants.ACCURACY_REDUCED;
  if (isReduced && answered !== Constants.ACCURACY_REDUCED) await requestFull();
};
