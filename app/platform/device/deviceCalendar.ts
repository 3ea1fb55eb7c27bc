import {
  createEventAsync,
  EntityTypes,
  getCalendarsAsync,
  getEventsAsync,
  requestCalendarPermissionsAsync,
} from 'expo-calendar/legacy';

import type { CalendarEntry, DeviceCalendar } from './deviceCalendar.types';

/** The person's own one; others can hold holidays or belong to somebody else. */
const findCalendar = async (): Promise<string> => {
  const calendars = (await getCalendarsAsync(EntityTypes.EVENT)).filter((each) => each.allowsModifications);
  const calendar = calendars.find(({ isPrimary }) => isPrimary) ?? calendars[0];
  if (!calendar) throw new Error('The phone has no calendar to write into');
  return calendar.id;
};

const hasEntry = async (id: string, { title, startDate, endDate }: CalendarEntry): Promise<boolean> => {
  const events = await getEventsAsync([id], startDate, endDate);
  return events.some((event) => {
    const start = new Date(event.startDate).getTime();
    // A phone with digits of its own writes them there, too.
    return event.title === title && (Number.isNaN(start) || start === startDate.getTime());
  });
};

export const deviceCalendar: DeviceCalendar = {
  addEntry: async (entry) => {
    const { granted } = await requestCalendarPermissionsAsync();
    if (!granted) return 'refused';
    const id = await findCalendar();
    if (!(await hasEntry(id, entry))) await createEventAsync(id, { ...entry });
    return 'saved';
  },
};
