import {
  Animated,
  type FlexAlignType,
  ScrollView,
  type StyleProp,
  Text,
  View,
  type ViewStyle,
} from 'react-native';

import { type AutomationProperties, testProperties } from '../styles/testProperties';
import { useWheel } from './useWheel';
import { rowHeight, wheelPickerStyle } from './wheelPickerStyle';

interface WheelItem {
  label: string;
  value: string;
}

interface Props {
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
}

const WheelRow = ({ item, subTitle, itemPosition, automation, isSelected = false }: RowProps) => {
  const unit = item.value === '0' ? undefined : subTitle?.(item.value);
  return (
    <View {...automation} style={[wheelPickerStyle.row, { alignItems: itemPosition }]}>
      <Text style={[wheelPickerStyle.text, isSelected && wheelPickerStyle.selectedText]}>
        {`${item.label} ${unit ?? ''}`}
      </Text>
    </View>
  );
};

/** Rows to roll; the one in the middle is the value. */
export const WheelPicker = (props: Props) => {
  const { items = [], value, onValueChange, automationId = 'Common', itemPosition = 'center' } = props;
  const selected = Math.max(
    items.findIndex((item) => item.value === value),
    0,
  );
  const { list, offset, onScroll } = useWheel(selected, (row) => {
    const item = items[row];
    if (item) onValueChange(item.value);
  });
  const row = { subTitle: props.subTitle, itemPosition };
  return (
    <View style={wheelPickerStyle.window}>
      <ScrollView
        {...testProperties('rangeScroller')}
        ref={list}
        style={wheelPickerStyle.list}
        contentContainerStyle={wheelPickerStyle.rows}
        showsVerticalScrollIndicator={false}
        bounces={false}
        overScrollMode="never"
        decelerationRate={0.5}
        scrollEventThrottle={16}
        snapToInterval={rowHeight}
        snapToAlignment="start"
        onScroll={onScroll}
      >
        {items.map((item) => (
          <WheelRow
            key={item.value}
            {...row}
            item={item}
            automation={testProperties(`con${automationId}Item${item.label || '0'}`)}
          />
        ))}
      </ScrollView>
      <View aria-hidden style={[wheelPickerStyle.band, props.selectLineStyle]}>
        <Animated.View style={[wheelPickerStyle.bandRows, { transform: [{ translateY: offset }] }]}>
          {items.map((item) => (
            <WheelRow key={item.value} {...row} item={item} isSelected />
          ))}
        </Animated.View>
      </View>
    </View>
  );
};
