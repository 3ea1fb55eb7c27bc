import { useState } from 'react';
import { KeyboardAvoidingView, Pressable, StyleSheet, Text, TouchableOpacity, View } from 'react-native';

import { Constants } from '../../core/config/Constants';
import { dateOrder } from '../../core/utils/dateOrder';
import { bothDatesSelected, makeSingleSelection, type SingleSelection } from '../../core/utils/datePicker';
import { dayjs } from '../../core/utils/dayjs';
import type { DateRange } from '../../core/utils/rangePicker';
import type { ServiceTime } from '../../core/utils/shownTimes';
import { formatSelectedDays } from '../../core/utils/typedDates';
import { localeStrings } from '../../localization/localeStrings';
import { CustomModal } from '../dialogs/CustomModal';
import { filterCalendarStyles, filterCalendarStyles as styles } from '../styles/filterCalendarStyles';
import { CalendarCustomDay, type CalendarDay, MonthList } from './MonthList';
import { PickDateInput, type TypedDate } from './PickDateInput';
import { isReadableTime } from './pickerInputHelpers';

interface FilterFooterProps {
  close: () => void;
  /** The confirm button. */
  onHandlePress: () => void;
  label: string;
  /** `Constants.singleDateSelection`; any other mode waits for both ends of a range. */
  from: string;
  selectedDays?: DateRange;
  dateFromText?: DateRange;
}

const FilterFooter = (props: FilterFooterProps) => {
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

interface FilterHeaderProps extends TypedDate {
  onClear: () => void;
}

const FilterHeader = ({ onClear, ...typedDate }: FilterHeaderProps) => (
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

/** A date that was typed to its end as "YYYY-MM-DD"; nothing for a text that is no date. */
const readTypedDay = (text: string, order = dateOrder()): string | undefined => {
  const day = formatSelectedDays(text, order);
  return text.length === order.length && dayjs(day, 'YYYY-MM-DD', true).isValid() ? day : undefined;
};

/** Today where the field has no value yet; nothing where its value is no date. */
const readSelection = (value?: ServiceTime | null): SingleSelection =>
  value === undefined || isReadableTime(value) ? { selectedDate: dayjs(value).format('YYYY-MM-DD') } : {};

/** The one day of a calendar: pressed in the list, or typed into the header. */
const useSingleDay = (value?: ServiceTime | null) => {
  const [dateString, setDateString] = useState('');
  const [isEditable, setIsEditable] = useState(false);
  const [selectedDays, setSelectedDays] = useState(() => readSelection(value));
  const [dateFromText, setDateFromText] = useState<SingleSelection>({});

  const onClear = () => {
    setDateString('');
    setSelectedDays({});
    setDateFromText({});
  };
  const onDayPress = (day: string) => {
    setIsEditable(false);
    makeSingleSelection(setSelectedDays, setDateString, day, onClear);
  };
  const startTyping = () => {
    if (dateFromText.selectedDate) onClear();
    setIsEditable(true);
  };
  /** A text that is no date stays in the header and marks nothing. */
  const finishTyping = () => {
    setIsEditable(false);
    const selectedDate = isEditable ? readTypedDay(dateString) : undefined;
    if (!selectedDate) return;
    setDateFromText({ selectedDate });
    setSelectedDays({ selectedDate });
  };
  // The header's date comes first: a typed one may not be marked yet.
  const chosenDay = dateString ? readTypedDay(dateString) : selectedDays.selectedDate;
  return {
    typing: { dateString, setDateString, isEditable, startTyping, finishTyping },
    selectedDays,
    chosenDay,
    onClear,
    onDayPress,
  };
};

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
    <CustomModal style={[filterCalendarStyles.modalContainer, calendarModalStyles.noInset]} onClose={close}>
      <KeyboardAvoidingView behavior="padding" style={calendarModalStyles.sheet}>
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

const calendarModalStyles = StyleSheet.create({
  noInset: { padding: 0 },
  sheet: { flex: 1, width: '100%', justifyContent: 'flex-end', pointerEvents: 'box-none' },
});
