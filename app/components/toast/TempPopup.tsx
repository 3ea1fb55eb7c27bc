import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';

import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { animation } from '../../platform/views/animation';
import { hideTempUIModal } from '../dialogs/modalReducer';
import { useWindowInsets } from '../screen/useWindowInsets';
import { Colors } from '../styles/Colors';
import { Text } from '../text/Text';

/** Runs a value to another one in half a second. */
const animate = (value: Animated.Value, to: number, done?: () => void): void =>
  Animated.timing(value, { toValue: to, duration: 500, ...animation }).start(done && (() => done()));

const shownMs = 1000;

const FadingLine = () => {
  const dispatch = useAppDispatch();
  const title = useAppSelector((state) => state.modalReducer.uiTempModalConfig.title);
  const { top } = useWindowInsets();
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    animate(opacity, 1);
    const timer = setTimeout(() => animate(opacity, 0, () => dispatch(hideTempUIModal())), shownMs);
    return () => clearTimeout(timer);
  }, [opacity, dispatch]);
  return (
    <Animated.View style={[styles.bar, { paddingTop: top, opacity }]}>
      <Text kind="heading" role="alert" color="white" style={styles.title}>
        {title}
      </Text>
    </Animated.View>
  );
};

/** A line at the top of the screen that comes and goes by itself. */
export const TempPopup = () =>
  useAppSelector((state) => state.modalReducer.shouldTempModalBeShown) ? <FadingLine /> : null;

const styles = StyleSheet.create({
  bar: { position: 'absolute', top: 0, left: 0, right: 0, backgroundColor: Colors.defaultButtonColor },
  title: { marginVertical: 12, marginHorizontal: 10, textAlign: 'center' },
});
