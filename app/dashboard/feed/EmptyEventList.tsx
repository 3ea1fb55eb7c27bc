import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import { Constants } from '../../core/config/Constants';
import { useAppSelector } from '../../core/store/useAppSelector';
import { getDistanceString } from '../../core/utils/getDistanceString';
import { localeStrings } from '../../localization/localeStrings';

interface Props {
  styles?: StyleProp<ViewStyle>;
}

/** Nothing happens around the person, as far as they want to hear of it. */
export const EmptyEventList = ({ styles }: Props) => {
  const { distance } = useAppSelector((state) => state.settingsReducer.filters);
  const unit = useAppSelector((state) => state.settingsReducer.measurement ?? Constants.MILES);
  return (
    <View style={[look.frame, styles]}>
      <SVGImageAssets.EmptyEventList {...testProperties('imgEmptyEventList')} />
      <View>
        <Text kind="badge" id="txtEmptyEventList" style={look.text}>
          {localeStrings.noActiveEventsText}
        </Text>
        {Number(distance) > 0 && (
          <Text id="txtEmptyEventListDistance" color="labelBlackRegular" style={look.text}>
            {`${localeStrings.distanceText}: ${getDistanceString(distance, unit)}`}
          </Text>
        )}
      </View>
    </View>
  );
};

const look = StyleSheet.create({
  frame: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24, padding: 16 },
  text: { textAlign: 'center' },
});
