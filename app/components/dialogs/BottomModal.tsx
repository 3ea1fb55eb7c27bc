import { Animated, Pressable, StyleSheet, Text, TouchableHighlight, View } from 'react-native';

import { Portal } from '../common/Portal';
import { TransparentModal } from '../common/TransparentModal';
import { useWindowInsets } from '../common/useWindowInsets';
import { detailsFullInfo } from '../styles/detailsFullInfo';
import { ScreenDimension } from '../styles/ScreenDimension';
import { testProperties } from '../styles/testProperties';
import type { BottomModalButton, BottomModalConfig } from './BottomModalConfig';
import { bottomModalStyle } from './bottomModalStyle';
import { useSheetAnimation } from './useSheetAnimation';

interface ButtonProps extends BottomModalButton {
  id: string;
}

const SheetButton = ({ id, label, onPress, btnStyle, textStyle }: ButtonProps) => (
  <TouchableHighlight
    {...testProperties(`btn${id}`)}
    role="button"
    underlayColor="white"
    activeOpacity={0.2}
    style={[bottomModalStyle.button, btnStyle]}
    onPress={() => onPress?.()}
  >
    <Text {...testProperties(`txt${id}`)} style={[bottomModalStyle.buttonText, textStyle]}>
      {label}
    </Text>
  </TouchableHighlight>
);

type CardProps = Pick<BottomModalConfig, 'title' | 'body' | 'buttons'> & { id: string };

const SheetCard = ({ id, title, body, buttons = [] }: CardProps) => (
  <View {...testProperties(`con${id}Modal`)} style={bottomModalStyle.card}>
    <View style={detailsFullInfo.title}>
      <Text style={detailsFullInfo.titleText}>{title}</Text>
    </View>
    <View style={detailsFullInfo.body}>{body}</View>
    {buttons.map((button, index) => (
      <SheetButton key={index} id={button.automationId ?? id} {...button} />
    ))}
  </View>
);

/** A sheet that slides up over the dimmed screen. */
export const BottomModal = (props: BottomModalConfig) => {
  const { isVisible, backgroundPress, children, usePortal = true, automationId = 'BottomModal' } = props;
  const { isDrawn, progress } = useSheetAnimation(isVisible, backgroundPress);
  const { bottom } = useWindowInsets();
  if (!isDrawn) return null;
  const slide = progress.interpolate({ inputRange: [0, 1], outputRange: [ScreenDimension.ScreenHeight, 0] });
  const sheet = (
    <TransparentModal>
      <Animated.View style={[StyleSheet.absoluteFill, bottomModalStyle.backdrop, { opacity: progress }]}>
        <Pressable
          accessible={false}
          tabIndex={-1}
          style={bottomModalStyle.fill}
          onPress={() => backgroundPress?.()}
        />
      </Animated.View>
      <Animated.View
        {...testProperties(`${automationId}RenderModal`, true)}
        style={[bottomModalStyle.frame, { marginBottom: bottom + 5, transform: [{ translateY: slide }] }]}
      >
        {children ?? <SheetCard {...props} id={automationId} />}
      </Animated.View>
    </TransparentModal>
  );
  return usePortal ? <Portal>{sheet}</Portal> : sheet;
};
