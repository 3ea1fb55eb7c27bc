import { dateOrder } from './dateOrder';
import { dayjs } from './dayjs';
import { joinDays } from './joinDays';
import { formatDateString } from './typedDates';

/** Days are texts "YYYY-MM-DD", so they sort as texts. */
export interface DateRange {
  start?: string;
  end?: string;
}

/** A day that was pressed or typed. After a whole range a new one begins. */
export const addDay = ({ start, end }: DateRange, day: string): DateRange => {
  if (!start || end || day === start) return { start: day };
  return day < start ? { start: day, end: start } : { start, end: day };
};

const show = (day: string): string => formatDateString(day, dateOrder());

export const describeRange = ({ start, end }: DateRange): string => {
  if (!start) return '';
  return end ? joinDays(show(start), show(end)) : show(start);
};

/** From the beginning of the first day to the end of the last one, in seconds. */
export const queryOf = (start: string, end: string): string =>
  `time_start=${dayjs(start).startOf('day').unix()}&time_end=${dayjs(end).endOf('day').unix()}`;
