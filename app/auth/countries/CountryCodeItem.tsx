import { memo } from 'react';
import { Text, TouchableOpacity, View } from 'react-native';

import { followUpCountryCodeStyles as styles } from '../../components/styles/followUpCountryCodeStyles';
import { radioButtonStyles } from '../../components/styles/radioButtonStyles';
import { testProperties } from '../../components/styles/testProperties';
import { useAppDispatch } from '../../core/store/useAppDispatch';
import { useAppSelector } from '../../core/store/useAppSelector';
import { selectCountryCode } from '../shared/countryCodeReducer';
import type { DialCode } from '../types';
import { selectCountryCodeItem } from './selectCountryCodeItem';

/** A country of the list; a press only marks it. */
export const CountryCodeItem = memo(function CountryCodeItem({ item }: { item: DialCode }) {
  const { code, name, dial_code: dialCode } = item;
  const dispatch = useAppDispatch();
  const isMarked = useAppSelector(
    ({ countryCodeReducer }) => selectCountryCodeItem(countryCodeReducer.codeToSelect) === code,
  );
  return (
    <TouchableOpacity
      {...testProperties(`btn${code}`, true)}
      role="button"
      style={[styles.flexRowCenterStyle, styles.itemContainer]}
      onPress={() => dispatch(selectCountryCode(item))}
    >
      <View
        {...testProperties(`optCountry${code}`)}
        style={isMarked ? radioButtonStyles.radioDefault : radioButtonStyles.radioSelected}
      />
      <View style={styles.itemWidth}>
        <Text
          {...testProperties(`txtCountry${code}`)}
          numberOfLines={1}
          style={[styles.textBold14, styles.itemTitle]}
        >
          {name}
        </Text>
      </View>
      <View style={styles.itemCodeContainer}>
        <Text {...testProperties(`txtCode${code}`)} style={styles.textRegular14}>
          {dialCode}
        </Text>
      </View>
    </TouchableOpacity>
  );
});
