import { keyValueStorage } from '../../platform/keyValueStorage';
import { secureStorage } from '../../platform/secureStorage';
import { Constants } from '../config/Constants';
import { ports } from '../ports';
import { storedFlag } from '../settings/storedFlag';
import { log } from '../utils/log';
import { getLocationTrackingForUser } from './getLocationTrackingForUser';
import { restoreForBackground } from './restoreForBackground';

const tag = 'LOCATION REPORT';

/** Sends one report of the person's location, when the feature and the person allow it. */
export const trackLocation = async (): Promise<void> => {
  const isFeatureOn = await storedFlag.read(Constants.RI.FEATURE_LOCATION_REPORTING);
  const isUserOn = (await getLocationTrackingForUser()) === 'true';
  const userId = await keyValueStorage.get(Constants.RI.ID);
  const key = await secureStorage.get(Constants.RI.CONTENT_KEY);
  const ghosted = await storedFlag.read(Constants.SETTINGS.GHOST_LOCATION);
  log(tag, `feature ${isFeatureOn}, person ${isUserOn}, id ${userId}, ghosted ${ghosted}`);
  if (isFeatureOn && isUserOn && userId && key) {
    await restoreForBackground();
    await ports.sendLocation(userId, key, { ghosted });
  }
  log(tag, 'end');
};
