import { useState } from 'react';

import { TimePickerDisplay } from '../../core/config/TimePickerDisplay';
import { dayjs } from '../../core/utils/dayjs';
import type { ServiceTime } from '../../core/utils/shownTimes';
import { applicationInfo } from '../../platform/applicationInfo';
import { TimePicker } from '../../platform/TimePicker';
import { buttonStyles } from '../common/buttonStyles';
import { selectDistanceMeasurementStyle } from '../common/selectDistanceMeasurementStyle';
import { BottomModal } from '../dialogs/BottomModal';

interface Props {
  displayType?: TimePickerDisplay;
  is24Hour?: boolean;
  onCancel: () => void;
  onSelectTime: (moment: Date) => void;
  /** The moment to start from; midnight of today when absent. */
  selectedTime?: ServiceTime;
}

const readStart = (time?: ServiceTime): Date =>
  time === undefined ? dayjs().startOf('day').toDate() : dayjs.utc(time).toDate();

const ClockDialog = (props: Props) => {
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

const ClockSheet = ({ selectedTime, onSelectTime, onCancel }: Props) => {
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
export const CustomClockModal = applicationInfo.os === 'ios' ? ClockSheet : ClockDialog;
