import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';

import { onPressGoToSettings } from '../../core/location/onPressGoToSettings';
import { attempt } from '../../core/utils/attempt';
import { localeStrings } from '../../localization/localeStrings';
import { Button } from '../buttons/Button';
import { Colors } from '../styles/Colors';
import { Margin, Padding } from '../styles/sizes';
import { SVGImageAssets } from '../styles/SVGImageAssets';
import { testProperties } from '../styles/testProperties';
import { FontSize } from '../text/FontFamily';
import { Text } from '../text/Text';

interface Props {
  /** In place of the usual words. */
  text?: string;
  textStyle?: StyleProp<TextStyle>;
  /** Another way, above the one to the settings. */
  children?: ReactNode;
}

/** Takes the place of a screen that is of no use without the position. */
export const TurnOnLocationReminder = ({ text, textStyle, children }: Props) => (
  <View {...testProperties('turnOnLocationReminder', true)} style={styles.page}>
    <View style={styles.content}>
      <SVGImageAssets.EventFeedTurnOnLocation {...testProperties('imgTurnOnLocationIcon')} />
      <Text kind="notice" id="txtTurnOnLocationTitle" style={styles.centred}>
        {localeStrings.turnOnLocationTitleText}
      </Text>
      <Text id="txtTurnOnLocationMessage" style={[styles.centred, textStyle]}>
        {text ?? localeStrings.turnOnLocationMessageText}
      </Text>
    </View>
    {children}
    <Button
      automationId="GoToSettings"
      text={localeStrings.goToSettings}
      buttonStyle={{ borderRadius: 3 }}
      textStyle={{ fontSize: FontSize.Medium }}
      handlePress={() => void attempt('LOCATION: settings', onPressGoToSettings)}
    />
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, padding: Padding.Medium, backgroundColor: Colors.backgroundGray },
  content: { flex: 1, alignItems: 'center', gap: Margin.Regular, paddingTop: 80 },
  centred: { textAlign: 'center' },
});
