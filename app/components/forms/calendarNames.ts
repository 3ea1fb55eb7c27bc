import { dayjs } from '../../core/utils/dayjs';

/** Any week: this one begins on a Sunday. */
const week = [1, 2, 3, 4, 5, 6, 7].map((day) => new Date(2023, 0, day));

/** How the chosen language writes weekdays (by one letter), months and days. */
export const calendarNames = () => {
  const format = (options: Intl.DateTimeFormatOptions) =>
    new Intl.DateTimeFormat(dayjs.locale(), { calendar: 'gregory', numberingSystem: 'latn', ...options });
  const weekday = format({ weekday: 'narrow' });
  const month = format({ year: 'numeric', month: 'long' });
  const day = format({ year: 'numeric', month: 'long', day: 'numeric' });
  return {
    weekdays: week.map((date) => weekday.format(date)),
    nameMonth: (date: Date) => month.format(date),
    nameDay: (date: Date) => day.format(date),
  };
};

export type CalendarNames = ReturnType<typeof calendarNames>;
