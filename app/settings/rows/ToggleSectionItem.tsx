import { Text, View } from 'react-native';

import { Toggle } from '../../components/common/Toggle';
import { testProperties } from '../../components/styles/testProperties';
import { settingsStyles } from '../kit/settingsStyles';

const styles = settingsStyles.sectionItemStyle;

interface Props {
  automationId: string;
  title: string;
  subtitle: string;
  isOn: boolean;
  onToggle: (isOn: boolean) => void;
}

/** A setting that is on or off. Only its switch takes presses. */
export const ToggleSectionItem = ({ automationId, title, subtitle, isOn, onToggle }: Props) => (
  <View {...testProperties(`txt${automationId}Item`, true)} style={styles.row}>
    <View style={styles.texts}>
      <Text {...testProperties(`txt${automationId}Title`)} numberOfLines={2} style={styles.title}>
        {title}
      </Text>
      <Text {...testProperties(`txt${automationId}Subtitle`)} numberOfLines={3} style={styles.subtitle}>
        {subtitle}
      </Text>
    </View>
    <View {...testProperties(`btn${automationId}Switch`, true)} style={styles.switchBox}>
      <Toggle accessibilityLabel={title} isOn={isOn} onToggle={onToggle} />
    </View>
  </View>
);
