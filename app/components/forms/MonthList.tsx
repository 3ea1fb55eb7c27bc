import { memo, type ReactNode, useState } from 'react';
import { FlatList, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';

import { dayjs } from '../../core/utils/dayjs';
import { Colors } from '../styles/Colors';
import { filterCalendarStyles } from '../styles/filterCalendarStyles';
import { FontSize } from '../styles/FontSize';
import { RTLFontFamily } from '../styles/RTLFontFamily';
import type { CalendarDay } from './CalendarDay';
import { type CalendarNames, calendarNames } from './calendarNames';
import { monthWeeks } from './monthWeeks';

type DrawDay = (day: CalendarDay) => ReactNode;

interface Props {
  /** How many months lie before and after the present one. */
  monthsBefore: number;
  monthsAfter: number;
  /** A new function draws the days again. */
  renderDay: DrawDay;
  /** A day of the month to open at; today when absent. */
  openAt?: string;
  style?: StyleProp<ViewStyle>;
}

interface MonthProps {
  /** Its first day. */
  month: string;
  names: CalendarNames;
  renderDay: DrawDay;
}

const dayPattern = 'YYYY-MM-DD';

const describeDay = (dateString: string, names: CalendarNames): CalendarDay => ({
  day: Number(dateString.slice(8)),
  dateString,
  state: dateString === dayjs().format(dayPattern) ? 'today' : undefined,
  name: names.nameDay(dayjs(dateString).toDate()),
});

const Month = memo(function Month({ month, names, renderDay }: MonthProps) {
  return (
    <View style={styles.month}>
      <Text role="heading" style={styles.title}>
        {names.nameMonth(dayjs(month).toDate())}
      </Text>
      <View aria-hidden style={styles.week}>
        {names.weekdays.map((letter, place) => (
          <Text key={place} style={[styles.cell, filterCalendarStyles.calendarTheme]}>
            {letter}
          </Text>
        ))}
      </View>
      {monthWeeks(month).map((week, row) => (
        <View key={row} style={styles.week}>
          {week.map((day, place) => (
            <View key={place} style={styles.cell}>
              {day && renderDay(describeDay(day, names))}
            </View>
          ))}
        </View>
      ))}
    </View>
  );
});

const listMonths = (before: number, after: number): string[] =>
  Array.from({ length: before + 1 + after }, (_month, index) =>
    dayjs()
      .startOf('month')
      .add(index - before, 'month')
      .format(dayPattern),
  );

/** Months below each other, in the person's language. */
export const MonthList = ({ monthsBefore, monthsAfter, renderDay, openAt, style }: Props) => {
  const [months] = useState(() => listMonths(monthsBefore, monthsAfter));
  const [names] = useState(calendarNames);
  const opened = openAt ? months.indexOf(`${openAt.slice(0, 8)}01`) : monthsBefore;
  return (
    <FlatList
      style={style}
      data={months}
      keyExtractor={(month) => month}
      renderItem={({ item }) => <Month month={item} names={names} renderDay={renderDay} />}
      getItemLayout={(_months, index) => ({ length: monthHeight, offset: monthHeight * index, index })}
      initialScrollIndex={Math.max(opened, 0)}
      initialNumToRender={3}
      windowSize={5}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
    />
  );
};

/** Room for a title, the weekdays and six weeks. */
const monthHeight = 360;

const styles = StyleSheet.create({
  month: { height: monthHeight, paddingHorizontal: 12 },
  title: {
    paddingVertical: 16,
    textAlign: 'center',
    color: Colors.blackBoldText,
    fontFamily: RTLFontFamily.Bold,
    fontSize: FontSize.Medium,
  },
  week: { flexDirection: 'row', marginBottom: 10 },
  cell: { flex: 1, textAlign: 'center' },
});
