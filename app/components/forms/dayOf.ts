import type { ServiceTime } from '../../core/utils/dateTimeUtils';
import { dayjs } from '../../core/utils/dayjs';

const writtenDay = /^\d{4}-\d{2}-\d{2}/;

/**
 * The day of a time as "YYYY-MM-DD". A text of a service names its day itself: midnight in Greenwich is still the
 * evening before in America.
 */
export const dayOf = (time: ServiceTime): string =>
  (typeof time === 'string' && writtenDay.exec(time)?.[0]) || dayjs(time).format('YYYY-MM-DD');
