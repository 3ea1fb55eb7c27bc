import { StyleSheet } from 'react-native';

import { Colors } from './Colors';

const mark = { width: 24, height: 24, borderRadius: 12 };

/** The marks of the picker lists. The names are the wrong way round and widely used so. */
export const radioButtonStyles = StyleSheet.create({
  /** The chosen row. */
  radioDefault: { ...mark, borderWidth: 8, borderColor: Colors.primary },
  /** Every other row. */
  radioSelected: { ...mark, borderWidth: 1, borderColor: Colors.grayEntryBase },
});
