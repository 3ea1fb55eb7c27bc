import { StyleSheet } from 'react-native';

import { Touchable } from '../../components/buttons/Touchable';
import { Colors } from '../../components/styles/Colors';
import { Margin, Padding } from '../../components/styles/sizes';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import { dayjs, TimeFormat } from '../../core/utils/dayjs';

/** A trip of which no part is known has no days. */
export const showDay = (time = NaN): string =>
  Number.isFinite(time) ? dayjs(time).format(TimeFormat.LOCALE_DATE_FORMAT) : '---';

interface Props {
  title: string;
  text: string;
  days: string;
  onPress: () => unknown;
}

/** A trip in a list, booked by the agency or by the person. */
export const TripRow = ({ title, text, days, onPress }: Props) => (
  <Touchable
    {...testProperties('handleItemPressTravelItem', true)}
    role="button"
    style={styles.row}
    onPress={onPress}
  >
    <Text kind="strong" numberOfLines={1}>
      {title}
    </Text>
    <Text kind="detail" numberOfLines={1}>
      {text}
    </Text>
    <Text kind="caption" style={styles.days}>
      {days}
    </Text>
  </Touchable>
);

const styles = StyleSheet.create({
  row: {
    marginBottom: Margin.Small,
    padding: Padding.Medium,
    borderRadius: 10,
    backgroundColor: Colors.white,
    boxShadow: '0px 2px 5px rgba(0,0,0,0.18)',
  },
  days: { marginTop: Margin.Tiny },
});
