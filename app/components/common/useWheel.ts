import { useEffect, useRef, useState } from 'react';
import { Animated, type NativeScrollEvent, type NativeSyntheticEvent, type ScrollView } from 'react-native';

import { rowHeight } from './wheelPickerStyle';

const restMs = 100;

/** Moves a list of rows to the selected one, and tells on which row it has come to rest. */
export const useWheel = (selected: number, onRest: (row: number) => void) => {
  const list = useRef<ScrollView>(null);
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [offset] = useState(() => new Animated.Value(0));
  const isPlaced = useRef(false);
  useEffect(() => {
    // The wheel opens on its value; it turns only for a later one.
    list.current?.scrollTo({ y: selected * rowHeight, animated: isPlaced.current });
    isPlaced.current = true;
  }, [selected]);

  // A browser's list doesn't snap to its rows: one that rests between two is moved on first.
  const settle = (y: number) => {
    const row = Math.round(y / rowHeight);
    const isBetweenRows = Math.abs(y - row * rowHeight) > 1;
    if (isBetweenRows && list.current) list.current.scrollTo({ y: row * rowHeight, animated: true });
    else onRest(row);
  };
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { y } = nativeEvent.contentOffset;
    offset.setValue(-y);
    clearTimeout(rest.current);
    rest.current = setTimeout(() => settle(y), restMs);
  };
  return { list, offset, onScroll };
};
