import DateTimePicker, { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { useEffect, useEffectEvent, useState } from 'react';
import { Platform } from 'react-native';

import type { TimePicker as PlatformTimePicker } from './TimePicker.types';

/** Opens once, whatever is drawn again around it. */
const ClockDialog: PlatformTimePicker = ({ value, is24Hour, display, onSelect, onCancel }) => {
  const [options] = useState({ value, is24Hour, display });
  const select = useEffectEvent(onSelect);
  const cancel = useEffectEvent(() => onCancel?.());
  useEffect(() => {
    DateTimePickerAndroid.open({
      ...options,
      mode: 'time',
      onValueChange: (_event, moment) => select(moment),
      onDismiss: () => cancel(),
    });
    return () => void DateTimePickerAndroid.dismiss('time').catch(() => undefined);
  }, [options]);
  return null;
};

const Wheel: PlatformTimePicker = ({ testID, value, onSelect }) => (
  <DateTimePicker
    testID={testID}
    mode="time"
    display="spinner"
    value={value}
    onValueChange={(_event, moment) => onSelect(moment)}
  />
);

export const TimePicker: PlatformTimePicker = Platform.OS === 'ios' ? Wheel : ClockDialog;
