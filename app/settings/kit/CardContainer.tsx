import type { ReactNode } from 'react';
import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';

import { BackButton } from '../../components/buttons/BackButton';
import { commonLayoutStyle } from '../../components/styles/commonLayoutStyle';
import { automationText, testProperties } from '../../components/styles/testProperties';
import { settingsStyles } from './settingsStyles';

interface Props {
  header: ReactNode;
  /** A list, so that a card can tell whether it has anything to show. */
  children?: readonly ReactNode[];
}

const id = `conSettings${automationText.appSettings.general}Card`;

/** The frame of a group of settings; nothing without rows. */
export const CardContainer = ({ header, children = [] }: Props) =>
  children.length > 0 ? (
    <View {...testProperties(id, true)} style={settingsStyles.sectionItemStyle.card}>
      {header}
      {children}
    </View>
  ) : null;

const styles = settingsStyles.sectionHeaderStyle;

interface HeaderButton {
  text?: string;
  onPress: () => void;
}

interface HeaderProps {
  automationId: string;
  title?: string;
  leftButton?: HeaderButton;
  rightButton?: HeaderButton;
}

const Action = ({ id, text = 'action', onPress }: HeaderButton & { id: string }) => (
  <TouchableOpacity {...testProperties(`btn${id}${text}`)} role="button" onPress={onPress}>
    <Text style={styles.action}>{text}</Text>
  </TouchableOpacity>
);

/** The title band of a card, with a button on either side where there is something to do. */
export const Header = ({ automationId, title = '', leftButton, rightButton }: HeaderProps) => (
  <View style={styles.band}>
    <View style={styles.side}>{leftButton && <Action id={automationId} {...leftButton} />}</View>
    <Text {...testProperties(`txt${automationId}SectionHeading`)} style={styles.title}>
      {title}
    </Text>
    <View style={[styles.side, styles.end]}>
      {rightButton && <Action id={automationId} {...rightButton} />}
    </View>
  </View>
);

interface PageHeaderProps {
  title: string;
  automationId: string;
  onBack: () => void;
}

/** The head of a page that the settings open. */
export const PageHeader = ({ title, automationId, onBack }: PageHeaderProps) => (
  <View style={[commonLayoutStyle.headerContainer, commonLayoutStyle.flexRowCenterStyle]}>
    <BackButton automationId={automationId} onPress={onBack} />
    <Text numberOfLines={1} style={[commonLayoutStyle.headerStyle, pageHeaderStyles.title]}>
      {title}
    </Text>
    <View style={pageHeaderStyles.balance} />
  </View>
);

const pageHeaderStyles = StyleSheet.create({
  title: { flex: 1 },
  /** As wide as the back button, so that the title stands in the middle. */
  balance: { width: 56 },
});
