import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../components/styles/Colors';
import { SVGImageAssets } from '../../../components/styles/SVGImageAssets';
import { testProperties } from '../../../components/styles/testProperties';

/** Stands before the name of a country or a city. */
export const CountryIcon = () => (
  <View {...testProperties('conCountryIcon', true)} aria-hidden style={styles.square}>
    <SVGImageAssets.World {...testProperties('imgCountryIcon')} width={20} height={20} />
  </View>
);

const styles = StyleSheet.create({
  square: {
    width: 30,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    marginEnd: 12,
    borderRadius: 10,
    backgroundColor: Colors.primary,
  },
});
