/*
 * Puts a text above a wheel of distances and adds the unit to each. The value belongs to the
 * caller: it comes in as a prop, and a turn of the wheel goes out through `setDistance`.
 */
import { StyleSheet, View } from 'react-native';

import { Constants } from '../../core/config/Constants';
import { listDistances } from '../../core/utils/getDistanceString';
import { localeStrings } from '../../localization/localeStrings';
import { Padding } from '../styles/sizes';
import { Text } from '../text/Text';
import { WheelPicker } from './WheelPicker';

interface Props {
  title?: string;
  /** `Constants.KM` or `Constants.MILES`. */
  measurement: string;
  /**
   * One of the texts from `listDistances`; for another the wheel stands on its first row.
   */
  value: string;
  setDistance: (value: string) => void;
  automationId?: string;
}

const styles = StyleSheet.create({
  box: { minHeight: 210, marginBottom: Padding.Regular },
  title: { marginBottom: 40, textAlign: 'center' },
});

/**
 * Whatever isn't miles counts as kilometres. The comparison is with text: "1" gives the singular,
 * "5" the plural.
 */
const unitOf = (measurement: string, value: string): string => {
  if (measurement !== Constants.MILES) return localeStrings.km;
  return value === '1' ? localeStrings.mile : localeStrings.miles;
};

/** Chooses a distance on a wheel. */
export const SelectDistanceMeasurement = (props: Props) => {
  // The empty default still reaches the wheel, whose own default "Common" only replaces
  // `undefined`.
  const { title, measurement, value, setDistance, automationId = '' } = props;
  return (
    <View style={styles.box}>
      <Text id={`txt${automationId}ModalDesc`} style={styles.title}>
        {title}
      </Text>
      <WheelPicker
        label={title}
        items={listDistances(measurement).map((distance) => ({ label: distance, value: distance }))}
        subTitle={(distance) => unitOf(measurement, distance)}
        value={value}
        onValueChange={setDistance}
        automationId={automationId}
      />
    </View>
  );
};
