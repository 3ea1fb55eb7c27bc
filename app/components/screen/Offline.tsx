import { StatusBar, StyleSheet, Text, View } from 'react-native';

import { navigateTo, nested, replayDroppedRootReset } from '../../core/navigation/dispatchNavigation';
import { navigation } from '../../core/navigation/navigation';
import { type ScreenName, screenNames } from '../../core/navigation/screenNames';
import { useAppSelector } from '../../core/store/useAppSelector';
import { log } from '../../core/utils/log';
import { localeStrings } from '../../localization/localeStrings';
import { deviceSettings } from '../../platform/deviceSettings';
import { keyValueStorage } from '../../platform/keyValueStorage';
import { Button } from '../buttons/Button';
import { Colors } from '../styles/Colors';
import { SVGImageAssets } from '../styles/SVGImageAssets';
import { testProperties } from '../styles/testProperties';
import { face, FontSize } from '../text/FontFamily';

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

const openDeviceSettings = (): void => {
  deviceSettings.openDeviceSettings().catch((error: unknown) => log('Offline', String(error)));
};

/** Takes the place of every screen that is opened without a network, until the person tries again. */
export const Offline = () => {
  const isConnected = useAppSelector((state) => state.networkReducer.isConnected);
  const isLoggedIn = useAppSelector((state) => state.loginReducer.isLoggedIn);
  const tryAgain = () => {
    if (isConnected) void leaveOfflineScreen(isLoggedIn === true);
  };
  return (
    <View style={offlineStyle.screen}>
      <StatusBar barStyle={isConnected ? 'dark-content' : 'light-content'} />
      <Text style={offlineStyle.title}>{localeStrings.offineHeaderText}</Text>
      <SVGImageAssets.Offline_page_icon style={offlineStyle.picture} />
      <Text style={offlineStyle.text}>{localeStrings.offlineText}</Text>
      <Button
        automationId="TryAgain"
        text={localeStrings.offlineRetryButtonText}
        buttonStyle={offlineStyle.button}
        textStyle={offlineStyle.buttonText}
        handlePress={tryAgain}
      />
      <Text
        {...testProperties('openAppSettings')}
        role="link"
        style={offlineStyle.link}
        onPress={openDeviceSettings}
      >
        {localeStrings.offlineMobileSettingsText}
      </Text>
    </View>
  );
};

const blue = '#3777BC';

const offlineStyle = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    backgroundColor: Colors.dashboardBackground,
  },
  title: {
    height: 48,
    color: '#111820',
    ...face.regular,
    fontSize: 30,
    lineHeight: 36,
    textAlign: 'center',
  },
  picture: { marginTop: 36 },
  text: {
    marginTop: 36,
    color: '#565858',
    ...face.bold,
    fontSize: FontSize.Medium,
    lineHeight: 19,
    textAlign: 'center',
  },
  button: {
    alignSelf: 'center',
    maxWidth: '70%',
    minHeight: 39,
    marginTop: 37,
    padding: 12,
    borderRadius: 3,
    backgroundColor: Colors.white,
    boxShadow: `0px 2px 2px ${Colors.shadowColor}`,
  },
  buttonText: { color: blue, letterSpacing: 1.2, textAlign: 'center' },
  link: {
    marginTop: 35,
    color: blue,
    ...face.bold,
    fontSize: 13,
    lineHeight: 15,
    letterSpacing: 1,
  },
});
