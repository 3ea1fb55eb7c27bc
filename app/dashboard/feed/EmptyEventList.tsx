import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import { localeStrings } from '../../localization/localeStrings';

interface Props {
  styles?: StyleProp<ViewStyle>;
}

/** Nothing happens around the person. */
export const EmptyEventList = ({ styles }: Props) => (
  <View style={[look.frame, styles]}>
    <SVGImageAssets.EmptyEventList {...testProperties('imgEmptyEventList')} />
    <Text kind="badge" id="txtEmptyEventList" style={look.text}>
      {localeStrings.noActiveEventsText}
    </Text>
  </View>
);

const look = StyleSheet.create({
  frame: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24, padding: 16 },
  text: { textAlign: 'center' },
});
