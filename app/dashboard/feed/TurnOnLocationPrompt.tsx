import { StyleSheet } from 'react-native';

import { Touchable } from '../../components/buttons/Touchable';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import { localeStrings } from '../../localization/localeStrings';
import { useSwitchOnLocation } from '../../map/shared/useSwitchOnLocation';

/** Takes the place of events that nobody can choose without knowing where the person is. */
export const TurnOnLocationPrompt = () => (
  <Touchable
    {...testProperties('btnEventFeedTurnOnLocation', true)}
    role="button"
    style={styles.frame}
    onPress={useSwitchOnLocation()}
  >
    <SVGImageAssets.EventFeedTurnOnLocation {...testProperties('imgEventFeedTurnOnLocation')} />
    <Text kind="heading" id="txtEventFeedTurnOnLocation" color="primary" style={styles.text}>
      {localeStrings.turnOnLocation}
    </Text>
  </Touchable>
);

const styles = StyleSheet.create({
  frame: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 16 },
  text: { textAlign: 'center' },
});
