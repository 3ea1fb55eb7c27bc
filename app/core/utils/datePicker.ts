/*
 * Holds the selection rules and field texts of a date picker, which keeps days as "YYYY-MM-DD" and
 * shows them in the order of the chosen language.
 */
import { localeStrings } from '../../localization/localeStrings';
import { Constants } from '../config/Constants';
import { dateOrder } from './dateOrder';
import type { DateRange } from './rangePicker';
import { formatDateString } from './typedDates';

/** Days are texts "YYYY-MM-DD". */
export interface SingleSelection {
  selectedDate?: string;
}

export const makeSingleSelection = (
  setSelection: (selection: SingleSelection) => void,
  setText: (text: string) => void,
  day: string,
  before: () => void,
): void => {
  // Runs ahead of both setters, so whatever it changes is in place before the new day is.
  before();
  setText(formatDateString(day, dateOrder()));
  setSelection({ selectedDate: day });
};

export const checkDateForSingleSelection = (
  selection: SingleSelection,
  day: string,
): { isSelected: boolean } => ({
  isSelected: selection.selectedDate === day,
});

/**
 * Single mode passes without a look at the days. Otherwise a tapped start needs a tapped end or a
 * typed start beside it, or both typed days must be there.
 */
export const bothDatesSelected = (tapped: DateRange, typed: DateRange, mode: string): boolean =>
  mode === Constants.singleDateSelection ||
  Boolean(tapped.startingDay && (tapped.endingDay || typed.startingDay)) ||
  Boolean(typed.startingDay && typed.endingDay);

export const placeHolderColor = (isEditable: boolean): string => (isEditable ? '#808080' : 'white');

export const placeHolderText = (isEditable: boolean): string =>
  isEditable ? dateOrder() : localeStrings.pickDateText;
