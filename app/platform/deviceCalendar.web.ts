import { recordEvent } from './browser/phoneEvents';
import type { DeviceCalendar } from './deviceCalendar.types';

export const deviceCalendar: DeviceCalendar = {
  addEntry: (entry) => {
    recordEvent('calendar', entry.title, { ...entry });
    return Promise.resolve(true);
  },
};
