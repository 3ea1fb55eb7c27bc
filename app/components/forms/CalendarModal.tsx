import { KeyboardAvoidingView, StyleSheet, View } from 'react-native';

import { Constants } from '../../core/config/Constants';
import type { ServiceTime } from '../../core/utils/shownTimes';
import { localeStrings } from '../../localization/localeStrings';
import { CustomModal } from '../common/CustomModal';
import { filterCalendarStyles } from '../styles/filterCalendarStyles';
import { CalendarCustomDay } from './CalendarCustomDay';
import type { CalendarDay } from './CalendarDay';
import { FilterFooter } from './FilterFooter';
import { FilterHeader } from './FilterHeader';
import { MonthList } from './MonthList';
import { useSingleDay } from './useSingleDay';

interface Props {
  close: () => void;
  /** Gets the chosen day as "YYYY-MM-DD", and closes the calendar. */
  setDate: (day: string) => void;
  selectedDate?: ServiceTime | null;
}

/** A sheet with a list of months, where a day is pressed or typed. */
export const CalendarModal = ({ close, setDate, selectedDate }: Props) => {
  const { typing, selectedDays, chosenDay, onClear, onDayPress } = useSingleDay(selectedDate);
  const renderDay = (day: CalendarDay) => (
    <CalendarCustomDay data={day} selectedDays={selectedDays} onDayPress={onDayPress} />
  );
  return (
    <CustomModal style={[filterCalendarStyles.modalContainer, styles.noInset]} onClose={close}>
      <KeyboardAvoidingView behavior="padding" style={styles.sheet}>
        <View style={filterCalendarStyles.buttonContainer}>
          <View style={filterCalendarStyles.filterHeaderContainer}>
            <FilterHeader {...typing} onClear={onClear} />
          </View>
          <MonthList
            monthsBefore={2}
            monthsAfter={18}
            style={filterCalendarStyles.calendarListStyle}
            renderDay={renderDay}
          />
        </View>
        <FilterFooter
          close={close}
          label={localeStrings.subscriptionSelect}
          from={Constants.singleDateSelection}
          onHandlePress={() => (chosenDay ? setDate(chosenDay) : close())}
        />
      </KeyboardAvoidingView>
    </CustomModal>
  );
};

const styles = StyleSheet.create({
  noInset: { padding: 0 },
  sheet: { flex: 1, width: '100%', justifyContent: 'flex-end', pointerEvents: 'box-none' },
});
