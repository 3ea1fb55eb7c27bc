import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

import { hasTabBar } from '../../core/store/appReducer';
import { useAppSelector } from '../../core/store/useAppSelector';
import { Colors } from '../styles/Colors';
import { FontSize, letterSpacing } from '../text/FontFamily';
import { Button } from './Button';

export interface BottomButtonProps {
  automationId: string;
  text: string;
  isDisabled?: boolean;
  isBusy?: boolean;
  svgIcon?: ReactNode;
  buttonStyle?: StyleProp<ViewStyle>;
  /** For words that are too long to be large. */
  textStyle?: StyleProp<TextStyle>;
  handlePress: () => void;
}

/** The one action of a screen, over its whole width at the bottom. */
export const BottomButton = (props: BottomButtonProps) => {
  const isAboveTabBar = useAppSelector(hasTabBar);
  return (
    <View style={[styles.bar, isAboveTabBar && styles.aboveTabBar]}>
      <Button
        {...props}
        buttonStyle={[styles.button, props.buttonStyle]}
        textStyle={[styles.words, props.textStyle]}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  bar: {
    padding: 16,
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
    backgroundColor: Colors.white,
    boxShadow: '0px -2px 5px rgba(0,0,0,0.2)',
  },
  /** Clear of the home tab, which rises out of its bar. */
  aboveTabBar: { paddingBottom: 40 },
  button: { marginTop: 0 },
  words: { fontSize: FontSize.Large, letterSpacing: letterSpacing(1) },
});
