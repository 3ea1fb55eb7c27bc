import { Text, View } from 'react-native';

import { localeStrings } from '../../localization/localeStrings';
import { SVGImageAssets } from '../styles/SVGImageAssets';
import { testProperties } from '../styles/testProperties';
import { Button } from './Button';
import { openLocationSettings } from './openLocationSettings';
import { turnOnLocationReminderStyle as styles } from './turnOnLocationReminderStyle';

/** Takes the place of a screen that is of no use without the position. */
export const TurnOnLocationReminder = () => (
  <View {...testProperties('turnOnLocationReminder', true)} style={styles.container}>
    <View style={styles.content}>
      <SVGImageAssets.EventFeedTurnOnLocation {...testProperties('imgTurnOnLocationIcon')} />
      <Text {...testProperties('txtTurnOnLocationTitle')} style={styles.title1}>
        {localeStrings.turnOnLocationTitleText}
      </Text>
      <Text {...testProperties('txtTurnOnLocationMessage')} style={styles.title2}>
        {localeStrings.turnOnLocationMessageText}
      </Text>
    </View>
    <Button
      automationId="GoToSettings"
      text={localeStrings.goToSettings}
      buttonStyle={styles.button}
      textStyle={styles.text}
      handlePress={openLocationSettings}
    />
  </View>
);
