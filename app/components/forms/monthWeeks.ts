import { dayjs } from '../../core/utils/dayjs';

const two = (day: number): string => String(day).padStart(2, '0');

/** The weeks of a month from Sunday on, given its first day; the places before and after it are empty. */
export const monthWeeks = (firstDay: string): (string | undefined)[][] => {
  const first = dayjs(firstDay);
  const weeks = Math.ceil((first.day() + first.daysInMonth()) / 7);
  return Array.from({ length: weeks }, (_week, week) =>
    Array.from({ length: 7 }, (_place, place) => {
      const day = week * 7 + place - first.day() + 1;
      return day >= 1 && day <= first.daysInMonth() ? `${firstDay.slice(0, 8)}${two(day)}` : undefined;
    }),
  );
};
