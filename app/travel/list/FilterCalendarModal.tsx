import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Touchable } from '../../components/buttons/Touchable';
import { CalendarSheet, FilterFooter, FilterHeader } from '../../components/forms/CalendarModal';
import type { CalendarDay } from '../../components/forms/MonthList';
import { Colors } from '../../components/styles/Colors';
import { Text } from '../../components/text/Text';
import { Constants } from '../../core/config/Constants';
import { dateOrder } from '../../core/utils/dateOrder';
import { bothDatesSelected } from '../../core/utils/datePicker';
import {
  checkBetweenDates,
  checkStartAndEndDates,
  type DateRange,
  findSelectedDays,
  getQueries,
} from '../../core/utils/rangePicker';
import { checkDate, formatSelectedDays } from '../../core/utils/typedDates';
import { localeStrings } from '../../localization/localeStrings';
import { arrowKeysMember } from '../../platform/views/ArrowKeys';
import { getDefaultParams } from '../shared/getTravelItineraries';

const { doubleDateSelection } = Constants;
const ignore = (): void => undefined;

/** The whole range as a text, once it has both ends. */
const rangeText = (tapped: DateRange, typed: DateRange): string | undefined => {
  let text: string | undefined;
  checkBetweenDates(typed, tapped, (found) => (text = found), '');
  return text;
};

/** Of a third date on, a new range begins. */
const addTyped = ({ startingDay, endingDay }: DateRange, day: string): DateRange =>
  startingDay && !endingDay ? { startingDay, endingDay: day } : { startingDay: day };

/** Two ranges: one by taps, one by typing. A start of each make a whole one, too. */
const useRange = () => {
  const [text, setText] = useState('');
  const [tapped, setTapped] = useState<DateRange>({});
  const [typed, setTyped] = useState<DateRange>({});
  const [isEditable, setIsEditable] = useState(false);
  const [openAt, setOpenAt] = useState<string>();
  const clear = () => {
    setText('');
    setTapped({});
    setTyped({});
  };
  const isComplete = bothDatesSelected(tapped, typed, doubleDateSelection);
  const startTyping = () => {
    if (isComplete) clear();
    setIsEditable(true);
  };
  /** A text that is no date, or lies too far away, stays to be seen and marks nothing. */
  const finishTyping = () => {
    if (!isEditable) return;
    setIsEditable(false);
    const order = dateOrder();
    if (text.length !== order.length || !checkDate(text, order)) return;
    const day = formatSelectedDays(text, order);
    if (day === (typed.startingDay ?? tapped.startingDay)) return;
    const next = addTyped(typed, day);
    setTyped(next);
    setOpenAt(day);
    setText(rangeText(tapped, next) ?? text);
  };
  const tapDay = (day: string) => {
    setIsEditable(false);
    findSelectedDays(tapped, setTapped, typed, text, setText, day, clear);
  };
  const typing = { dateString: text, setDateString: setText, isEditable, startTyping, finishTyping };
  return { typing, tapped, typed, isComplete, openAt, clear, tapDay };
};

type Range = ReturnType<typeof useRange>;

const instructionFor = ({ typing, tapped, typed, isComplete }: Range): string => {
  const { length } = dateOrder();
  if (typing.dateString.length === length && !checkDate(typing.dateString))
    return localeStrings.outsideDateRange;
  if (isComplete) return localeStrings.submitDatesText;
  return tapped.startingDay || typed.startingDay
    ? localeStrings.selectEndDateText
    : localeStrings.selectStartDateText;
};

interface DayProps {
  data: CalendarDay;
  tapped: DateRange;
  typed: DateRange;
  onDayPress: (day: string) => void;
}

/** The ends of the range are discs, and a band joins them. */
const FilterCustomDay = ({ data, tapped, typed, onDayPress }: DayProps) => {
  const { startingDay: isStart, endingDay: isEnd } = checkStartAndEndDates(tapped, typed, data.dateString);
  const isBetween = checkBetweenDates(typed, tapped, ignore, data.dateString);
  const hasRange = rangeText(tapped, typed) !== undefined;
  const isChosen = isStart || isEnd;
  return (
    <Touchable
      {...arrowKeysMember}
      role="button"
      aria-label={data.name}
      aria-selected={isChosen || isBetween}
      style={styles.day}
      onPress={() => onDayPress(data.dateString)}
    >
      {isBetween && <View style={[styles.bar, styles.whole]} />}
      {hasRange && isStart && <View style={[styles.bar, styles.fromHere]} />}
      {hasRange && isEnd && <View style={[styles.bar, styles.upToHere]} />}
      <View style={[styles.disc, data.state === 'today' && styles.today, isChosen && styles.chosen]}>
        <Text color={isChosen ? 'white' : 'blackBoldText'}>{data.day}</Text>
      </View>
    </Touchable>
  );
};

/** A first and a last day, for the service and for the person. */
export interface ChosenDays {
  query: string;
  text?: string;
}

interface Props {
  close: () => void;
  onFinish: (days: ChosenDays) => void;
}

/** A sheet with ten years, in which a first and a last day are pressed or typed. */
export const FilterCalendarModal = ({ close, onFinish }: Props) => {
  const range = useRange();
  const { tapped, typed, tapDay, openAt } = range;
  const renderDay = (day: CalendarDay) => (
    <FilterCustomDay data={day} tapped={tapped} typed={typed} onDayPress={tapDay} />
  );
  const finish = useCallback(() => {
    close();
    onFinish({ query: getQueries(tapped, typed, getDefaultParams()), text: rangeText(tapped, typed) });
  }, [close, onFinish, tapped, typed]);
  return (
    <CalendarSheet
      close={close}
      header={<FilterHeader {...range.typing} text={instructionFor(range)} onClear={range.clear} />}
      months={{ openAt, monthsBefore: 60, monthsAfter: 60, renderDay }}
      footer={
        <FilterFooter
          close={close}
          label={localeStrings.finish}
          from={doubleDateSelection}
          selectedDays={tapped}
          dateFromText={typed}
          onHandlePress={finish}
        />
      }
    />
  );
};

const band = { backgroundColor: '#D6E4F2' } as const;

const styles = StyleSheet.create({
  day: { width: '100%', alignItems: 'center' },
  bar: { position: 'absolute', top: 3, bottom: 3, ...band },
  whole: { start: 0, end: 0 },
  fromHere: { start: '50%', end: 0 },
  upToHere: { start: 0, end: '50%' },
  disc: { width: 34, height: 34, alignItems: 'center', justifyContent: 'center', borderRadius: 17 },
  today: { borderWidth: 1, borderColor: Colors.blackBoldText },
  chosen: { backgroundColor: Colors.primary },
});
