import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../components/styles/Colors';
import { Margin, Padding } from '../../components/styles/sizes';
import { automationText, testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';

interface Props {
  header: ReactNode;
  /** A list, so that a card can tell whether it has anything to show. */
  children?: readonly ReactNode[];
}

const id = `conSettings${automationText.appSettings.general}Card`;

/** The frame of a group of settings; nothing without rows. */
export const CardContainer = ({ header, children = [] }: Props) =>
  children.length > 0 ? (
    <View {...testProperties(id, true)} style={[cardLook, styles.card]}>
      {header}
      {children}
    </View>
  ) : null;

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

const Action = ({ id: name, text = 'action', onPress }: HeaderButton & { id: string }) => (
  <Text kind="badge" id={`btn${name}${text}`} role="button" color="white" onPress={onPress}>
    {text}
  </Text>
);

/** The title band of a card, with a button on either side where there is something to do. */
export const Header = ({ automationId, title = '', leftButton, rightButton }: HeaderProps) => (
  <View style={styles.band}>
    <View style={styles.side}>{leftButton && <Action id={automationId} {...leftButton} />}</View>
    <Text kind="band" id={`txt${automationId}SectionHeading`} style={styles.title}>
      {title}
    </Text>
    <View style={[styles.side, styles.end]}>
      {rightButton && <Action id={automationId} {...rightButton} />}
    </View>
  </View>
);

/** A white card on the page of the settings. */
export const cardLook = {
  marginHorizontal: Margin.Medium,
  borderRadius: 10,
  backgroundColor: Colors.white,
  boxShadow: '0px 2px 6px rgba(0,0,0,0.2)',
} as const;

const styles = StyleSheet.create({
  card: { marginTop: Margin.Large },
  band: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: Padding.Medium,
    borderTopStartRadius: 10,
    borderTopEndRadius: 10,
    backgroundColor: Colors.modalHeaderBackground,
  },
  side: { flexShrink: 1, flexBasis: 0, flexGrow: 1 },
  end: { alignItems: 'flex-end' },
  title: { flexShrink: 1, paddingVertical: Padding.XSmall },
});
