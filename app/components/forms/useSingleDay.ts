import { useState } from 'react';

import { makeSingleSelection, type SingleSelection } from '../../core/utils/datePicker';
import { dayjs } from '../../core/utils/dayjs';
import type { ServiceTime } from '../../core/utils/shownTimes';
import { isReadableTime } from './pickerInputHelpers';
import { readTypedDay } from './readTypedDay';

/** Today where the field has no value yet; nothing where its value is no date. */
const readSelection = (value?: ServiceTime | null): SingleSelection =>
  value === undefined || isReadableTime(value) ? { selectedDate: dayjs(value).format('YYYY-MM-DD') } : {};

/** The one day of a calendar: pressed in the list, or typed into the header. */
export const useSingleDay = (value?: ServiceTime | null) => {
  const [dateString, setDateString] = useState('');
  const [isEditable, setIsEditable] = useState(false);
  const [selectedDays, setSelectedDays] = useState(() => readSelection(value));
  const [dateFromText, setDateFromText] = useState<SingleSelection>({});

  const onClear = () => {
    setDateString('');
    setSelectedDays({});
    setDateFromText({});
  };
  const onDayPress = (day: string) => {
    setIsEditable(false);
    makeSingleSelection(setSelectedDays, setDateString, day, onClear);
  };
  const startTyping = () => {
    if (dateFromText.selectedDate) onClear();
    setIsEditable(true);
  };
  /** A text that is no date stays in the header and marks nothing. */
  const finishTyping = () => {
    setIsEditable(false);
    const selectedDate = isEditable ? readTypedDay(dateString) : undefined;
    if (!selectedDate) return;
    setDateFromText({ selectedDate });
    setSelectedDays({ selectedDate });
  };
  // The header's date comes first: a typed one may not be marked yet.
  const chosenDay = dateString ? readTypedDay(dateString) : selectedDays.selectedDate;
  return {
    typing: { dateString, setDateString, isEditable, startTyping, finishTyping },
    selectedDays,
    chosenDay,
    onClear,
    onDayPress,
  };
};
