import { dateOrder } from './dateOrder';
import { dayjs, TimeFormat } from './dayjs';

export const DateFormatType = Object.freeze({
  DayMonthLongYear: 0,
  LongYearMonthDay: 1,
  MonthDayLongYear: 2,
} as const);
export type DateFormatType = (typeof DateFormatType)[keyof typeof DateFormatType];

const dayPattern = 'YYYY-MM-DD';
const maximumMonths = 60;

const isDay = (text: string): boolean => dayjs(text, dayPattern, true).isValid();
const monthsFromNow = (day: string): number => Math.abs(dayjs().diff(dayjs(day, dayPattern), 'month'));

const readPlace = (text: string, order: string, place: 'YYYY' | 'MM' | 'DD'): string => {
  const start = order.indexOf(place);
  return start < 0 ? '' : text.slice(start, start + place.length);
};

/** A date that isn't typed to its end is judged by the parts that are. */
const isBeginningOfDay = (text: string, order: string): boolean => {
  const complete = (place: 'MM' | 'DD') => {
    const part = readPlace(text, order, place);
    return part.length === 2 ? part : '01';
  };
  return text !== '' && isDay(`2024-${complete('MM')}-${complete('DD')}`);
};

/** A typed date as a day; a text that is too short gives one that is no date. */
export const formatSelectedDays = (text: string, order: string): string =>
  ['YYYY', 'MM', 'DD'].every((place) => order.includes(place))
    ? `${readPlace(text, order, 'YYYY')}-${readPlace(text, order, 'MM')}-${readPlace(text, order, 'DD')}`
    : '';

export const formatDateString = (day: string, order: string): string =>
  order.replace('YYYY', day.slice(0, 4)).replace('MM', day.slice(5, 7)).replace('DD', day.slice(8, 10));

/** A date of another order as "MM/DD/YYYY"; nothing for one that has this order already. */
export const dateToStandard = (type: DateFormatType, text: string): string | undefined => {
  if (type === DateFormatType.DayMonthLongYear)
    return `${text.slice(3, 5)}/${text.slice(0, 2)}/${text.slice(6, 10)}`;
  if (type === DateFormatType.LongYearMonthDay)
    return `${text.slice(5, 7)}/${text.slice(8, 10)}/${text.slice(0, 4)}`;
  return undefined;
};

/** The whole months between now and a date "MM/DD/YYYY"; a date within five years is reported as a day. */
export const getMonthDiff = (text: string, onDay?: (day: string) => void): number | undefined => {
  const date = dayjs(text, TimeFormat.SHORT_DATE, true);
  if (!date.isValid()) return undefined;
  const months = monthsFromNow(date.format(dayPattern));
  if (months <= maximumMonths) onDay?.(date.format(dayPattern));
  return months;
};

/** Whether a date typed in the order of the language is acceptable, or can still become so. */
export const checkDate = (text: string, order = dateOrder()): boolean => {
  if (text.length < order.length) return isBeginningOfDay(text, order);
  if (text.length > order.length) return false;
  const day = formatSelectedDays(text, order);
  return isDay(day) && monthsFromNow(day) <= maximumMonths;
};

/** Both give nothing for equal dates. */
export const returnEarlyDate = <Time extends string | number | Date>(a: Time, b: Time): Time | undefined => {
  const difference = dayjs(a).diff(b);
  if (difference === 0) return undefined;
  return difference < 0 ? a : b;
};
export const returnLaterDate = <Time extends string | number | Date>(a: Time, b: Time): Time | undefined => {
  const difference = dayjs(a).diff(b);
  if (difference === 0) return undefined;
  return difference > 0 ? a : b;
};
