import { type ReactNode, useEffect, useState } from 'react';
import { Animated, type DimensionValue, Pressable, StyleSheet, View } from 'react-native';

import { localeStrings } from '../../localization/localeStrings';
import { Touchable } from '../buttons/Touchable';
import { CustomModal } from '../dialogs/CustomModal';
import { noOutline } from '../forms/inputBase';
import { Colors } from '../styles/Colors';
import { POPUP_HEIGHT } from '../styles/sizes';
import { testProperties } from '../styles/testProperties';
import { Text } from '../text/Text';
import { toasts } from '../toast/toasts';
import { spring } from './spring';

/** Springs a value to another one without bouncing. */
const animate = (value: Animated.Value, toValue: number): void =>
  Animated.spring(value, { toValue, bounciness: 0, ...spring }).start();

interface ButtonWithoutBackgroundProps {
  onPress: () => void;
  label: string;
  /** White for a dark header. */
  color?: 'white' | 'primary';
}

export const ButtonWithoutBackground = ({ onPress, label, color }: ButtonWithoutBackgroundProps) => (
  <Touchable role="button" hitSlop={reach} onPress={onPress}>
    <Text kind="badge" color={color ?? 'white'}>
      {label}
    </Text>
  </Touchable>
);

const reach = { top: 16, bottom: 16, left: 12, right: 12 };

interface Props {
  headerTitle: string;
  isCancelVisible: boolean;
  /** Cancel, or a press beside the sheet. */
  handlerClose: () => void;
  flyUpHeight: DimensionValue;
  flyUpBody?: ReactNode;
  flyUpFooter?: ReactNode;
  /** A press on the header, for sheets that have more than one view. */
  onPressHeader?: () => void;
}

/** A sheet that flies up from the bottom, for as long as it is mounted. */
export const CustomModalV2 = (props: Props) => {
  const { headerTitle, isCancelVisible, handlerClose, flyUpHeight, flyUpBody, flyUpFooter } = props;
  const [offset] = useState(() => new Animated.Value(POPUP_HEIGHT));
  useEffect(() => {
    // A toast would lie over the title.
    toasts.current.set(undefined);
    animate(offset, 0);
  }, [offset]);
  return (
    <CustomModal style={styles.place} onClose={handlerClose}>
      <Animated.View
        {...testProperties('AnimatedViewMain', true)}
        style={[styles.sheet, { height: flyUpHeight, transform: [{ translateY: offset }] }]}
      >
        <Pressable accessible={false} tabIndex={-1} style={styles.header} onPress={props.onPressHeader}>
          <Text kind="strong" role="heading" id="TextLabel4Title" style={styles.title}>
            {headerTitle}
          </Text>
          {isCancelVisible && (
            <ButtonWithoutBackground label={localeStrings.cancel} color="primary" onPress={handlerClose} />
          )}
        </Pressable>
        <View {...testProperties('View4Divider')} style={styles.divider} />
        {flyUpBody && (
          <View {...testProperties('showFlyUpBodyView', true)} style={styles.body}>
            {flyUpBody}
          </View>
        )}
        {flyUpFooter && <View {...testProperties('showFlyUpFooterView', true)}>{flyUpFooter}</View>}
      </Animated.View>
    </CustomModal>
  );
};

const styles = StyleSheet.create({
  place: { justifyContent: 'flex-end', padding: 0 },
  sheet: {
    width: '100%',
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: Colors.white,
  },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 15,
    padding: 15,
    ...noOutline,
  },
  title: { flexShrink: 1 },
  divider: { height: 1, backgroundColor: 'rgba(0,0,0,0.2)' },
  body: { flex: 1 },
});
