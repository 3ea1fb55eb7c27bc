import { StyleSheet } from 'react-native';

import { Colors } from './Colors';
import { commonLayoutStyle } from './commonLayoutStyle';

/** The rows of the country-code and language pickers, with the common layout. */
export const followUpCountryCodeStyles = {
  ...commonLayoutStyle,
  ...StyleSheet.create({
    itemContainer: { flexDirection: 'row', paddingHorizontal: 16, paddingVertical: 12 },
    itemTitle: { paddingHorizontal: 16 },
    itemWidth: { width: '75%', alignItems: 'flex-start' },
    itemCodeContainer: { flex: 1, alignItems: 'flex-end' },
    listItemDivider: {
      width: '100%',
      marginStart: 16,
      borderBottomWidth: 0.5,
      borderBottomColor: Colors.dividerGray,
    },
  }),
};
