/*
 * A sheet with a title, an optional cancel button, a body and a footer, laid into `CustomModal`.
 * One animated offset moves it: it starts `POPUP_HEIGHT` below its place, goes to 0 after mounting
 * and back on cancel. The sheet doesn't take itself away; it calls `handlerClose`, and the caller
 * has to unmount it.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, type DimensionValue, StyleSheet, Text, View } from 'react-native';

import { localeStrings } from '../../localization/localeStrings';
import { POPUP_HEIGHT } from '../styles/POPUP_HEIGHT';
import { testProperties } from '../styles/testProperties';
import { travelStyle } from '../styles/travelStyle';
import { animate } from './animate';
import { ButtonWithoutBackground } from './ButtonWithoutBackground';
import { CustomModal } from './CustomModal';

interface Props {
  headerTitle: string;
  isCancelVisible: boolean;
  /** Cancel, or a press beside the sheet. */
  handlerClose: () => void;
  /**
   * The height of the sheet, not its way: the slide covers `POPUP_HEIGHT` whatever is given here.
   */
  flyUpHeight: DimensionValue;
  flyUpBody?: ReactNode;
  flyUpFooter?: ReactNode;
}

/** A sheet that flies up from the bottom, for as long as it is mounted. */
export const CustomModalV2 = (props: Props) => {
  const { headerTitle, isCancelVisible, handlerClose, flyUpHeight, flyUpBody, flyUpFooter } = props;
  const [offset] = useState(() => new Animated.Value(POPUP_HEIGHT));
  // Runs on mounting, as `offset` stays the same object. What `animate` returns becomes the
  // effect's cleanup, so it has to be nothing or a function.
  useEffect(() => animate(offset, 0), [offset]);
  // Starts the slide down and tells the caller without waiting for its end, so a caller that
  // unmounts at once cuts it short. Closing through `CustomModal` calls `handlerClose` without
  // this slide.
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

/**
 * The title may shrink when it is long; when it is short, the automatic margin takes the free
 * space after it.
 */
const styles = StyleSheet.create({ title: { flexShrink: 1, marginEnd: 'auto' } });
