import { Text, TouchableOpacity, View } from 'react-native';

import { checkDateForSingleSelection, type SingleSelection } from '../../core/utils/datePicker';
import { filterCalendarStyles as styles } from '../styles/filterCalendarStyles';
import type { CalendarDay } from './CalendarDay';

interface Props {
  data: CalendarDay;
  selectedDays: SingleSelection;
  onDayPress: (dateString: string) => void;
}

export const CalendarCustomDay = ({ data, selectedDays, onDayPress }: Props) => {
  const { isSelected } = checkDateForSingleSelection(selectedDays, data.dateString);
  return (
    <TouchableOpacity
      role="button"
      aria-label={data.name}
      aria-selected={isSelected}
      style={styles.filterCustomDayContainer}
      onPress={() => onDayPress(data.dateString)}
    >
      <View
        style={[
          styles.filterCustomDayTextContainer,
          data.state === 'today' && styles.filterCustomDayToday,
          isSelected && styles.filterCustomDaysActiveBackground,
        ]}
      >
        <Text style={[styles.filterCustomDaysText, isSelected && styles.filterCustomDaysSelectedText]}>
          {data.day}
        </Text>
      </View>
    </TouchableOpacity>
  );
};
