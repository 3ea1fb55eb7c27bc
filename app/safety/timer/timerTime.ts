import { Time } from '../../core/utils/dayjs';
import { instantOf } from '../../core/utils/instantOf';
import type { EventTimer } from '../types';

/** The milliseconds until a timer's end; negative after it. */
export const getTimeForTimer = ({
  timeStampEnd,
  timeZoneStr,
}: Pick<EventTimer, 'timeStampEnd' | 'timeZoneStr'>): number =>
  instantOf(timeStampEnd, timeZoneStr) - Date.now();

/** Hours, minutes and seconds. A day has no end here: 25 hours stay 25. */
export const getHoursAndMinutes = (
  milliseconds: number,
): [hours: number, minutes: number, seconds: number] => [
  Math.floor(milliseconds / Time.hour),
  Math.floor((milliseconds / Time.minute) % 60),
  Math.floor((milliseconds / Time.second) % 60),
];
