import { useState } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';

import { dayjs } from '../../core/utils/dayjs';
import type { ServiceTime } from '../../core/utils/shownTimes';
import { applicationInfo } from '../../platform/applicationInfo';
import { TimePicker } from '../../platform/TimePicker';
import { buttonStyles } from '../buttons/Button';
import { selectDistanceMeasurementStyle } from '../pickers/selectDistanceMeasurementStyle';
import { BottomModal } from '../sheets/BottomModal';
import { Margin, Padding } from '../styles/sizes';
import { InputValidationErrorMessage } from './InputValidationErrorMessage';
import { TimePickerDisplay } from './KeyboardType';
import { genLabelStyle, type LabeledFieldProps, PickedValue } from './PickedValue';
import { handleUnexpectedInputTimePicker, isReadableTime } from './pickerInputHelpers';

interface CustomClockModalProps {
  displayType?: TimePickerDisplay;
  is24Hour?: boolean;
  onCancel: () => void;
  onSelectTime: (moment: Date) => void;
  /** The moment to start from; midnight of today when absent. */
  selectedTime?: ServiceTime;
}

const readStart = (time?: ServiceTime): Date =>
  time === undefined ? dayjs().startOf('day').toDate() : dayjs.utc(time).toDate();

const ClockDialog = (props: CustomClockModalProps) => {
  const { displayType = TimePickerDisplay.Default, is24Hour = false, selectedTime } = props;
  return (
    <TimePicker
      value={readStart(selectedTime)}
      display={displayType}
      is24Hour={is24Hour}
      onSelect={props.onSelectTime}
      onCancel={props.onCancel}
    />
  );
};

const ClockSheet = ({ selectedTime, onSelectTime, onCancel }: CustomClockModalProps) => {
  const [moment, setMoment] = useState(() => readStart(selectedTime));
  const buttons = [
    {
      label: 'Apply',
      onPress: () => onSelectTime(moment),
      btnStyle: buttonStyles.opacityButtonWithMarginPadding,
      textStyle: selectDistanceMeasurementStyle.white,
    },
    {
      label: 'Cancel',
      onPress: onCancel,
      btnStyle: buttonStyles.cancelButton,
      textStyle: selectDistanceMeasurementStyle.defaultButtonText,
    },
  ];
  return (
    <BottomModal
      isVisible
      automationId="CustomClockModal"
      title="Please select a Time"
      body={<TimePicker testID="DateTimePicker" value={moment} onSelect={setMoment} />}
      buttons={buttons}
      backgroundPress={onCancel}
    />
  );
};

/** The phone's own clock: a dialog on Android, a wheel in a sheet on iOS. */
const CustomClockModal = applicationInfo.os === 'ios' ? ClockSheet : ClockDialog;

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

const styles = StyleSheet.create({
  root: { marginBottom: Margin.Regular },
  labelView: {
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: Margin.Tiny,
    paddingTop: Padding.XSmall,
  },
  labelText: genLabelStyle.labelText,
  inputContainer: { marginBottom: 0 },
});
