import { useEffect, useEffectEvent, useRef } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';

import { StorageKeys } from '../../core/config/StorageKeys';
import {
  isRootResetDropped,
  navigateTo,
  nested,
  replayDroppedRootReset,
} from '../../core/navigation/dispatchNavigation';
import { navigation } from '../../core/navigation/navigation';
import { type ScreenName, screenNames } from '../../core/navigation/screenNames';
import { isSignedIn } from '../../core/session/sessionReducer';
import { useAppSelector } from '../../core/store/useAppSelector';
import { logFault } from '../../core/utils/log';
import { localeStrings } from '../../localization/localeStrings';
import { deviceSettings } from '../../platform/device/deviceSettings';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import type { StorageKey } from '../../platform/storage/keyValueStorage.types';
import { BackButton } from '../buttons/BackButton';
import { Button } from '../buttons/Button';
import { Colors } from '../styles/Colors';
import { SVGImageAssets } from '../styles/SVGImageAssets';
import { testProperties } from '../styles/testProperties';
import { letterSpacing } from '../text/FontFamily';
import { Text } from '../text/Text';

/** Any stored value is an answer, "false" too. */
const questions: readonly { key: StorageKey; screen: ScreenName }[] = [
  { key: StorageKeys.NOTIFICATIONS_ALLOWED, screen: screenNames.OnboardingNotifications },
  { key: StorageKeys.LOCATIONS_ALLOWED, screen: screenNames.OnboardingLocation },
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
    : await firstOpenQuestion().catch((error: unknown) => void logFault('Offline', error));
  if (question) navigation.dispatch(navigateTo(screenNames.LoginNavigator, nested(question, {})));
  else if (!replayDroppedRootReset()) navigation.goBack();
};

const openDeviceSettings = (): void => {
  deviceSettings.openDeviceSettings().catch((error: unknown) => logFault('Offline', error));
};

/** Leaves once for each return of the network, whether by itself or because the person is faster. */
const useWayBack = (): (() => void) => {
  const isConnected = useAppSelector((state) => state.networkReducer.isConnected === true);
  const isLoggedIn = useAppSelector(isSignedIn);
  const isLeaving = useRef(false);
  const leave = () => {
    if (!isConnected || isLeaving.current) return;
    isLeaving.current = true;
    void leaveOfflineScreen(isLoggedIn);
  };
  const onNetwork = useEffectEvent(leave);
  useEffect(() => {
    isLeaving.current = false;
    onNetwork();
  }, [isConnected]);
  return leave;
};

/**
 * Takes the place of every screen that is opened without a network, until there is one or the person goes back: alerts
 * and emergency numbers lie on the phone.
 */
export const Offline = () => {
  const isConnected = useAppSelector((state) => state.networkReducer.isConnected);
  const leave = useWayBack();
  return (
    <View style={styles.screen}>
      {!isRootResetDropped() && (
        <BackButton automationId="Offline" style={styles.back} onPress={navigation.goBack} />
      )}
      <StatusBar barStyle={isConnected ? 'dark-content' : 'light-content'} />
      <Text kind="display" id="txtOfflineTitle" style={styles.centred}>
        {localeStrings.offineHeaderText}
      </Text>
      <SVGImageAssets.Offline_page_icon {...testProperties('imgOffline')} style={styles.below} />
      <Text kind="strong" id="txtOfflineDescription" color="labelBlackRegular" style={styles.text}>
        {localeStrings.offlineText}
      </Text>
      <Button
        automationId="TryAgain"
        look="plain"
        text={localeStrings.offlineRetryButtonText}
        buttonStyle={styles.button}
        textStyle={{ letterSpacing: letterSpacing(1.2) }}
        handlePress={leave}
      />
      <Text kind="link" id="openAppSettings" style={styles.link} onPress={openDeviceSettings}>
        {localeStrings.offlineMobileSettingsText}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 38,
    backgroundColor: Colors.dashboardBackground,
  },
  centred: { textAlign: 'center' },
  below: { marginTop: 36 },
  text: { marginTop: 36, textAlign: 'center' },
  back: { position: 'absolute', top: 0, start: 0 },
  button: { alignSelf: 'center', minWidth: 160, marginTop: 37, paddingHorizontal: 24, borderRadius: 3 },
  link: { marginTop: 20, padding: 15, fontSize: 13, fontWeight: '700', letterSpacing: letterSpacing(1) },
});
