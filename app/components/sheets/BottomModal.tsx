import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import {
  Animated,
  Pressable,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  TouchableHighlight,
  View,
  type ViewStyle,
} from 'react-native';

import { animation } from '../../platform/animation';
import { deviceLocale } from '../../platform/deviceLocale';
import { noOutline } from '../forms/inputBase';
import { Portal } from '../screen/Portal';
import { useWindowInsets } from '../screen/useWindowInsets';
import { Colors } from '../styles/Colors';
import { detailsFullInfo } from '../styles/detailsFullInfo';
import { ScreenDimension } from '../styles/sizes';
import { testProperties } from '../styles/testProperties';
import { face } from '../text/FontFamily';

interface BottomModalButton {
  label: string;
  onPress?: () => void;
  textStyle?: StyleProp<TextStyle>;
  btnStyle?: StyleProp<ViewStyle>;
  automationId?: string;
}

export interface BottomModalConfig {
  isVisible: boolean;
  title?: string;
  body?: ReactNode;
  buttons?: BottomModalButton[];
  /** Asks to close the sheet. Runs once more when the sheet has gone, so it must bear a second call. */
  backgroundPress?: () => void;
  /** Takes the place of title, body and buttons. */
  children?: ReactNode;
  automationId?: string;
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
  const { isVisible, backgroundPress, children, automationId = 'BottomModal' } = props;
  const { isDrawn, progress } = useSheetAnimation(isVisible, backgroundPress);
  const { bottom } = useWindowInsets();
  if (!isDrawn) return null;
  const slide = progress.interpolate({ inputRange: [0, 1], outputRange: [ScreenDimension.ScreenHeight, 0] });
  return (
    <Portal label={props.title} onDismiss={backgroundPress}>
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
    </Portal>
  );
};

const bottomModalStyle = StyleSheet.create({
  fill: { flex: 1, ...noOutline },
  backdrop: { backgroundColor: 'rgba(0,0,0,0.7)' },
  frame: {
    flex: 1,
    width: '92%',
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingBottom: 20,
    pointerEvents: 'box-none',
  },
  card: { width: '100%', borderRadius: 10 },
  button: {
    width: '100%',
    height: 50,
    padding: 10,
    marginTop: 4,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: Colors.modalCancel,
  },
  buttonText: {
    textAlign: 'center',
    color: Colors.primary,
    ...face.regular,
    fontSize: 18,
    letterSpacing: deviceLocale.isRTL ? 0 : 1.3,
  },
});
