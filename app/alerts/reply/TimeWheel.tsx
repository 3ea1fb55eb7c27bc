import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { WheelPicker } from '../../components/pickers/WheelPicker';
import { dayjs } from '../../core/utils/dayjs';
import { localeStrings } from '../../localization/localeStrings';
import { LeftToRightView } from '../../platform/views/LeftToRightView';

const halfDay = 12;
const twoDigits = (number: number): string => String(number).padStart(2, '0');
const numbersBelow = (count: number, label: (number: number) => string = twoDigits) =>
  Array.from({ length: count }, (_, number) => ({ label: label(number), value: String(number) }));

const minutes = numbersBelow(60);
const hours = numbersBelow(24);
const hoursOfHalf = numbersBelow(halfDay, (hour) => String(hour || halfDay));

/** Whether times are written as 1:00 PM where the person lives, and not as 13:00. */
const hasHalves = (): boolean => !dayjs().hour(13).minute(0).format('LT').includes('13');
/** Where the language has a word for each part of the day, the words go with the hour. */
const halvesAt = (hour: number) =>
  numbersBelow(2, (half) =>
    dayjs()
      .hour((hour % halfDay) + half * halfDay)
      .format('A'),
  );

interface TimeWheelProps {
  /** What a screen reader calls the wheels. */
  label?: string;
  /** "HH:mm" */
  value: string;
  onChange: (time: string) => void;
}

/** The wheels may turn at the same time: each changes its own part of what the others have left. */
const useTime = ({ value, onChange }: TimeWheelProps) => {
  const [initialHour = 0, initialMinute = 0] = value.split(':').map(Number);
  const [hour, setHour] = useState(initialHour);
  const [minute, setMinute] = useState(initialMinute);
  const report = useEffectEvent((time: string) => {
    if (time !== value) onChange(time);
  });
  useEffect(() => report(`${twoDigits(hour)}:${twoDigits(minute)}`), [hour, minute]);
  return { hour, minute, setHour, setMinute };
};

/** The hour, the minute and, where the day has two halves, its half: a wheel for each. */
export const TimeWheel = (props: TimeWheelProps) => {
  const { hour, minute, setHour, setMinute } = useTime(props);
  const isHalved = hasHalves();
  const hoursInRound = isHalved ? halfDay : 2 * halfDay;
  return (
    <LeftToRightView style={styles.wheels}>
      <View style={styles.wheel}>
        <WheelPicker
          label={`${props.label} ${localeStrings.hoursText}`}
          automationId="Hour"
          items={isHalved ? hoursOfHalf : hours}
          value={String(hour % hoursInRound)}
          itemPosition="flex-end"
          selectLineStyle={styles.first}
          onValueChange={(picked) => setHour((before) => before - (before % hoursInRound) + Number(picked))}
        />
      </View>
      <View style={styles.wheel}>
        <WheelPicker
          label={`${props.label} ${localeStrings.minutesText}`}
          automationId="Minute"
          items={minutes}
          value={String(minute)}
          itemPosition={isHalved ? 'center' : 'flex-start'}
          selectLineStyle={isHalved ? styles.middle : styles.last}
          onValueChange={(picked) => setMinute(Number(picked))}
        />
      </View>
      {isHalved && (
        <View style={styles.wheel}>
          <WheelPicker
            label={props.label}
            automationId="Half"
            items={halvesAt(hour)}
            value={String(Math.floor(hour / halfDay))}
            itemPosition="flex-start"
            selectLineStyle={styles.last}
            onValueChange={(picked) => setHour((before) => (before % halfDay) + Number(picked) * halfDay)}
          />
        </View>
      )}
    </LeftToRightView>
  );
};

const styles = StyleSheet.create({
  wheels: { height: 200, flexDirection: 'row', justifyContent: 'center' },
  wheel: { flex: 1 },
  /** The marks of the wheels make one. */
  first: { borderTopRightRadius: 0, borderBottomRightRadius: 0 },
  middle: { borderRadius: 0 },
  last: { borderTopLeftRadius: 0, borderBottomLeftRadius: 0 },
});
