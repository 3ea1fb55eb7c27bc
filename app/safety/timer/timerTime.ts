import { Constants } from '../../core/config/Constants';
import { serviceNow } from '../../core/network/serviceClock';
import { Time } from '../../core/utils/dayjs';
import { instantOf } from '../../core/utils/instantOf';
import type { EventTimer } from '../types';

type TimerEnd = Pick<EventTimer, 'timeStampEnd' | 'timeZoneStr'>;

/** When the service raises the alert, by its own clock. */
export const endOf = ({ timeStampEnd, timeZoneStr }: TimerEnd): number =>
  instantOf(timeStampEnd, timeZoneStr);

/** The milliseconds until a timer's end; negative after it. */
export const getTimeForTimer = (timer: TimerEnd): number => endOf(timer) - serviceNow();

/** So long before a timer's end the phone looks for its position once more: help will go there. */
const lastLookMs = Time.minute;

/** How long until the service is to hear again where the phone is. */
export const getReportPause = (timer: TimerEnd): number => {
  const left = getTimeForTimer(timer) - lastLookMs;
  const { FIVE_MINUTE_MILLISECONDS: usual } = Constants;
  return left < lastLookMs / 2 ? usual : Math.min(left, usual);
};

/** Hours, minutes and seconds. A day has no end here: 25 hours stay 25. */
export const getHoursAndMinutes = (
  milliseconds: number,
): [hours: number, minutes: number, seconds: number] => [
  Math.floor(milliseconds / Time.hour),
  Math.floor((milliseconds / Time.minute) % 60),
  Math.floor((milliseconds / Time.second) % 60),
];

/** The seconds count only in the last hour. */
export const describeTimeLeft = (milliseconds: number): string => {
  const [hours, minutes, seconds] = getHoursAndMinutes(Math.max(milliseconds, 0));
  const parts = [hours > 0 && `${hours} Hours`, minutes > 0 && `${minutes} Minutes`];
  const last = hours === 0 && seconds > 0 && `${seconds} Seconds`;
  return [...parts, last, 'Remaining'].filter(Boolean).join(' ');
};

/** From its last second on a timer isn't shown any more. */
export const isOver = (timer: EventTimer): boolean => getTimeForTimer(timer) < Time.second;
