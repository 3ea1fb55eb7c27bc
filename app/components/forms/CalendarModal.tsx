import { type ReactNode, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { dateOrder } from '../../core/utils/dateOrder';
import type { ServiceTime } from '../../core/utils/dateTimeUtils';
import { dayjs } from '../../core/utils/dayjs';
import { formatDateString, formatSelectedDays } from '../../core/utils/typedDates';
import { localeStrings } from '../../localization/localeStrings';
import { Button } from '../buttons/Button';
import { CustomModal } from '../dialogs/CustomModal';
import { AboveKeyboard } from '../screen/AboveKeyboard';
import { ButtonWithoutBackground } from '../sheets/CustomModalV2';
import { Colors } from '../styles/Colors';
import { FontSize, letterSpacing } from '../text/FontFamily';
import { Text } from '../text/Text';
import { dayOf } from './dayOf';
import { CalendarCustomDay, type CalendarDay, MonthList, type MonthListProps } from './MonthList';
import { PickDateInput, type TypedDate } from './PickDateInput';
import { isReadableTime } from './pickerInputHelpers';

interface FilterFooterProps {
  close: () => void;
  /** The confirm button. */
  onHandlePress: () => void;
  label: string;
  /** There is nothing to confirm yet. */
  isDisabled?: boolean;
}

/** Also under the calendar for a range of days. */
export const FilterFooter = ({ close, onHandlePress, label, isDisabled }: FilterFooterProps) => (
  <View style={styles.footer}>
    <Button
      look="plain"
      text={localeStrings.cancel}
      buttonStyle={styles.cancel}
      textStyle={styles.caption}
      handlePress={close}
    />
    <Button
      text={label}
      isDisabled={isDisabled}
      buttonStyle={styles.confirm}
      textStyle={styles.caption}
      handlePress={onHandlePress}
    />
  </View>
);

interface FilterHeaderProps extends TypedDate {
  /** What is to be done, or what is wrong. */
  text: string;
  onClear: () => void;
}

/** A press beside the date ends typing. */
export const FilterHeader = ({ text, onClear, ...typedDate }: FilterHeaderProps) => (
  <Pressable accessible={false} tabIndex={-1} style={styles.header} onPress={typedDate.finishTyping}>
    <View style={styles.band}>
      <Text kind="badge" role="heading" color="white" style={styles.text}>
        {text}
      </Text>
      <ButtonWithoutBackground label={localeStrings.clearText} onPress={onClear} />
    </View>
    <PickDateInput {...typedDate} />
  </Pressable>
);

interface CalendarSheetProps {
  close: () => void;
  header: ReactNode;
  months: MonthListProps;
  footer: ReactNode;
}

/** Months between a header and a footer that stay. */
export const CalendarSheet = ({ close, header, months, footer }: CalendarSheetProps) => (
  <CustomModal style={styles.place} onClose={close}>
    <AboveKeyboard style={styles.sheet}>
      <View style={styles.calendar}>
        {header}
        <MonthList key={months.openAt} {...months} style={styles.months} />
      </View>
      {footer}
    </AboveKeyboard>
  </CustomModal>
);

/** A date that was typed to its end as "YYYY-MM-DD"; nothing for a text that is no date. */
const readTypedDay = (text: string, order = dateOrder()): string | undefined => {
  const day = formatSelectedDays(text, order);
  return text.length === order.length && dayjs(day, 'YYYY-MM-DD', true).isValid() ? day : undefined;
};

/** Today where the field has no value yet; nothing where its value is no date. */
const readSelection = (value?: ServiceTime | null): string | undefined =>
  value === undefined || isReadableTime(value) ? dayOf(value ?? Date.now()) : undefined;

/** The one day of a calendar: pressed in the list, or typed into the header. */
const useSingleDay = (value?: ServiceTime | null, earliestDay = '') => {
  const [dateString, setDateString] = useState('');
  const [isEditable, setIsEditable] = useState(false);
  const [selectedDay, setSelectedDay] = useState(() => readSelection(value));
  const [openAt, setOpenAt] = useState(selectedDay);

  const onClear = () => {
    setDateString('');
    setSelectedDay(undefined);
  };
  const onDayPress = (day: string) => {
    setIsEditable(false);
    setDateString(formatDateString(day, dateOrder()));
    setSelectedDay(day);
  };
  const startTyping = () => {
    if (dateString) onClear();
    setIsEditable(true);
  };
  /** A text that is no date stays in the header and marks nothing. */
  const finishTyping = () => {
    setIsEditable(false);
    const typedDay = isEditable ? readTypedDay(dateString) : undefined;
    if (!typedDay) return;
    setSelectedDay(typedDay);
    setOpenAt(typedDay);
  };
  // The header's date comes first: a typed one may not be marked yet.
  const day = dateString ? readTypedDay(dateString) : selectedDay;
  const chosenDay = day && day >= earliestDay ? day : undefined;
  return {
    typing: { dateString, setDateString, isEditable, startTyping, finishTyping },
    selectedDay,
    openAt,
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
  /** Without a selected date the list opens at this day; without either at today. */
  openAt?: ServiceTime;
  /** "YYYY-MM-DD"; the days before it can't be chosen. */
  earliestDay?: string;
}

/** A sheet with a list of months, where a day is pressed or typed. */
export const CalendarModal = ({ close, setDate, selectedDate, earliestDay, ...props }: Props) => {
  const { typing, selectedDay, chosenDay, onClear, onDayPress, ...single } = useSingleDay(
    selectedDate,
    earliestDay,
  );
  const openAt = single.openAt ?? (isReadableTime(props.openAt) ? dayOf(props.openAt) : undefined);
  const renderDay = (day: CalendarDay) => (
    <CalendarCustomDay
      data={day}
      isSelected={day.dateString === selectedDay}
      isDisabled={!!earliestDay && day.dateString < earliestDay}
      onDayPress={onDayPress}
    />
  );
  return (
    <CalendarSheet
      close={close}
      header={<FilterHeader {...typing} text={localeStrings.selectDateText} onClear={onClear} />}
      months={{ openAt, monthsBefore: earliestDay ? 0 : 2, monthsAfter: 18, renderDay }}
      footer={
        <FilterFooter
          close={close}
          label={localeStrings.subscriptionSelect}
          isDisabled={!chosenDay}
          onHandlePress={() => chosenDay && setDate(chosenDay)}
        />
      }
    />
  );
};

const styles = StyleSheet.create({
  place: { justifyContent: 'flex-end', padding: 0 },
  sheet: { flex: 1, width: '100%', justifyContent: 'flex-end', pointerEvents: 'box-none' },
  // The footer's round corners lie on the list.
  calendar: { flexShrink: 1, width: '100%', height: '80%', marginBottom: -10 },
  header: {
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: Colors.modalHeaderBackground,
  },
  band: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
  },
  text: { flexShrink: 1 },
  months: { backgroundColor: Colors.white },
  footer: {
    flexDirection: 'row',
    gap: 8,
    paddingTop: 12,
    paddingHorizontal: 24,
    paddingBottom: 16,
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
    backgroundColor: Colors.white,
    boxShadow: '0px -2px 5px rgba(0,0,0,0.2)',
  },
  // Wide enough for the longest translation on a small phone.
  cancel: { flex: 1, minWidth: 128, minHeight: 48, marginTop: 0 },
  confirm: { flex: 2, minHeight: 48, marginTop: 0 },
  caption: { fontSize: FontSize.Medium, letterSpacing: letterSpacing(1.3) },
});
