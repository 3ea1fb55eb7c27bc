/*
 * A row with a title, a count, a switch and an arrow, and below it content that folds out. Two
 * states stay apart: whether the row is open lives here, while `isOn` belongs to the caller and
 * passes through to `Toggle`. A press on the title or the arrow folds, a press on the switch asks
 * the caller through `onToggle`; neither touches the other.
 */
import { type ReactNode, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { deviceLocale } from '../../platform/device/deviceLocale';
import { AssetConstants } from '../styles/SVGImageAssets';
import { testProperties } from '../styles/testProperties';
import { Text } from '../text/Text';
import { Toggle } from './Toggle';
import { Touchable } from './Touchable';

interface Props {
  automationId: string;
  title: string;
  count?: string;
  isOn: boolean;
  /**
   * Left out, the switch is disabled, but the row still folds.
   */
  onToggle?: (isOn: boolean) => void;
  /** Shown under the row while it is open. */
  children?: ReactNode;
}

/**
 * `hidden` makes the arrow of a row without children invisible yet keeps its space, so the switch
 * stands at the same place in rows with and without content.
 */
const styles = StyleSheet.create({
  row: { width: '100%', minHeight: 48, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16 },
  fold: { flex: 1, flexDirection: 'row', alignItems: 'center', minHeight: 48 },
  title: { flex: 1 },
  count: { marginHorizontal: 8 },
  group: { flexDirection: 'row', alignItems: 'center' },
  chevron: { width: 24, height: 48, marginHorizontal: 8 },
  /** Points to where a line goes on. */
  collapsed: { transform: [{ rotate: deviceLocale.isRTL ? '90deg' : '-90deg' }] },
  hidden: { opacity: 0 },
  children: { marginStart: 16 },
});

export const ToggleDropdownItem = (props: Props) => {
  const { automationId, title, count, isOn, onToggle, children } = props;
  // Closed on each mount. The children are mounted only while the row is open, so state of their
  // own is lost when it folds.
  const [isExpanded, setIsExpanded] = useState(false);
  // Serves title and arrow alike. As the title already offers the same press and tells whether the
  // row is open, the arrow is kept from screen readers and out of the tab order.
  const flip = () => setIsExpanded(!isExpanded);
  return (
    <>
      <View style={styles.row}>
        <Touchable
          {...testProperties(`dropdown${automationId}Item`, true)}
          role="button"
          aria-expanded={children ? isExpanded : undefined}
          style={styles.fold}
          onPress={flip}
        >
          <Text kind="label" id={`txt${automationId}Title`} numberOfLines={2} style={styles.title}>
            {title}
          </Text>
          <Text kind="link" id={`txt${automationId}Subtitle`} numberOfLines={1} style={styles.count}>
            {count}
          </Text>
        </Touchable>
        <View {...testProperties(`btn${automationId}Switch`, true)} style={styles.group}>
          <Toggle
            {...testProperties(`btn${automationId}Toggle`, { label: title })}
            isOn={isOn}
            onToggle={onToggle}
          />
          <Pressable aria-hidden tabIndex={-1} onPress={flip}>
            <AssetConstants.inputMenuDisclosure
              style={[styles.chevron, !isExpanded && styles.collapsed, !children && styles.hidden]}
            />
          </Pressable>
        </View>
      </View>
      {isExpanded && <View style={styles.children}>{children}</View>}
    </>
  );
};
