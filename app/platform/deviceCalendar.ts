import { CalendarDialogResultActions, createEventInCalendarAsync } from 'expo-calendar/legacy';

import type { DeviceCalendar } from './deviceCalendar.types';

export const deviceCalendar: DeviceCalendar = {
  addEntry: async (entry) => {
    const { action } = await createEventInCalendarAsync(entry);
    // Android's form doesn't tell more than that it was closed.
    return action === CalendarDialogResultActions.saved || action === CalendarDialogResultActions.done;
  },
};
