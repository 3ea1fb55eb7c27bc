import { dateOrder } from '../../core/utils/dateOrder';
import { dayjs } from '../../core/utils/dayjs';
import { joinDays } from '../../core/utils/joinDays';
import { formatDateString } from '../../core/utils/typedDates';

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

/** Days that have an end, too. */
export type WholeRange = Required<DateRange>;

/** From the day before the first one to the day after the last one, in seconds: elsewhere a day begins and ends at other times. */
export const queryOf = ({ start, end }: WholeRange): string => {
  const [first, last] = [dayjs(start).subtract(1, 'day'), dayjs(end).add(1, 'day')];
  return `time_start=${first.startOf('day').unix()}&time_end=${last.endOf('day').unix()}`;
};

/** Whether something that goes on from one time to another touches the days. Without its times nobody knows: then it does. */
export const touches = ({ start, end }: WholeRange, from: number, until: number): boolean =>
  !Number.isFinite(from) || (from <= dayjs(end).endOf('day').valueOf() && until >= dayjs(start).valueOf());
