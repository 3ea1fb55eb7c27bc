import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { CarouselMotion } from './CarouselMotion';

interface Props<Item> {
  items: readonly Item[];
  /** The position of the item that it begins with. */
  start: number;
  itemWidth: number;
  /** Gets the position of an item before its card comes to rest in the middle. */
  onBeforeSnap: (index: number) => void;
  onPressItem: (item: Item) => void;
  /** A press on a card beside the middle one brings it there. Cards further away are only seen on their way. */
  renderItem: (item: Item, onPress: () => void, isInReach: boolean) => ReactNode;
}

/** The middle one, its neighbours, and those that come into view while the row moves. */
const places = [-2, -1, 0, 1, 2];

/** Cards in a row, one in the middle of the screen. After the last one comes the first. */
export const SnapCarousel = <Item,>(props: Props<Item>) => {
  const { items, itemWidth, onBeforeSnap, onPressItem, renderItem } = props;
  const isLooping = items.length > 1;
  const [motion] = useState(() => new CarouselMotion(itemWidth, isLooping));
  const [start] = useState(props.start);
  const [middle, setMiddle] = useState(0);
  const indexAt = (place: number): number => {
    const index = (start + place) % items.length;
    return index < 0 ? index + items.length : index;
  };
  const snap = useEffectEvent((place: number) => {
    setMiddle(place);
    onBeforeSnap(indexAt(place));
  });
  useEffect(() => motion.follow((place) => snap(place)), [motion]);

  const renderPlace = (place: number): ReactNode => {
    const item = items[indexAt(place)];
    if (item === undefined) return null;
    const press = (): void => {
      if (motion.ignoresPress()) return;
      if (place === middle) onPressItem(item);
      else motion.moveTo(place);
    };
    return (
      <View key={place} style={[styles.place, { start: place * itemWidth }]}>
        {renderItem(item, press, Math.abs(place - middle) < 2)}
      </View>
    );
  };
  return (
    <Animated.View
      {...motion.panHandlers}
      style={[styles.row, { width: itemWidth, transform: [{ translateX: motion.offset }] }]}
    >
      {(isLooping ? places.map((step) => middle + step) : [middle]).map(renderPlace)}
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  row: { alignSelf: 'center', height: '100%', pointerEvents: 'box-none' },
  place: { position: 'absolute', top: 0, bottom: 0, width: '100%', pointerEvents: 'box-none' },
});
