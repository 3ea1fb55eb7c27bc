import { readEvents, recordEvent } from '../browser/phoneEvents';
import { readSettings } from '../browser/phoneSettings';
import type { CalendarEntry, DeviceCalendar } from './deviceCalendar.types';

const hasEntry = ({ title, startDate }: CalendarEntry): boolean =>
  readEvents().some(
    ({ kind, detail, data }) =>
      kind === 'calendar' && detail === title && data?.startDate === startDate.toISOString(),
  );

export const deviceCalendar: DeviceCalendar = {
  addEntry: async (entry) => {
    const { calendarPermission } = readSettings();
    if (calendarPermission === 'DENIED') return 'refused';
    if (!hasEntry(entry)) recordEvent('calendar', entry.title, { ...entry });
    return 'saved';
  },
};
