import { keyValueStorage } from '../../platform/keyValueStorage';
import { Constants } from '../config/Constants';
import { navigateTo } from '../navigation/dispatchNavigation';
import { navigation } from '../navigation/navigation';
import { screenNames } from '../navigation/screenNames';
import { currentStore } from '../store/currentStore';

type OnboardingScreen = 'OnboardingNotifications' | 'OnboardingLocation';

const delayMs = 100;
const opened = new Set<OnboardingScreen>();
/** The first screens of a start: whoever leaves them replaces everything that lies above. */
const loading: readonly string[] = ['', screenNames.LoadingScreen];

const open = (screen: OnboardingScreen): void => {
  // The onboarding ends at the sign-in entry, so it belongs to signed-out people.
  if (!currentStore.getState().loginReducer.isLoggedIn) navigation.dispatch(navigateTo(screen));
};

const openAfterLoading = (screen: OnboardingScreen): void => {
  if (!loading.includes(navigation.currentScreen)) return open(screen);
  const onScreen = (name: string): void => {
    if (loading.includes(name)) return;
    navigation.unsubscribe(onScreen);
    setTimeout(() => open(screen), delayMs);
  };
  return navigation.subscribe(onScreen);
};

/**
 * Opens a page of the onboarding above the sign-in entry, once in a run: the checks that ask for it come
 * again with every return to the application, for instance from the mail with the sign-in code.
 */
export const openOnboarding = (screen: OnboardingScreen): void => {
  if (opened.has(screen)) return;
  opened.add(screen);
  setTimeout(() => openAfterLoading(screen), delayMs);
};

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
