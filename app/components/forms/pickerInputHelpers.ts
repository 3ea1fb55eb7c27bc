/*
 * Turns the value of a date or time field into the text to show, or into a localized prompt when
 * it can't be read. Both formatters ask the same guard first.
 */
import { formatMilitaryTime, type ServiceTime } from '../../core/utils/dateTimeUtils';
import { dayjs, TimeFormat } from '../../core/utils/dayjs';
import { localeStrings } from '../../localization/localeStrings';
import { dayOf } from './dayOf';

/** Whether a date or time field counts as empty; some forms hold "undefined" and "null" as texts. */
export const isUnexpectedInput = (value?: ServiceTime | null): boolean =>
  !value || value === 'undefined' || value === 'null';

/**
 * Emptiness is ruled out first because `dayjs(undefined)` is the current moment, and valid: an
 * empty field would pass as today.
 */
export const isReadableTime = (value?: ServiceTime | null): value is ServiceTime =>
  !isUnexpectedInput(value) && dayjs(value).isValid();

export const handleUnexpectedInputDatePicker = (value?: ServiceTime | null): string =>
  isReadableTime(value)
    ? dayjs(dayOf(value)).format(TimeFormat.LOCALE_DATE_FORMAT)
    : localeStrings.selectValidDate;

export const handleUnexpectedInputTimePicker = (value?: ServiceTime | null): string =>
  isReadableTime(value) ? formatMilitaryTime(value) : localeStrings.selectValidTime;
