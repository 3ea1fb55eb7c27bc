export const DateFormatType = Object.freeze({
  DayMonthLongYear: 0,
  LongYearMonthDay: 1,
  MonthDayLongYear: 2,
} as const);
export type DateFormatType = (typeof DateFormatType)[keyof typeof DateFormatType];
