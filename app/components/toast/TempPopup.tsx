import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { hideTempUIModal } from '../dialogs/modalReducer';
import { Fade } from '../screen/Fade';
import { useWindowInsets } from '../screen/useWindowInsets';
import { Colors } from '../styles/Colors';
import { Text } from '../text/Text';

const fadeMs = 500;
const shownMs = 1000;

const FadingLine = () => {
  const dispatch = useAppDispatch();
  const title = useAppSelector((state) => state.modalReducer.uiTempModalConfig.title);
  const { top } = useWindowInsets();
  const [isShown, setIsShown] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setIsShown(false), shownMs);
    return () => clearTimeout(timer);
  }, []);
  return (
    <Fade
      isShown={isShown}
      durationMs={fadeMs}
      onGone={() => dispatch(hideTempUIModal())}
      style={[styles.bar, { paddingTop: top }]}
    >
      <Text kind="heading" role="alert" color="white" style={styles.title}>
        {title}
      </Text>
    </Fade>
  );
};

/** A line at the top of the screen that comes and goes by itself. */
export const TempPopup = () =>
  useAppSelector((state) => state.modalReducer.shouldTempModalBeShown) ? <FadingLine /> : null;

const styles = StyleSheet.create({
  bar: { position: 'absolute', top: 0, left: 0, right: 0, backgroundColor: Colors.defaultButtonColor },
  title: { marginVertical: 12, marginHorizontal: 10, textAlign: 'center' },
});
