import { View } from 'react-native';

import { WheelPicker } from '../../components/common/WheelPicker';
import { dayjs } from '../../core/utils/dayjs';
import { responseModalStyle as styles } from '../styles/responseModalStyle';

const numbersBelow = (count: number): string[] =>
  Array.from({ length: count }, (_, number) => String(number).padStart(2, '0'));

const minutes = numbersBelow(60).map((value) => ({ label: value, value }));

/** "2 PM" where people write so, else "14". */
const hours = () => {
  const hasHalves = !dayjs().hour(13).format('LT').includes('13');
  return numbersBelow(24).map((value) => ({
    label: hasHalves ? dayjs().hour(Number(value)).format('h A') : value,
    value,
  }));
};

interface Props {
  /** "HH:mm" */
  value: string;
  onChange: (time: string) => void;
}

export const TimeWheel = ({ value, onChange }: Props) => {
  const [hour, minute] = value.split(':');
  return (
    <View style={styles.timeWheels}>
      <View style={styles.timeWheel}>
        <WheelPicker
          automationId="Hour"
          items={hours()}
          value={hour}
          itemPosition="flex-end"
          onValueChange={(picked) => onChange(`${picked}:${minute}`)}
        />
      </View>
      <View style={styles.timeWheel}>
        <WheelPicker
          automationId="Minute"
          items={minutes}
          value={minute}
          itemPosition="flex-start"
          onValueChange={(picked) => onChange(`${hour}:${picked}`)}
        />
      </View>
    </View>
  );
};
