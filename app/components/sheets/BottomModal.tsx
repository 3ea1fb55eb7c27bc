import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import {
  Animated,
  Pressable,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';

import { animation } from '../../platform/views/animation';
import { Button, type ButtonLook } from '../buttons/Button';
import type { DialogWeight } from '../dialogs/UIModalConfig';
import { noOutline } from '../forms/inputBase';
import { Portal } from '../screen/Portal';
import { useWindowInsets } from '../screen/useWindowInsets';
import { ScreenDimension } from '../styles/sizes';
import { testProperties } from '../styles/testProperties';
import { ModalContainer } from './ModalContainer';

interface BottomModalButton {
  label: string;
  onPress?: () => void;
  /** Quiet unless told otherwise. */
  look?: ButtonLook;
  textStyle?: StyleProp<TextStyle>;
  btnStyle?: StyleProp<ViewStyle>;
  automationId?: string;
}

export interface BottomModalConfig {
  isVisible: boolean;
  title?: string;
  /** What a screen reader says when the sheet opens; the title when absent. */
  label?: string;
  body?: ReactNode;
  buttons?: BottomModalButton[];
  /** Asks to close the sheet. Runs once more when the sheet has gone, so it must bear a second call. */
  backgroundPress?: () => void;
  /** Takes the place of title, body and buttons. */
  children?: ReactNode;
  automationId?: string;
  weight?: DialogWeight;
}

const slideMs = 300;

/** Keeps a sheet drawn until it has slid out of sight, and then tells so. */
const useSheetAnimation = (isVisible: boolean, onHidden?: () => void) => {
  const [progress] = useState(() => new Animated.Value(0));
  const [isDrawn, setIsDrawn] = useState(isVisible);
  if (isVisible && !isDrawn) setIsDrawn(true);

  const finishHiding = useEffectEvent(() => {
    setIsDrawn(false);
    onHidden?.();
  });

  useEffect(() => {
    if (!isDrawn) return undefined;
    const slide = Animated.timing(progress, { toValue: isVisible ? 1 : 0, duration: slideMs, ...animation });
    slide.start(({ finished }) => {
      if (finished && !isVisible) finishHiding();
    });
    return () => slide.stop();
  }, [isVisible, isDrawn, progress]);

  return { isDrawn, progress };
};

type CardProps = Pick<BottomModalConfig, 'title' | 'body' | 'buttons'> & { id: string };

const SheetCard = ({ id, title, body, buttons = [] }: CardProps) => (
  <View {...testProperties(`con${id}Modal`)} style={styles.card}>
    <ModalContainer title={title} automationId={id}>
      <View style={styles.body}>{body}</View>
      {buttons.map(({ label, look = 'quiet', automationId = id, ...button }) => (
        <Button
          key={label}
          automationId={automationId}
          text={label}
          look={look}
          isInSheet
          buttonStyle={button.btnStyle}
          textStyle={button.textStyle}
          handlePress={button.onPress}
        />
      ))}
    </ModalContainer>
  </View>
);

/** A sheet that slides up over the dimmed screen. */
export const BottomModal = (props: BottomModalConfig) => {
  const { isVisible, backgroundPress, children, automationId = 'BottomModal' } = props;
  const { isDrawn, progress } = useSheetAnimation(isVisible, backgroundPress);
  const { top, bottom } = useWindowInsets();
  if (!isDrawn) return null;
  const slide = progress.interpolate({ inputRange: [0, 1], outputRange: [ScreenDimension.ScreenHeight, 0] });
  return (
    <Portal
      label={props.label ?? props.title}
      dims={isVisible}
      weight={props.weight}
      onDismiss={backgroundPress}
    >
      <Pressable
        accessible={false}
        tabIndex={-1}
        style={[StyleSheet.absoluteFill, noOutline]}
        onPress={() => backgroundPress?.()}
      />
      <Animated.View
        {...testProperties(`${automationId}RenderModal`, true)}
        style={[
          styles.frame,
          { marginTop: top + 5, marginBottom: bottom + 5, transform: [{ translateY: slide }] },
        ]}
      >
        {children ?? <SheetCard {...props} id={automationId} />}
      </Animated.View>
    </Portal>
  );
};

const styles = StyleSheet.create({
  frame: {
    flex: 1,
    width: '92%',
    maxWidth: 500,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'flex-end',
    // It covers the buttons at the end of the page or sheet below it.
    paddingBottom: 11,
    pointerEvents: 'box-none',
  },
  card: { width: '100%' },
  /** As wide as the buttons below it. */
  body: { paddingVertical: 12 },
});
