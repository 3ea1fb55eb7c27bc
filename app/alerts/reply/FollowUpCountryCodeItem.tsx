/*
 * Draws one row of the country list, with a radio mark, the name and the dial code. The row finds
 * out from the store whether it is the marked one, so the list need not pass that down.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';

import type { DialCode } from '../../auth/types';
import { followUpCountryCodeStyles as styles } from '../../components/styles/followUpCountryCodeStyles';
import { radioButtonStyles } from '../../components/styles/radioButtonStyles';
import { testProperties } from '../../components/styles/testProperties';
import { useAppSelector } from '../../core/store/useAppSelector';
import { selectFollowUpCountryCodeItem } from './selectFollowUpCountryCodeItem';

interface Props {
  item: DialCode;
}

/**
 * Thanks to memo and a selector that returns a boolean, a row renders again only if its item or
 * its own result changes. When the mark moves, the rows whose result stays the same are left
 * alone.
 */
export const FollowUpCountryCodeItem = memo(function FollowUpCountryCodeItem({ item }: Props) {
  const { code, name, dial_code: dialCode } = item;
  const isMarked = useAppSelector(
    ({ alertDetailReducer }) =>
      selectFollowUpCountryCodeItem(alertDetailReducer.followUpCodeToSelect?.code) === code,
  );
  return (
    <View style={[styles.flexRowCenterStyle, styles.itemContainer]}>
      <View
        {...testProperties(`optFollowUpCountry${code}`)}
        style={isMarked ? radioButtonStyles.radioDefault : radioButtonStyles.radioSelected}
      />
      <View style={styles.itemWidth}>
        <Text {...testProperties(`txtFollowUpCountry${code}`)} style={[styles.textBold14, styles.itemTitle]}>
          {name}
        </Text>
      </View>
      <View style={styles.itemCodeContainer}>
        <Text {...testProperties(`txtFollowUpCode${code}`)} style={styles.textRegular14}>
          {dialCode}
        </Text>
      </View>
    </View>
  );
});
