import { Text, TouchableOpacity, View } from 'react-native';

import { testProperties } from '../../components/styles/testProperties';
import { settingsStyles } from './settingsStyles';

const styles = settingsStyles.sectionHeaderStyle;

interface HeaderButton {
  text?: string;
  onPress: () => void;
}

interface Props {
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
export const Header = ({ automationId, title = '', leftButton, rightButton }: Props) => (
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
