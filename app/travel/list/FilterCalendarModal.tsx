import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Touchable } from '../../components/buttons/Touchable';
import { CalendarSheet, FilterFooter, FilterHeader } from '../../components/forms/CalendarModal';
import type { CalendarDay } from '../../components/forms/MonthList';
import { Colors } from '../../components/styles/Colors';
import { Text } from '../../components/text/Text';
import { dateOrder } from '../../core/utils/dateOrder';
import { checkDate, formatSelectedDays, isTooFarAway } from '../../core/utils/typedDates';
import { localeStrings } from '../../localization/localeStrings';
import { arrowKeysMember } from '../../platform/views/ArrowKeys';
import { addDay, type DateRange, describeRange, type WholeRange } from './rangePicker';

const useRange = () => {
  const [text, setText] = useState('');
  const [range, setRange] = useState<DateRange>({});
  const [isEditable, setIsEditable] = useState(false);
  const [openAt, setOpenAt] = useState<string>();
  const change = (next: DateRange) => {
    setRange(next);
    setText(describeRange(next));
  };
  const startTyping = () => {
    if (range.end) change({});
    setIsEditable(true);
  };
  /** A text that is no date, or lies too far away, stays to be seen and marks nothing. */
  const finishTyping = () => {
    if (!isEditable) return;
    setIsEditable(false);
    const order = dateOrder();
    if (text.length !== order.length || !checkDate(text, order)) return;
    const day = formatSelectedDays(text, order);
    change(addDay(range, day));
    setOpenAt(day);
  };
  const tapDay = (day: string) => {
    setIsEditable(false);
    change(addDay(range, day));
  };
  const typing = { dateString: text, setDateString: setText, isEditable, startTyping, finishTyping };
  return { typing, range, openAt, clear: () => change({}), tapDay };
};

const instructionFor = ({ typing: { dateString }, range }: ReturnType<typeof useRange>): string => {
  if (isTooFarAway(dateString)) return localeStrings.outsideDateRange;
  if (range.end) return localeStrings.submitDatesText;
  return range.start ? localeStrings.selectEndDateText : localeStrings.selectStartDateText;
};

interface DayProps {
  data: CalendarDay;
  range: DateRange;
  onDayPress: (day: string) => void;
}

/** The ends of the range are discs, and a band joins them. */
const FilterCustomDay = ({ data, range: { start = '', end = '' }, onDayPress }: DayProps) => {
  const day = data.dateString;
  const [isStart, isEnd] = [day === start, day === end];
  const isBetween = start < day && day < end;
  const isChosen = isStart || isEnd;
  return (
    <Touchable
      {...arrowKeysMember}
      role="button"
      aria-label={data.name}
      aria-selected={isChosen || isBetween}
      style={styles.day}
      onPress={() => onDayPress(day)}
    >
      {isBetween && <View style={[styles.bar, styles.whole]} />}
      {end !== '' && isStart && <View style={[styles.bar, styles.fromHere]} />}
      {isEnd && <View style={[styles.bar, styles.upToHere]} />}
      <View style={[styles.disc, data.state === 'today' && styles.today, isChosen && styles.chosen]}>
        <Text color={isChosen ? 'white' : 'blackBoldText'}>{data.day}</Text>
      </View>
    </Touchable>
  );
};

/** A first and a last day, and how the person reads them. */
export interface ChosenDays extends WholeRange {
  text: string;
}

interface Props {
  close: () => void;
  onFinish: (days: ChosenDays) => void;
}

/** A sheet with ten years, in which a first and a last day are pressed or typed. */
export const FilterCalendarModal = ({ close, onFinish }: Props) => {
  const days = useRange();
  const { range, tapDay, openAt } = days;
  const { start, end } = range;
  const finish = () => {
    close();
    if (start && end) onFinish({ start, end, text: describeRange(range) });
  };
  return (
    <CalendarSheet
      close={close}
      header={<FilterHeader {...days.typing} text={instructionFor(days)} onClear={days.clear} />}
      months={{
        openAt,
        monthsBefore: 60,
        monthsAfter: 60,
        renderDay: (day) => <FilterCustomDay data={day} range={range} onDayPress={tapDay} />,
      }}
      footer={
        <FilterFooter close={close} label={localeStrings.finish} isDisabled={!end} onHandlePress={finish} />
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
