/*
 * Shows a pressable row with the chosen time and, while open, a spinner picker inside the same
 * view. A pick is kept locally as a Date, which feeds both the row and the picker, and goes to the
 * parent through onAnswer as formatted text. Nothing is reported before a pick, so opening or
 * cancelling the picker leaves the parent's answer as it was.
 */
import { useState } from 'react';
import { Text, TouchableOpacity, View } from 'react-native';

import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { isIOS } from '../../core/config/isIOS';
import { TimePickerDisplay } from '../../core/config/TimePickerDisplay';
import { dayjs } from '../../core/utils/dayjs';
import { formatMilitaryTime } from '../../core/utils/shownTimes';
import { TimeFormat } from '../../core/utils/TimeFormat';
import { localeStrings } from '../../localization/localeStrings';
import { TimePicker } from '../../platform/TimePicker';
import { alertResponseFollowUpStyle as styles } from '../styles/alertResponseFollowUpStyle';
import type { FollowUpAnswer } from './FollowUpAnswer';

interface Props {
  onAnswer: (answer: FollowUpAnswer) => void;
}

/** A field that opens and closes the phone's time picker. */
export const FollowUpTime = ({ onAnswer }: Props) => {
  // The initializer runs on the first render only, so the picker's starting value stays put across
  // re-renders instead of moving with the clock.
  const [now] = useState(() => new Date());
  const [moment, setMoment] = useState<Date>();
  const [isOpen, setIsOpen] = useState(false);
  const pick = (picked: Date) => {
    // On iOS the picker stays open after a pick, so further picks each replace the answer;
    // elsewhere the first pick closes it.
    setIsOpen(isIOS);
    setMoment(picked);
    onAnswer({ text: formatMilitaryTime(picked) });
  };
  return (
    <View>
      <TouchableOpacity
        {...testProperties('inpTimeMilitary', true)}
        role="button"
        style={styles.timeRow}
        onPress={() => setIsOpen(!isOpen)}
      >
        <Text {...testProperties('txtSelectedTime')} style={styles.time}>
          {moment ? dayjs(moment).format(TimeFormat.TIME_MILITARY_PATTERN) : localeStrings.timePlaceholder}
        </Text>
        <SVGImageAssets.TimePickerIcon {...testProperties('imgTimePickerIcon')} />
      </TouchableOpacity>
      {isOpen && (
        <TimePicker
          testID={testProperties('dtpSelectedTime').testID}
          value={moment ?? now}
          display={TimePickerDisplay.Spinner}
          onSelect={pick}
          onCancel={() => setIsOpen(false)}
        />
      )}
    </View>
  );
};
