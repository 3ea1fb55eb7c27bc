export interface CalendarEntry {
  title: string;
  startDate: Date;
  endDate: Date;
  location?: string;
}

export interface DeviceCalendar {
  /**
   * Puts the entry into the person's calendar, unless it is there already. Returns "refused" when the person doesn't
   * let the application do so, and rejects when it didn't work.
   */
  addEntry(entry: CalendarEntry): Promise<'saved' | 'refused'>;
}
