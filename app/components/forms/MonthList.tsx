import { memo, type ReactNode, useState } from 'react';
import { FlatList, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { dayjs } from '../../core/utils/dayjs';
import { dateFormat, writeYear } from '../../core/utils/languageFormats';
import { ArrowKeys, arrowKeysMember } from '../../platform/views/ArrowKeys';
import { Touchable } from '../buttons/Touchable';
import { Colors } from '../styles/Colors';
import { Text } from '../text/Text';

export interface CalendarDay {
  day: number;
  /** "YYYY-MM-DD" */
  dateString: string;
  state?: 'today';
  /** The whole date in words. */
  name: string;
}

/** Any week: this one begins on a Sunday. */
const week = [1, 2, 3, 4, 5, 6, 7].map((day) => new Date(2023, 0, day));

/** How the chosen language writes weekdays (by one letter), months and days. */
const calendarNames = () => {
  const weekday = dateFormat({ weekday: 'narrow' });
  const month = dateFormat({ year: 'numeric', month: 'long' });
  const day = dateFormat({ year: 'numeric', month: 'long', day: 'numeric' });
  return {
    weekdays: week.map((date) => weekday.format(date)),
    nameMonth: (date: Date) => writeYear(month, date),
    nameDay: (date: Date) => writeYear(day, date),
  };
};

type CalendarNames = ReturnType<typeof calendarNames>;

const two = (day: number): string => String(day).padStart(2, '0');

/** In how many weeks a month lies, given its first day. */
const countWeeks = (firstDay: string): number => {
  const first = dayjs(firstDay);
  return Math.ceil((first.day() + first.daysInMonth()) / 7);
};

/** The weeks of a month from Sunday on, given its first day; the places before and after it are empty. */
const monthWeeks = (firstDay: string): (string | undefined)[][] => {
  const first = dayjs(firstDay);
  return Array.from({ length: countWeeks(firstDay) }, (_week, week) =>
    Array.from({ length: 7 }, (_place, place) => {
      const day = week * 7 + place - first.day() + 1;
      return day >= 1 && day <= first.daysInMonth() ? `${firstDay.slice(0, 8)}${two(day)}` : undefined;
    }),
  );
};

type DrawDay = (day: CalendarDay) => ReactNode;

export interface MonthListProps {
  /** How many months lie before and after the current one. */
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
    <View style={[styles.month, { height: monthHeight(month) }]}>
      <Text kind="strong" role="heading" style={styles.title}>
        {names.nameMonth(dayjs(month).toDate())}
      </Text>
      <View aria-hidden style={styles.week}>
        {names.weekdays.map((letter, place) => (
          <Text key={place} kind="badge" style={styles.letter}>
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

/** A title, the weekdays and the weeks. */
const monthHeight = (firstDay: string): number => 96 + 44 * countWeeks(firstDay);

/** Where each month stands in the list. */
const placeMonths = (months: readonly string[]) => {
  let offset = 0;
  return months.map((month, index) => {
    const place = { length: monthHeight(month), offset, index };
    offset += place.length;
    return place;
  });
};

const farthest = 1200;

/** In months from the current one; a date that no list can reach is left out. */
const distanceOf = (day?: string): number => {
  const months = day ? dayjs(`${day.slice(0, 8)}01`).diff(dayjs().startOf('month'), 'month') : 0;
  return Math.abs(months) <= farthest ? months : 0;
};

/** Months below each other, in the person's language. The list reaches as far as the day that it opens at. */
export const MonthList = ({ monthsBefore, monthsAfter, renderDay, openAt, style }: MonthListProps) => {
  const [distance] = useState(() => distanceOf(openAt));
  const before = Math.max(monthsBefore, -distance);
  const [months] = useState(() => listMonths(before, Math.max(monthsAfter, distance)));
  const [places] = useState(() => placeMonths(months));
  const [names] = useState(calendarNames);
  return (
    <ArrowKeys columns={7} style={[styles.list, style]}>
      <FlatList
        data={months}
        keyExtractor={(month) => month}
        renderItem={({ item }) => <Month month={item} names={names} renderDay={renderDay} />}
        getItemLayout={(_months, index) => places[index] ?? { length: 0, offset: 0, index }}
        initialScrollIndex={before + distance}
        initialNumToRender={3}
        windowSize={5}
        // A browser stops at a list that scrolls, too.
        {...arrowKeysMember}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
      />
    </ArrowKeys>
  );
};

interface CalendarCustomDayProps {
  data: CalendarDay;
  isSelected: boolean;
  isDisabled?: boolean;
  onDayPress: (dateString: string) => void;
}

export const CalendarCustomDay = (props: CalendarCustomDayProps) => {
  const { data, isSelected, isDisabled = false, onDayPress } = props;
  return (
    <Touchable
      {...arrowKeysMember}
      role="radio"
      aria-label={data.name}
      aria-checked={isSelected}
      disabled={isDisabled}
      style={[styles.day, isDisabled && styles.disabledDay]}
      onPress={() => onDayPress(data.dateString)}
    >
      <View style={[styles.disc, data.state === 'today' && styles.today, isSelected && styles.chosen]}>
        <Text color={isSelected ? 'white' : 'blackBoldText'}>{data.day}</Text>
      </View>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  // As a scrolled list takes room.
  list: { flexGrow: 1, flexShrink: 1 },
  month: { paddingHorizontal: 12 },
  title: { paddingVertical: 16, textAlign: 'center' },
  week: { flexDirection: 'row', marginBottom: 10 },
  cell: { flex: 1 },
  letter: { flex: 1, textAlign: 'center' },
  day: { width: '100%', alignItems: 'center' },
  disabledDay: { opacity: 0.4 },
  disc: {
    width: 34,
    height: 34,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 17,
    backgroundColor: '#F0F0F0',
  },
  today: { borderWidth: 1, borderColor: Colors.blackBoldText },
  chosen: { backgroundColor: Colors.primary },
});
