import { StyleSheet } from 'react-native';

import { Touchable } from '../../components/buttons/Touchable';
import { Colors } from '../../components/styles/Colors';
import { Height } from '../../components/styles/sizes';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';

interface Props {
  title: string;
  description: string;
  onPress: () => void;
  automationId?: string;
}

/** A filter with what it is set to. */
export const FilterSectionItem = ({ title, description, onPress, automationId = '' }: Props) => (
  <Touchable role="button" style={styles.row} onPress={onPress}>
    <Text kind="label" id={`txtFilter${automationId}Title`}>
      {title}
    </Text>
    <Text id={`txtFilter${automationId}Description`} color="primary" numberOfLines={2} style={styles.value}>
      {description}
    </Text>
    <SVGImageAssets.Chevron {...testProperties(`iconFilter${automationId}Chevron`)} />
  </Touchable>
);

const styles = StyleSheet.create({
  row: {
    minHeight: Height.Large,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 8,
    paddingHorizontal: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.seperatorColor,
  },
  value: { flex: 1, textAlign: 'right' },
});
