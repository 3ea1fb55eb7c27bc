import { useState } from 'react';
import { Text, TouchableOpacity, View } from 'react-native';

import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { dayjs } from '../../core/utils/dayjs';
import { formatMilitaryTime } from '../../core/utils/shownTimes';
import { TimeFormat } from '../../core/utils/TimeFormat';
import { localeStrings } from '../../localization/localeStrings';
import { alertResponseFollowUpStyle as styles } from '../styles/alertResponseFollowUpStyle';
import type { FollowUpAnswer } from './FollowUpAnswer';
import { TimeWheel } from './TimeWheel';

const { TIME_MILITARY_PATTERN, TIME_MILITARY_BODY_PATTERN } = TimeFormat;

interface Props {
  onAnswer: (answer: FollowUpAnswer) => void;
}

/** A field that opens and closes the wheel for its time. */
export const FollowUpTime = ({ onAnswer }: Props) => {
  const [now] = useState(() => formatMilitaryTime(new Date()));
  const [time, setTime] = useState<string>();
  const [isOpen, setIsOpen] = useState(false);
  const pick = (text: string) => {
    setTime(text);
    onAnswer({ text });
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
          {time
            ? dayjs(time, TIME_MILITARY_BODY_PATTERN).format(TIME_MILITARY_PATTERN)
            : localeStrings.timePlaceholder}
        </Text>
        <SVGImageAssets.TimePickerIcon {...testProperties('imgTimePickerIcon')} />
      </TouchableOpacity>
      {isOpen && (
        <View {...testProperties('dtpSelectedTime', true)}>
          <TimeWheel value={time ?? now} onChange={pick} />
        </View>
      )}
    </View>
  );
};
