import { replayDroppedRootReset } from '../../core/navigation/dispatchNavigation';
import { navigation } from '../../core/navigation/navigation';
import { navigateTo, nested } from '../../core/navigation/navigationActions';
import { type ScreenName, screenNames } from '../../core/navigation/screenNames';
import { log } from '../../core/utils/log';
import { keyValueStorage } from '../../platform/keyValueStorage';

/** Any stored value is an answer, "false" too. */
const questions: readonly { key: string; screen: ScreenName }[] = [
  { key: 'notificationsAllowed', screen: screenNames.OnboardingNotifications },
  { key: 'locationsAllowed', screen: screenNames.OnboardingLocation },
];

const firstOpenQuestion = async (): Promise<ScreenName | undefined> => {
  for (const { key, screen } of questions) if ((await keyValueStorage.get(key)) === null) return screen;
  return undefined;
};

/**
 * Where a person goes on when the network is back. The onboarding belongs to the sign-in side, and a choice
 * of side that the missing network swallowed comes before going back.
 */
export const leaveOfflineScreen = async (isLoggedIn: boolean): Promise<void> => {
  const question = isLoggedIn
    ? undefined
    : await firstOpenQuestion().catch((error: unknown) => void log('Offline', String(error)));
  if (question) navigation.dispatch(navigateTo(screenNames.LoginNavigator, nested(question, {})));
  else if (!replayDroppedRootReset()) navigation.goBack();
};
