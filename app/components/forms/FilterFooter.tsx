import { Text, TouchableOpacity, View } from 'react-native';

import { bothDatesSelected } from '../../core/utils/datePicker';
import type { DateRange } from '../../core/utils/rangePicker';
import { localeStrings } from '../../localization/localeStrings';
import { filterCalendarStyles as styles } from '../styles/filterCalendarStyles';

interface Props {
  close: () => void;
  /** The confirm button. */
  onHandlePress: () => void;
  label: string;
  /** `Constants.singleDateSelection`; any other mode waits for both ends of a range. */
  from: string;
  selectedDays?: DateRange;
  dateFromText?: DateRange;
}

export const FilterFooter = (props: Props) => {
  const { close, onHandlePress, label, from, selectedDays = {}, dateFromText = {} } = props;
  const isEnabled = bothDatesSelected(selectedDays, dateFromText, from);
  return (
    <View style={styles.footerContainer}>
      <TouchableOpacity role="button" style={styles.footerCloseButton} onPress={close}>
        <Text style={styles.bottomTextCancel}>{localeStrings.cancel}</Text>
      </TouchableOpacity>
      <TouchableOpacity
        role="button"
        disabled={!isEnabled}
        style={isEnabled ? styles.footerFinishButton : styles.footerFinishButtonDisabled}
        onPress={onHandlePress}
      >
        <Text style={isEnabled ? styles.bottomTextFinish : styles.bottomTextFinishDisabled}>{label}</Text>
      </TouchableOpacity>
    </View>
  );
};
