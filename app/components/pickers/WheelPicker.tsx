import { useEffect, useRef, useState } from 'react';
import {
  type AccessibilityActionEvent,
  Animated,
  type FlexAlignType,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Pressable,
  ScrollView,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';

import { mouseDrag } from '../../platform/views/mouseDrag';
import { Colors } from '../styles/Colors';
import { type AutomationProperties, testProperties } from '../styles/testProperties';
import { useScreenReader } from '../styles/useScreenReader';
import { Text } from '../text/Text';

const restMs = 100;

/** Moves a list of rows to the selected one, and tells on which row it has come to rest. */
const useWheel = (selected: number, onRest: (row: number) => void) => {
  const list = useRef<ScrollView>(null);
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [offset] = useState(() => new Animated.Value(0));
  const isPlaced = useRef(false);
  /** On which row it rests. */
  const row = useRef(selected);
  /** Where the wheel turns by itself. */
  const goal = useRef<number>(undefined);
  useEffect(() => {
    // The wheel opens on its value; it turns only for a later one.
    if (isPlaced.current && row.current !== selected) goal.current = selected;
    list.current?.scrollTo({ y: selected * rowHeight, animated: isPlaced.current });
    isPlaced.current = true;
  }, [selected]);

  // A browser's list doesn't snap to its rows: one that rests between two is moved on first.
  const settle = (y: number) => {
    // On a busy phone it can stop on its way: it must not fall back to the row that it came from.
    const next = goal.current ?? Math.round(y / rowHeight);
    const isThere = Math.abs(y - next * rowHeight) <= 1;
    if (!isThere && list.current) list.current.scrollTo({ y: next * rowHeight, animated: true });
    else {
      goal.current = undefined;
      row.current = next;
      onRest(next);
    }
  };
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { y } = nativeEvent.contentOffset;
    offset.setValue(-y);
    clearTimeout(rest.current);
    rest.current = setTimeout(() => settle(y), restMs);
  };
  const onScrollBeginDrag = () => {
    goal.current = undefined;
  };
  useEffect(() => (list.current ? mouseDrag.enable(list.current, onScrollBeginDrag) : undefined), []);
  return { list, offset, onScroll, onScrollBeginDrag };
};

interface WheelItem {
  label: string;
  value: string;
}

interface Props {
  /** What a screen reader calls it. */
  label?: string;
  items?: readonly WheelItem[];
  value?: string;
  /** The unit behind a label. */
  subTitle?: (value: string) => string | undefined;
  onValueChange: (value: string) => void;
  itemPosition?: FlexAlignType;
  selectLineStyle?: StyleProp<ViewStyle>;
  automationId?: string;
}

interface RowProps extends Pick<Props, 'subTitle' | 'itemPosition'> {
  item: WheelItem;
  automation?: AutomationProperties;
  isSelected?: boolean;
  onPress?: () => void;
}

const WheelRow = ({ item, subTitle, itemPosition, automation, isSelected = false, onPress }: RowProps) => {
  const unit = item.value === '0' ? undefined : subTitle?.(item.value);
  return (
    <Pressable
      {...automation}
      tabIndex={-1}
      onPress={onPress}
      style={[styles.row, { alignItems: itemPosition }]}
    >
      <Text kind="notice" role={undefined} color={isSelected ? 'black' : 'subtitleDarkGray'}>
        {`${item.label} ${unit ?? ''}`}
      </Text>
    </Pressable>
  );
};

const steps: Readonly<Record<string, number>> = { increment: 1, decrement: -1, ArrowUp: 1, ArrowDown: -1 };

/**
 * The rows are many: a screen reader, and the keys of a browser, get one control that goes up and down. Automation
 * needs the rows themselves.
 */
const describeSlider = ({ label, items = [], onValueChange }: Props, selected: number) => {
  const step = (name: string) => {
    const item = items[selected + (steps[name] ?? 0)];
    if (item && name in steps) onValueChange(item.value);
  };
  return {
    accessible: true,
    tabIndex: 0,
    role: 'slider',
    'aria-label': label,
    'aria-valuemin': 0,
    'aria-valuemax': items.length - 1,
    'aria-valuenow': selected,
    'aria-valuetext': items[selected]?.label,
    accessibilityActions: [{ name: 'increment' }, { name: 'decrement' }],
    onAccessibilityAction: (event: AccessibilityActionEvent) => step(event.nativeEvent.actionName),
    onKeyDown: (event: { key: string }) => step(event.key),
  } as const;
};

/** Rows to roll; the one in the middle is the value. */
export const WheelPicker = (props: Props) => {
  const { items = [], value, onValueChange, automationId = 'Common', itemPosition = 'center' } = props;
  const selected = Math.max(
    items.findIndex((item) => item.value === value),
    0,
  );
  const { list, offset, onScroll, onScrollBeginDrag } = useWheel(selected, (row) => {
    const item = items[row];
    if (item) onValueChange(item.value);
  });
  const isRead = useScreenReader();
  const row = { subTitle: props.subTitle, itemPosition };
  return (
    <View {...(isRead && describeSlider(props, selected))} style={styles.window}>
      <ScrollView
        {...testProperties('rangeScroller')}
        aria-hidden={isRead}
        tabIndex={-1}
        ref={list}
        style={styles.list}
        contentContainerStyle={styles.rows}
        showsVerticalScrollIndicator={false}
        bounces={false}
        overScrollMode="never"
        decelerationRate={0.5}
        scrollEventThrottle={16}
        snapToInterval={rowHeight}
        snapToAlignment="start"
        onScrollBeginDrag={onScrollBeginDrag}
        onScroll={onScroll}
      >
        {items.map((item) => (
          <WheelRow
            key={item.value}
            {...row}
            item={item}
            onPress={() => onValueChange(item.value)}
            automation={testProperties(`con${automationId}Item${item.label || '0'}`)}
          />
        ))}
      </ScrollView>
      <View aria-hidden style={[styles.band, props.selectLineStyle]}>
        <Animated.View style={[styles.bandRows, { transform: [{ translateY: offset }] }]}>
          {items.map((item) => (
            <WheelRow key={item.value} {...row} item={item} isSelected />
          ))}
        </Animated.View>
      </View>
    </View>
  );
};

const rowHeight = 35;
const windowHeight = 170;
const margin = (windowHeight - rowHeight) / 2;

const styles = StyleSheet.create({
  window: { height: windowHeight, justifyContent: 'center', userSelect: 'none' },
  list: { height: windowHeight },
  /** Room for the first and the last row to reach the middle. */
  rows: { paddingVertical: margin },
  row: { height: rowHeight, justifyContent: 'center', paddingHorizontal: 20 },
  band: {
    position: 'absolute',
    top: margin,
    left: 0,
    right: 0,
    height: rowHeight,
    overflow: 'hidden',
    pointerEvents: 'none',
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderRadius: 10,
    borderColor: Colors.white,
    backgroundColor: Colors.lightGrayBackgroundPicker,
  },
  /** As far up as the band's border has pushed it down. */
  bandRows: { marginTop: -1 },
});
