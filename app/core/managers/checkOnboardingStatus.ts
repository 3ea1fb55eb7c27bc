import { keyValueStorage } from '../../platform/keyValueStorage';
import { Constants } from '../config/Constants';
import { screenNames } from '../navigation/screenNames';
import { openOnboarding } from './openOnboarding';

const isDone = async (key: string): Promise<boolean> => {
  const value = await keyValueStorage.get(key);
  return Boolean(value) && value !== 'undefined';
};

/** Leads to the first step of the onboarding that isn't done. */
export const checkOnboardingStatus = async (): Promise<void> => {
  const areNotificationsDone = await isDone(Constants.NOTIFICATION_ONBOARDING_DONE);
  const isLocationDone = await isDone(Constants.LOCATION_ONBOARDING_DONE);
  if (!areNotificationsDone) openOnboarding(screenNames.OnboardingNotifications);
  else if (!isLocationDone) openOnboarding(screenNames.OnboardingLocation);
};
