export interface CalendarDay {
  day: number;
  /** "YYYY-MM-DD" */
  dateString: string;
  state?: 'today';
  /** The whole date in words. */
  name: string;
}
