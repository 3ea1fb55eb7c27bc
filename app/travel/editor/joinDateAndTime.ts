import type { Dayjs } from 'dayjs';

import { dayjs } from '../../core/utils/dayjs';
import type { UITimeValue } from '../types';

/** The day of one value at the clock time of the other, both as this phone shows them. */
export const joinDateAndTime = (date: UITimeValue, time: UITimeValue): Dayjs => {
  const clock = dayjs(time);
  return dayjs(date).hour(clock.hour()).minute(clock.minute());
};
