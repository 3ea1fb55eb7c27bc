/** All helpers for dates and times under one name; each stands in the file of its job. */
export { dateOrder as format } from './dateOrder';
export * from './datePicker';
export * from './rangePicker';
export * from './shownTimes';
export { TimeFormat } from './TimeFormat';
export * from './typedDates';
