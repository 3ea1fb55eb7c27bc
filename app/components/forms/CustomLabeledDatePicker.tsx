import { useState } from 'react';

import type { ServiceTime } from '../../core/utils/dateTimeUtils';
import { dayjs } from '../../core/utils/dayjs';
import { SVGImageAssets } from '../styles/SVGImageAssets';
import { testProperties } from '../styles/testProperties';
import { CalendarModal } from './CalendarModal';
import { type LabeledFieldProps, PickerField } from './LabeledField';
import { handleUnexpectedInputDatePicker, isReadableTime } from './pickerInputHelpers';

interface Props extends LabeledFieldProps<ServiceTime | null> {
  isMandatory?: boolean;
  /** The calendar of an empty field opens at this day in place of today. */
  openAt?: ServiceTime;
  /** Gets the local midnight of the day in milliseconds. */
  onSelectDate: (uniqueId: string, time: number) => void;
  /** Takes back the day, where none has to be given. */
  onClear?: () => void;
}

/** A date that is chosen in a calendar. */
export const CustomLabeledDatePicker = (props: Props) => {
  const { uniqueId, onSelectDate, defaultValue, openAt, ...field } = props;
  const [isOpen, setIsOpen] = useState(false);
  const setDate = (day: string) => {
    setIsOpen(false);
    onSelectDate(uniqueId, dayjs(day).valueOf());
  };
  return (
    <>
      <PickerField
        {...field}
        value={handleUnexpectedInputDatePicker(defaultValue)}
        isEmpty={!isReadableTime(defaultValue)}
        icon={<SVGImageAssets.Calendar />}
        automation={testProperties('TouchableOpacityDatePicker', true)}
        onPress={() => setIsOpen(true)}
      />
      {isOpen && (
        <CalendarModal
          selectedDate={defaultValue}
          openAt={openAt}
          close={() => setIsOpen(false)}
          setDate={setDate}
        />
      )}
    </>
  );
};
