import { StyleSheet, View } from 'react-native';

import { Constants } from '../../core/config/Constants';
import { localeStrings } from '../../localization/localeStrings';
import { Padding } from '../styles/sizes';
import { Text } from '../text/Text';
import { WheelPicker } from './WheelPicker';

interface Props {
  title?: string;
  /** `Constants.KM` or `Constants.MILES`. */
  measurement: string;
  value: string;
  setDistance: (value: string) => void;
  automationId?: string;
}

const distances = [1, 5, 10, 15, 20, 25, 30, 35, 40, 45, 50].map((distance) => ({
  label: String(distance),
  value: String(distance),
}));

const styles = StyleSheet.create({
  box: { minHeight: 210, marginBottom: Padding.Regular },
  title: { marginBottom: 40, textAlign: 'center' },
});

const unitOf = (measurement: string, value: string): string => {
  if (measurement !== Constants.MILES) return localeStrings.km;
  return value === '1' ? localeStrings.mile : localeStrings.miles;
};

/** Chooses a distance on a wheel. */
export const SelectDistanceMeasurement = (props: Props) => {
  const { title, measurement, value, setDistance, automationId = '' } = props;
  return (
    <View style={styles.box}>
      <Text id={`txt${automationId}ModalDesc`} style={styles.title}>
        {title}
      </Text>
      <WheelPicker
        label={title}
        items={distances}
        subTitle={(distance) => unitOf(measurement, distance)}
        value={value}
        onValueChange={setDistance}
        automationId={automationId}
      />
    </View>
  );
};
