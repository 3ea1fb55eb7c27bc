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
  /** Gets the local midnight of the day in milliseconds. */
  onSelectDate: (uniqueId: string, time: number) => void;
}

/** A date that is chosen in a calendar. */
export const CustomLabeledDatePicker = ({ uniqueId, onSelectDate, defaultValue, ...field }: Props) => {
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
        <CalendarModal selectedDate={defaultValue} close={() => setIsOpen(false)} setDate={setDate} />
      )}
    </>
  );
};
