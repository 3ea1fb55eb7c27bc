import { dateOrder } from './dateOrder';
import { dayjs } from './dayjs';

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

/** Whether a typed text is a date, and lies more than five years from today. */
export const isTooFarAway = (text: string, order = dateOrder()): boolean => {
  const day = formatSelectedDays(text, order);
  return text.length === order.length && isDay(day) && monthsFromNow(day) > maximumMonths;
};

/** Whether a date typed in the order of the language is acceptable, or can still become so. */
export const checkDate = (text: string, order = dateOrder()): boolean => {
  if (text.length < order.length) return isBeginningOfDay(text, order);
  if (text.length > order.length) return false;
  return isDay(formatSelectedDays(text, order)) && !isTooFarAway(text, order);
};
