import { type ReactNode, useState } from 'react';
import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';

import { deviceLocale } from '../../platform/deviceLocale';
import { AssetConstants } from '../styles/AssetConstants';
import { Colors } from '../styles/Colors';
import { testProperties } from '../styles/testProperties';
import { face, FontSize } from '../text/FontFamily';
import { Toggle } from './Toggle';

interface Props {
  automationId: string;
  title: string;
  count?: string;
  isOn: boolean;
  onToggle?: (isOn: boolean) => void;
  /** Shown under the row while it is open. */
  children?: ReactNode;
}

const styles = StyleSheet.create({
  row: { width: '100%', minHeight: 48, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16 },
  title: {
    flex: 1,
    color: Colors.blackBoldText,
    ...face.bold,
    fontSize: FontSize.Regular,
    lineHeight: 24,
  },
  count: {
    marginHorizontal: 8,
    color: Colors.buttonTextColor,
    ...face.regular,
    fontSize: FontSize.Regular,
    lineHeight: 17,
  },
  group: { flexDirection: 'row', alignItems: 'center' },
  chevron: { width: 24, height: 48, marginHorizontal: 8 },
  /** Points to where a line goes on. */
  collapsed: { transform: [{ rotate: deviceLocale.isRTL ? '90deg' : '-90deg' }] },
  hidden: { opacity: 0 },
  children: { marginStart: 16 },
});

export const ToggleDropdownItem = (props: Props) => {
  const { automationId, title, count, isOn, onToggle, children } = props;
  const [isExpanded, setIsExpanded] = useState(false);
  return (
    <>
      <TouchableOpacity
        {...testProperties(`dropdown${automationId}Item`, true)}
        aria-expanded={isExpanded}
        activeOpacity={0.95}
        style={styles.row}
        onPress={() => setIsExpanded(!isExpanded)}
      >
        <Text {...testProperties(`txt${automationId}Title`)} numberOfLines={2} style={styles.title}>
          {title}
        </Text>
        <Text {...testProperties(`txt${automationId}Subtitle`)} numberOfLines={1} style={styles.count}>
          {count}
        </Text>
        <View {...testProperties(`btn${automationId}Switch`, true)} style={styles.group}>
          <Toggle {...testProperties(`btn${automationId}Toggle`)} isOn={isOn} onToggle={onToggle} />
          <AssetConstants.inputMenuDisclosure
            style={[styles.chevron, !isExpanded && styles.collapsed, !children && styles.hidden]}
          />
        </View>
      </TouchableOpacity>
      {isExpanded && <View style={styles.children}>{children}</View>}
    </>
  );
};
