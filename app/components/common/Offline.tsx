/*
 * Shows the offline page with a retry button and a link to the device settings. Both the
 * connection and the login state come from the store, so the page notices a returning network, but
 * it leaves only when the person presses retry.
 */
import { StatusBar, Text, View } from 'react-native';

import { useAppSelector } from '../../core/store/useAppSelector';
import { log } from '../../core/utils/log';
import { localeStrings } from '../../localization/localeStrings';
import { deviceSettings } from '../../platform/deviceSettings';
import { SVGImageAssets } from '../styles/SVGImageAssets';
import { testProperties } from '../styles/testProperties';
import { Button } from './Button';
import { leaveOfflineScreen } from './leaveOfflineScreen';
import { offlineStyle } from './offlineStyle';

/**
 * The press handler doesn't wait for the promise, so a failure is caught and logged here;
 * otherwise it would end as an unhandled rejection.
 */
const openDeviceSettings = (): void => {
  deviceSettings.openDeviceSettings().catch((error: unknown) => log('Offline', String(error)));
};

/** Takes the place of every screen that is opened without a network, until the person tries again. */
export const Offline = () => {
  const isConnected = useAppSelector((state) => state.networkReducer.isConnected);
  const isLoggedIn = useAppSelector((state) => state.loginReducer.isLoggedIn);
  const tryAgain = () => {
    // A press without a network does nothing and the page stays. The comparison with true makes a
    // login state that isn't set count as logged out.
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
