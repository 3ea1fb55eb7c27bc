import { Pressable, Text, TouchableOpacity, View } from 'react-native';

import { localeStrings } from '../../localization/localeStrings';
import { filterCalendarStyles as styles } from '../styles/filterCalendarStyles';
import { PickDateInput, type TypedDate } from './PickDateInput';

interface Props extends TypedDate {
  onClear: () => void;
}

export const FilterHeader = ({ onClear, ...typedDate }: Props) => (
  <Pressable accessible={false} tabIndex={-1} onPress={typedDate.finishTyping}>
    <View style={styles.headerRound}>
      <Text style={styles.headerButton}>{localeStrings.selectDateText}</Text>
      <TouchableOpacity role="button" onPress={onClear}>
        <Text style={styles.headerClearButton}>{localeStrings.clearText}</Text>
      </TouchableOpacity>
    </View>
    <PickDateInput {...typedDate} />
  </Pressable>
);
