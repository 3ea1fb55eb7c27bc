import { StyleSheet } from 'react-native';

import { Colors } from '../styles/Colors';
import { Padding } from '../styles/Padding';
import { inputBase } from './inputBase';

export const searchBarStyle = StyleSheet.create({
  band: { padding: Padding.Small, backgroundColor: Colors.offWhite },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 6,
    backgroundColor: Colors.white,
    boxShadow: '2px 2px 4px rgba(0,0,0,0.15)',
  },
  icon: { margin: 8 },
  input: { flex: 1, minHeight: 40, paddingVertical: 0, ...inputBase },
});
