import library from 'dayjs';
import advancedFormat from 'dayjs/plugin/advancedFormat';
import calendar from 'dayjs/plugin/calendar';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import localizedFormat from 'dayjs/plugin/localizedFormat';
import relativeTime from 'dayjs/plugin/relativeTime';
import utc from 'dayjs/plugin/utc';

library.extend(advancedFormat);
library.extend(calendar);
library.extend(customParseFormat);
library.extend(localizedFormat);
library.extend(relativeTime);
library.extend(utc);

/** The date library with all that the application uses. The language service sets its locale. */
export const dayjs = library;
