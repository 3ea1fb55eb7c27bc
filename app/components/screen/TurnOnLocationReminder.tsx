import { StyleSheet, View } from 'react-native';

import { onPressGoToSettings } from '../../core/location/onPressGoToSettings';
import { attempt } from '../../core/utils/attempt';
import { localeStrings } from '../../localization/localeStrings';
import { Button } from '../buttons/Button';
import { Colors } from '../styles/Colors';
import { Margin, Padding } from '../styles/sizes';
import { SVGImageAssets } from '../styles/SVGImageAssets';
import { testProperties } from '../styles/testProperties';
import { Text } from '../text/Text';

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
      handlePress={() => void attempt('LOCATION: settings', onPressGoToSettings)}
    />
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, padding: Padding.Medium, backgroundColor: Colors.backgroundGray },
  content: { flex: 1, alignItems: 'center', gap: Margin.Regular, paddingTop: 80 },
  centred: { textAlign: 'center' },
});
