import { useState } from 'react';

import type { ServiceTime } from '../../core/utils/dateTimeUtils';
import { dayjs } from '../../core/utils/dayjs';
import { applicationInfo } from '../../platform/device/applicationInfo';
import { TimePicker } from '../../platform/views/TimePicker';
import { BottomModal } from '../sheets/BottomModal';
import { SVGImageAssets } from '../styles/SVGImageAssets';
import { TimePickerDisplay } from './KeyboardType';
import { type LabeledFieldProps, PickerField } from './LabeledField';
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
    { label: 'Apply', look: 'filled' as const, onPress: () => onSelectTime(moment) },
    { label: 'Cancel', look: 'plain' as const, onPress: onCancel },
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
  /** The time's zone, shown behind it. */
  zone?: string;
  /** Gets the moment in milliseconds: the picked time on the day of the value, or on today. */
  onSelectItem: (uniqueId: string, time: number) => void;
  /** Takes back the time, where none has to be given. */
  onClear?: () => void;
}

const toWholeSeconds = (moment: Date): number => Math.floor(moment.getTime() / 1000) * 1000;

/** A time of day that is chosen on a clock. */
export const CustomLabeledTimePicker = (props: Props) => {
  const { uniqueId = '', isRequired, zone, defaultValue, onSelectItem, ...field } = props;
  /** The moment when the clock was opened. */
  const [opened, setOpened] = useState<number>();
  const close = () => setOpened(undefined);
  const selectTime = (moment: Date) => {
    close();
    onSelectItem(uniqueId, toWholeSeconds(moment));
  };
  return (
    <>
      <PickerField
        {...field}
        isMandatory={isRequired}
        value={[handleUnexpectedInputTimePicker(defaultValue), zone].filter(Boolean).join(' ')}
        isEmpty={!isReadableTime(defaultValue)}
        icon={<SVGImageAssets.TimePickerIcon width={20} height={20} />}
        automation={{ testID: 'btnCustomLabeledTimePicker' }}
        onPress={() => setOpened(Date.now())}
      />
      {opened !== undefined && (
        <CustomClockModal
          selectedTime={isReadableTime(defaultValue) ? defaultValue : opened}
          onCancel={close}
          onSelectTime={selectTime}
        />
      )}
    </>
  );
};
