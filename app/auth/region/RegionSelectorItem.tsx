/*
 * Draws one pressable region row with a radio mark and a translated name. It keeps no state: the
 * parent says whether the row is marked and handles the press. The region's name goes into the
 * test ids, so renaming a region changes them too.
 */
import { Text, TouchableOpacity, View } from 'react-native';

import { radioButtonStyles } from '../../components/styles/radioButtonStyles';
import { testProperties } from '../../components/styles/testProperties';
import { localeStrings } from '../../localization/localeStrings';
import type { Region } from './regions';
import { regionSelectorStyles as styles } from './regionSelectorStyles';

interface Props {
  region: Region;
  /**
   * True draws the mark with radioDefault, false with radioSelected.
   */
  isMarked: boolean;
  onPress: () => void;
}

export const RegionSelectorItem = ({ region: { name, textKey }, isMarked, onPress }: Props) => (
  <TouchableOpacity
    {...testProperties(`btn${name}`, true)}
    role="button"
    style={styles.row}
    onPress={onPress}
  >
    <View
      {...testProperties(`optEnvironment${name}`)}
      style={isMarked ? radioButtonStyles.radioDefault : radioButtonStyles.radioSelected}
    />
    <Text {...testProperties(`txtEnvironment${name}`)} style={styles.rowText}>
      {localeStrings[textKey]}
    </Text>
  </TouchableOpacity>
);
