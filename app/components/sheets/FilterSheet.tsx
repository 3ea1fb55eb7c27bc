import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { localeStrings } from '../../localization/localeStrings';
import { Button } from '../buttons/Button';
import { CustomModal } from '../dialogs/CustomModal';
import { useWindowInsets } from '../screen/useWindowInsets';
import { Colors } from '../styles/Colors';
import { FILTER_HEIGHT } from '../styles/sizes';
import { testProperties } from '../styles/testProperties';
import { Text } from '../text/Text';
import { spring } from './spring';

const slideMs = 300;

/** Up from the bottom edge; down again before the sheet goes. */
const useSlide = (onClosed: () => void) => {
  const [offset] = useState(() => new Animated.Value(FILTER_HEIGHT));
  const closing = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => {
    Animated.spring(offset, { toValue: 0, bounciness: 0, ...spring }).start();
    return () => clearTimeout(closing.current);
  }, [offset]);
  const close = () => {
    if (closing.current) return;
    Animated.spring(offset, { toValue: FILTER_HEIGHT, bounciness: 0, ...spring }).start();
    closing.current = setTimeout(onClosed, slideMs);
  };
  return { offset, close };
};

interface Props {
  title: string;
  children: ReactNode;
  /** The button that applies what was chosen, and closes the sheet. */
  apply: { automationId: string; text: string; isDisabled?: boolean; onPress: () => void };
  /** The sheet has slid out. */
  onClosed: () => void;
}

/** A sheet with filters, for as long as it is mounted. */
export const FilterSheet = ({ title, children, apply, onClosed }: Props) => {
  const { offset, close } = useSlide(onClosed);
  const { bottom } = useWindowInsets();
  const press = () => {
    apply.onPress();
    close();
  };
  return (
    <CustomModal automationId="EventFilters" style={styles.place} onClose={close}>
      <Animated.View style={[styles.sheet, { transform: [{ translateY: offset }] }]}>
        <View style={styles.header}>
          <Text kind="heading" id="txtHeaderTitle">
            {title}
          </Text>
        </View>
        <View {...testProperties('conEventFilters', true)} style={styles.content}>
          {children}
        </View>
        <View style={[styles.footer, { paddingBottom: bottom + 16 }]}>
          <Button
            automationId="Cancel"
            look="quiet"
            text={localeStrings.cancel}
            buttonStyle={styles.button}
            handlePress={close}
          />
          <Button
            automationId={apply.automationId}
            text={apply.text}
            isDisabled={apply.isDisabled}
            buttonStyle={styles.button}
            handlePress={press}
          />
        </View>
      </Animated.View>
    </CustomModal>
  );
};

const styles = StyleSheet.create({
  place: { justifyContent: 'flex-end', padding: 0 },
  sheet: {
    width: '100%',
    // Of a tablet that was turned less is left.
    flexShrink: 1,
    maxHeight: FILTER_HEIGHT,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: Colors.white,
  },
  header: {
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.seperatorColor,
  },
  content: { flexShrink: 1, paddingVertical: 8 },
  footer: { flexDirection: 'row', gap: 12, paddingTop: 8, paddingHorizontal: 16 },
  button: { minHeight: 48, alignSelf: 'auto', flex: 1, marginTop: 0 },
});
