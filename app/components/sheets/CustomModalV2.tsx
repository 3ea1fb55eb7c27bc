import { type ReactNode, useEffect, useState } from 'react';
import {
  Animated,
  type DimensionValue,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  TouchableOpacity,
  View,
} from 'react-native';

import { localeStrings } from '../../localization/localeStrings';
import { animation } from '../../platform/animation';
import { CustomModal } from '../dialogs/CustomModal';
import { headerStyle } from '../screen/HeaderLine';
import { Colors } from '../styles/Colors';
import { POPUP_HEIGHT } from '../styles/sizes';
import { testProperties } from '../styles/testProperties';
import { face, FontSize } from '../text/FontFamily';

/** Springs a value to another one without bouncing. */
const animate = (value: Animated.Value, toValue: number): void =>
  Animated.spring(value, { toValue, bounciness: 0, ...animation }).start();

interface ButtonWithoutBackgroundProps {
  onPress: () => void;
  label: string;
  style?: StyleProp<TextStyle>;
}

const ButtonWithoutBackground = ({
  onPress,
  label,
  style = headerStyle.rightText,
}: ButtonWithoutBackgroundProps) => (
  <TouchableOpacity role="button" onPress={onPress}>
    <Text style={style}>{label}</Text>
  </TouchableOpacity>
);

interface Props {
  headerTitle: string;
  isCancelVisible: boolean;
  /** Cancel, or a press beside the sheet. */
  handlerClose: () => void;
  flyUpHeight: DimensionValue;
  flyUpBody?: ReactNode;
  flyUpFooter?: ReactNode;
}

/** A sheet that flies up from the bottom, for as long as it is mounted. */
export const CustomModalV2 = (props: Props) => {
  const { headerTitle, isCancelVisible, handlerClose, flyUpHeight, flyUpBody, flyUpFooter } = props;
  const [offset] = useState(() => new Animated.Value(POPUP_HEIGHT));
  useEffect(() => animate(offset, 0), [offset]);
  const cancel = () => {
    animate(offset, POPUP_HEIGHT);
    handlerClose();
  };
  return (
    <CustomModal style={travelStyle.customModal} onClose={handlerClose}>
      <Animated.View
        {...testProperties('AnimatedViewMain', true)}
        style={[travelStyle.containerPopup, { height: flyUpHeight, transform: [{ translateY: offset }] }]}
      >
        <View style={travelStyle.contentContainer}>
          <View style={travelStyle.flyUpHeader}>
            <Text {...testProperties('TextLabel4Title')} style={[travelStyle.flyUpHeaderTitle, styles.title]}>
              {headerTitle}
            </Text>
            {isCancelVisible && (
              <ButtonWithoutBackground
                label={localeStrings.cancel}
                style={travelStyle.flyUpCancelButton}
                onPress={cancel}
              />
            )}
          </View>
          <View {...testProperties('View4Divider')} style={travelStyle.flyUpHeaderDivider} />
          {flyUpBody && (
            <View {...testProperties('showFlyUpBodyView', true)} style={travelStyle.commonFlyUpBody}>
              {flyUpBody}
            </View>
          )}
          {flyUpFooter && <View {...testProperties('showFlyUpFooterView', true)}>{flyUpFooter}</View>}
        </View>
      </Animated.View>
    </CustomModal>
  );
};

const styles = StyleSheet.create({ title: { flexShrink: 1, marginEnd: 'auto' } });

/** The sheets that fly up from the bottom, in forms and on the travel screens. */
const travelStyle = StyleSheet.create({
  customModal: { justifyContent: 'flex-end', margin: 0, padding: 0 },
  containerPopup: { width: '100%', height: '45%' },
  contentContainer: {
    flex: 1,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: Colors.white,
  },
  flyUpHeader: { flexDirection: 'row', padding: 15 },
  flyUpHeaderTitle: {
    color: Colors.navBarTitle,
    ...face.bold,
    fontSize: FontSize.Medium,
  },
  dateBox: { flex: 1 },
  flyUpCancelButton: {
    color: Colors.buttonTextColor,
    ...face.bold,
    fontSize: FontSize.Small,
  },
  flyUpHeaderDivider: { width: '100%', height: 1, backgroundColor: Colors.indicatorColor, opacity: 0.2 },
  commonFlyUpBody: { flex: 1 },
});
