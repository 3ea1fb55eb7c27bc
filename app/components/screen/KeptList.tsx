import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import { type RefObject, useRef, useState } from 'react';

import { useScreenMemory } from '../../core/navigation/screenMemory';
import { drawnAhead } from '../../platform/views/drawnAhead';

interface Props<Item> extends Omit<FlashListProps<Item>, 'initialScrollIndex' | 'onScroll'> {
  ref?: RefObject<FlashListRef<Item> | null>;
  data: readonly Item[];
  keyExtractor: (item: Item) => string;
}

interface Place {
  /** Of the first row in view. */
  key: string;
  /** So much of that row is above the list's edge. */
  hidden: number;
}

/** A long list that comes back at the row where it was left, wherever that row has gone meanwhile. */
export const KeptList = <Item,>({ ref, ...props }: Props<Item>) => {
  const { data, keyExtractor } = props;
  const own = useRef<FlashListRef<Item>>(null);
  const list = ref ?? own;
  const { recall, keep } = useScreenMemory<Place>('place');
  const [start] = useState(() => {
    const place = recall();
    const index = place ? data.findIndex((item) => keyExtractor(item) === place.key) : -1;
    return index < 0
      ? {}
      : { initialScrollIndex: index, initialScrollIndexParams: { viewOffset: place?.hidden } };
  });
  const keepPlace = (): void => {
    if (!list.current) return;
    const index = list.current.getFirstVisibleIndex();
    const row = data[index];
    const top = (list.current.getLayout(index)?.y ?? 0) + list.current.getFirstItemOffset();
    const hidden = list.current.getAbsoluteLastScrollOffset() - top;
    // Above the first row stands the head of the list.
    keep(row && hidden > 0 ? { key: keyExtractor(row), hidden } : undefined);
  };
  return <FlashList ref={list} drawDistance={drawnAhead} {...props} {...start} onScroll={keepPlace} />;
};
