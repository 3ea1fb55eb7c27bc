import { useLayoutEffect, useState } from 'react';
import { type AccessibilityActionEvent, Animated, StyleSheet, View } from 'react-native';

import { Spinner } from '../../components/screen/Spinner';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { useScreenReader } from '../../components/styles/useScreenReader';
import { Text } from '../../components/text/Text';
import { SliderProperties } from './SliderProperties';
import { forward, goal, type Listeners, type SliderThumb } from './SliderThumb';

const step = 0.25;
const steps: Readonly<Record<string, number>> = {
  increment: step,
  decrement: -step,
  ArrowUp: step,
  ArrowDown: -step,
  ArrowRight: forward * step,
  ArrowLeft: -forward * step,
};
const presses: ReadonlySet<string> = new Set(['activate', 'Enter', ' ']);

/** What a screen reader and the keys do: some steps to the goal, or a press that is asked about first. */
const useSteps = (thumb: SliderThumb, { onSwipeSuccess }: Listeners, onPress: () => void) => {
  const [share, setShare] = useState(0);
  const moveTo = (next: number) => {
    setShare(next);
    thumb.moveTo(next);
  };
  const act = (name: string): boolean => {
    const isPress = presses.has(name);
    if (thumb.isBusy || (!isPress && !(name in steps))) return false;
    const next = isPress ? 0 : Math.max(share + (steps[name] ?? 0), 0);
    moveTo(next < goal ? next : 0);
    if (isPress) onPress();
    if (next >= goal) onSwipeSuccess();
    return true;
  };
  return {
    'aria-valuenow': Math.round(share * 100),
    accessibilityActions: [{ name: 'increment' }, { name: 'decrement' }, { name: 'activate' }],
    onAccessibilityAction: (event: AccessibilityActionEvent) => void act(event.nativeEvent.actionName),
    onKeyDown: (event: { key: string; preventDefault(): void }) => {
      if (act(event.key)) event.preventDefault();
    },
    onBlur: () => moveTo(0),
  };
};

interface Props extends Listeners {
  title: string;
  /** What the last swipe has started is under way. */
  isBusy: boolean;
  /** For keys and screen readers, which can't swipe: it should ask before it acts. */
  onPress: () => void;
  thumb: SliderThumb;
}

/** From this length on a title is written smaller. */
const longTitle = 15;

/** A rail with a thumb that has to be moved along it. A tap does nothing. */
export const SwipeSlider = ({ title, isBusy, onPress, thumb, ...listeners }: Props) => {
  useLayoutEffect(() => thumb.follow(listeners, isBusy));
  const { titleFontSizeNormal, titleFontSizeReduced } = SliderProperties;
  const fontSize = title.length < longTitle ? titleFontSizeNormal : titleFontSizeReduced;
  return (
    <View
      {...testProperties('conSOSSlider', { isGroup: true, label: title })}
      {...useSteps(thumb, listeners, onPress)}
      accessible={useScreenReader()}
      tabIndex={0}
      role="slider"
      aria-valuemin={0}
      aria-valuemax={100}
      aria-busy={isBusy}
      style={styles.rail}
      onLayout={({ nativeEvent }) => thumb.measureRail(nativeEvent.layout.width)}
    >
      <Text kind="title" color="white" numberOfLines={2} style={[styles.title, { fontSize }]}>
        {title}
      </Text>
      <Animated.View
        {...testProperties('sosSwipeButton')}
        {...thumb.panHandlers}
        style={[styles.thumb, { transform: [{ translateX: thumb.offset }] }]}
      >
        {isBusy ? <Spinner aria-hidden color="white" /> : <SVGImageAssets.Slider style={styles.picture} />}
      </Animated.View>
    </View>
  );
};

const { height } = SliderProperties;

const styles = StyleSheet.create({
  rail: {
    minHeight: height,
    justifyContent: 'center',
    borderRadius: height / 2,
    backgroundColor: SliderProperties.railBackgroundColor,
  },
  /** Clear of the thumb at either end. */
  title: { marginHorizontal: height + 4, textAlign: 'center' },
  thumb: {
    position: 'absolute',
    start: 0,
    width: height,
    height,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: height / 2,
    backgroundColor: SliderProperties.thumbIconBackgroundColor,
  },
  /** Its arrows point to where the thumb goes. */
  picture: { transform: [{ scaleX: forward }] },
});
