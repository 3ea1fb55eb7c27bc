import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type ScrollViewProps,
} from 'react-native';

import { useScreenMemory } from '../../core/navigation/screenMemory';

/** Brings a scrolled page back to where it was left. Its properties belong to a scroll view. */
export const useKeptOffset = () => {
  const ref = useRef<ScrollView>(null);
  const { recall, keep } = useScreenMemory<number>('offset');
  const comeBack = useEffectEvent(() => ref.current?.scrollTo({ y: recall() ?? 0, animated: false }));
  useLayoutEffect(() => comeBack(), []);
  return {
    ref,
    scrollEventThrottle: 100,
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => keep(nativeEvent.contentOffset.y),
  };
};

/** A page that comes back where it was left. */
export const KeptScrollView = (props: ScrollViewProps) => <ScrollView {...useKeptOffset()} {...props} />;
