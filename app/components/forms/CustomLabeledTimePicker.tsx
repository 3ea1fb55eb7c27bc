import { useState } from 'react';
import { type StyleProp, Text, type TextStyle, View, type ViewStyle } from 'react-native';

import type { ServiceTime } from '../../core/utils/shownTimes';
import { CustomClockModal } from './CustomClockModal';
import { CustomLabeledTimePickerStyles as styles } from './CustomLabeledTimePickerStyles';
import { InputValidationErrorMessage } from './InputValidationErrorMessage';
import type { LabeledFieldProps } from './LabeledFieldProps';
import { PickedValue } from './PickedValue';
import { handleUnexpectedInputTimePicker, isReadableTime } from './pickerInputHelpers';

interface Props extends Omit<LabeledFieldProps<ServiceTime | null>, 'uniqueId'> {
  uniqueId?: string;
  isRequired?: boolean;
  style?: { labelView?: StyleProp<ViewStyle>; labelText?: StyleProp<TextStyle> };
  /** Gets the moment in milliseconds: the picked time on the day of the value, or on today. */
  onSelectItem: (uniqueId: string, time: number) => void;
}

const toWholeSeconds = (moment: Date): number => Math.floor(moment.getTime() / 1000) * 1000;

/** A time of day that is chosen on a clock. */
export const CustomLabeledTimePicker = (props: Props) => {
  const { label = '', uniqueId = '', isRequired, defaultValue, style, readonly = false } = props;
  /** The moment when the clock was opened. */
  const [opened, setOpened] = useState<number>();
  const close = () => setOpened(undefined);
  const selectTime = (moment: Date) => {
    close();
    props.onSelectItem(uniqueId, toWholeSeconds(moment));
  };
  return (
    <>
      <View style={styles.root}>
        <View style={[styles.labelView, style?.labelView]}>
          <Text style={[styles.labelText, style?.labelText]}>{label}</Text>
          {isRequired && <Text style={[styles.labelText, style?.labelText]}> * </Text>}
        </View>
        <PickedValue
          text={handleUnexpectedInputTimePicker(defaultValue)}
          readonly={readonly}
          automation={{ testID: 'btnCustomLabeledTimePicker' }}
          iconSize={16}
          style={styles.inputContainer}
          onPress={() => setOpened(Date.now())}
        />
        {opened !== undefined && (
          <CustomClockModal
            selectedTime={isReadableTime(defaultValue) ? defaultValue : opened}
            onCancel={close}
            onSelectTime={selectTime}
          />
        )}
      </View>
      <InputValidationErrorMessage errorMessage={props.errorMessage} />
    </>
  );
};
