import { StyleSheet, View } from 'react-native';

import { logFault } from '../../core/utils/log';
import { localeStrings } from '../../localization/localeStrings';
import { applicationInfo } from '../../platform/device/applicationInfo';
import { deviceSettings } from '../../platform/device/deviceSettings';
import { Button } from '../buttons/Button';
import { Colors } from '../styles/Colors';
import { Margin, Padding } from '../styles/sizes';
import { SVGImageAssets } from '../styles/SVGImageAssets';
import { testProperties } from '../styles/testProperties';
import { Text } from '../text/Text';

/** Opens the system page on which location can be switched on for the application. */
export const openLocationSettings = (): void => {
  const opening =
    applicationInfo.os === 'android'
      ? deviceSettings.openLocationSource()
      : deviceSettings.openApplicationSettings();
  opening.catch((error: unknown) => logFault('openLocationSettings', error));
};

/** Takes the place of a screen that is of no use without the position. */
export const TurnOnLocationReminder = () => (
  <View {...testProperties('turnOnLocationReminder', true)} style={styles.page}>
    <View style={styles.content}>
      <SVGImageAssets.EventFeedTurnOnLocation {...testProperties('imgTurnOnLocationIcon')} />
      <Text kind="notice" id="txtTurnOnLocationTitle" style={styles.centred}>
        {localeStrings.turnOnLocationTitleText}
      </Text>
      <Text id="txtTurnOnLocationMessage" style={styles.centred}>
        {localeStrings.turnOnLocationMessageText}
      </Text>
    </View>
    <Button
      automationId="GoToSettings"
      text={localeStrings.goToSettings}
      handlePress={openLocationSettings}
    />
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, padding: Padding.Medium, backgroundColor: Colors.backgroundGray },
  content: { flex: 1, alignItems: 'center', gap: Margin.Regular, paddingTop: 80 },
  centred: { textAlign: 'center' },
});
