import { dateOrder } from './dateOrder';
import { dayjs } from './dayjs';
import { joinDays } from './joinDays';
import { formatDateString } from './typedDates';

/** Days are texts "YYYY-MM-DD", so they sort as texts. */
export interface DateRange {
  startingDay?: string;
  endingDay?: string;
}

interface RangeEnds {
  startingDay: boolean;
  endingDay: boolean;
}
type DayPair = [earlier: string, later: string];
type SetRange = (range: DateRange) => void;
type SetText = (text: string) => void;

const isComplete = ({ startingDay, endingDay }: DateRange): boolean => Boolean(startingDay && endingDay);
const isEmpty = ({ startingDay, endingDay }: DateRange): boolean => !startingDay && !endingDay;
const inOrder = (a?: string, b?: string): DayPair | undefined => {
  if (!a || !b) return undefined;
  return a < b ? [a, b] : [b, a];
};
const show = (day: string): string => formatDateString(day, dateOrder());
const midnight = (day: string): number => dayjs(day).startOf('day').unix();

const findPairForQuery = (tapped: DateRange, typed: DateRange): DayPair | undefined => {
  if (isComplete(tapped) && isEmpty(typed)) return inOrder(tapped.startingDay, tapped.endingDay);
  if (isComplete(typed) && isEmpty(tapped)) return inOrder(typed.startingDay, typed.endingDay);
  if (tapped.startingDay !== typed.startingDay) return inOrder(tapped.startingDay, typed.startingDay);
  return inOrder(tapped.startingDay, tapped.endingDay);
};

/** A tap on a day. `clear` empties both ranges and the text. */
export const findSelectedDays = (
  tapped: DateRange,
  setTapped: SetRange,
  typed: DateRange,
  text: string,
  setText: SetText,
  day: string,
  clear: () => void,
): void => {
  const start = typed.startingDay && isEmpty(tapped) ? typed.startingDay : tapped.startingDay;
  const startsAnew =
    isComplete(tapped) || isComplete(typed) || Boolean(typed.startingDay && !isEmpty(tapped));
  if (startsAnew) clear();
  if (startsAnew || !start || (start === day && !typed.startingDay)) {
    setText(show(day));
    setTapped({ startingDay: day, endingDay: undefined });
    return;
  }
  setText(day < start ? joinDays(show(day), text) : joinDays(text, show(day)));
  setTapped(day < start ? { startingDay: day, endingDay: start } : { startingDay: start, endingDay: day });
};

/** Which end of the range a day is. */
export const checkStartAndEndDates = (tapped: DateRange, typed: DateRange, day: string): RangeEnds => {
  const isLoneStart = day === typed.startingDay || (day === tapped.startingDay && !tapped.endingDay);
  const pairs = [
    inOrder(tapped.startingDay, tapped.endingDay),
    inOrder(tapped.startingDay, typed.startingDay),
    inOrder(typed.startingDay, typed.endingDay),
  ];
  return pairs.reduce<RangeEnds>(
    (found, pair) => {
      if (!pair || pair[0] === pair[1] || !pair.includes(day)) return found;
      return { startingDay: day === pair[0], endingDay: day === pair[1] };
    },
    { startingDay: isLoneStart, endingDay: false },
  );
};

/** Whether a day lies inside the range, its ends excluded. Shows the whole range as the text, too. */
export const checkBetweenDates = (
  typed: DateRange,
  tapped: DateRange,
  setText: SetText,
  day: string,
): boolean => {
  const pair =
    inOrder(tapped.startingDay, tapped.endingDay) ??
    inOrder(tapped.startingDay, typed.startingDay) ??
    inOrder(typed.startingDay, typed.endingDay);
  if (!pair) return false;
  setText(joinDays(show(pair[0]), show(pair[1])));
  return pair[0] < day && day < pair[1];
};

/** The range as a query: the local midnights of both days in seconds. */
export const getQueries = (tapped: DateRange, typed: DateRange, defaultQuery: string): string => {
  const pair = findPairForQuery(tapped, typed);
  return pair ? `time_start=${midnight(pair[0])}&time_end=${midnight(pair[1])}` : defaultQuery;
};
