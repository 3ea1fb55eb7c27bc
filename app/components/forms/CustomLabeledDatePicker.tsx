import { useState } from 'react';
import { View } from 'react-native';

import { dayjs } from '../../core/utils/dayjs';
import type { ServiceTime } from '../../core/utils/shownTimes';
import { testProperties } from '../styles/testProperties';
import { CalendarModal } from './CalendarModal';
import { InputValidationErrorMessage } from './InputValidationErrorMessage';
import { componentStyle, FieldLabel, type LabeledFieldProps, PickedValue } from './PickedValue';
import { handleUnexpectedInputDatePicker } from './pickerInputHelpers';

interface Props extends LabeledFieldProps<ServiceTime | null> {
  isMandatory?: boolean;
  /** Gets the local midnight of the day in milliseconds. */
  onSelectDate: (uniqueId: string, time: number) => void;
}

/** A date that is chosen in a calendar. */
export const CustomLabeledDatePicker = (props: Props) => {
  const { label, uniqueId, isMandatory, onSelectDate, defaultValue, readonly = false, errorMessage } = props;
  const [isOpen, setIsOpen] = useState(false);
  const setDate = (day: string) => {
    setIsOpen(false);
    onSelectDate(uniqueId, dayjs(day).valueOf());
  };
  return (
    <>
      <View style={componentStyle.root}>
        <FieldLabel label={label} isMandatory={isMandatory} />
        <PickedValue
          text={handleUnexpectedInputDatePicker(defaultValue)}
          readonly={readonly}
          automation={testProperties('TouchableOpacityDatePicker')}
          onPress={() => setIsOpen((wasOpen) => !wasOpen)}
        />
        {isOpen && (
          <CalendarModal selectedDate={defaultValue} close={() => setIsOpen(false)} setDate={setDate} />
        )}
      </View>
      <InputValidationErrorMessage errorMessage={errorMessage} />
    </>
  );
};
