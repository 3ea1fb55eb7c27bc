export interface CalendarEntry {
  title: string;
  startDate: Date;
  endDate: Date;
  location?: string;
  notes?: string;
}

export interface DeviceCalendar {
  /** Lets the person save the entry; answers whether it was saved. */
  addEntry(entry: CalendarEntry): Promise<boolean>;
}
