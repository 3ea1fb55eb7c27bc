import { keyValueStorage } from '../../platform/keyValueStorage';
import { pushMessaging } from '../../platform/pushMessaging';
import { Constants } from '../config/Constants';
import { isIOS } from '../config/isIOS';
import { screenNames } from '../navigation/screenNames';
import { authorizationManager } from '../network/authorizationManager';
import { ports } from '../ports';
import { currentStore } from '../store/currentStore';
import { log } from '../utils/log';
import { openOnboarding } from './openOnboarding';

const allowedKey = 'notificationsAllowed';

const getMissingToken = async (): Promise<void> => {
  if (!authorizationManager.deviceToken) await ports.getPushToken();
};

const readStatus = async () => {
  const status = {
    permission: await pushMessaging.permissionStatus(),
    isAnswerKnown: (await keyValueStorage.get(allowedKey)) !== null,
    isLocationDone: (await keyValueStorage.get(Constants.LOCATION_ONBOARDING_DONE)) !== null,
    isFirstInstall: currentStore.getState().appReducer.isFirstInstall === true,
  };
  log('PERMISSIONS', JSON.stringify(status));
  return status;
};

/** Android asks for notifications by itself, so only the location step is left. */
const finishOnAndroid = async (isOnboarded: boolean): Promise<void> => {
  await keyValueStorage.set(Constants.NOTIFICATION_ONBOARDING_DONE, 'true');
  if (!isOnboarded) {
    await keyValueStorage.set(allowedKey, JSON.stringify('true'));
    openOnboarding(screenNames.OnboardingLocation);
  }
  await getMissingToken();
};

/** Runs the first steps of the onboarding and sees to it that there is a push token. */
export const getNotificationPermissions = async (): Promise<void> => {
  const { permission, isAnswerKnown, isLocationDone, isFirstInstall } = await readStatus();
  if (!isFirstInstall) await getMissingToken();
  if (permission === 'NOT_DETERMINED') {
    if (!isAnswerKnown && isFirstInstall) openOnboarding(screenNames.OnboardingNotifications);
  } else if (!isIOS) {
    await finishOnAndroid(isLocationDone && !isFirstInstall);
  }
};
