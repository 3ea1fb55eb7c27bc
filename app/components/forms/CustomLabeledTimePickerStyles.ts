import { StyleSheet } from 'react-native';

import { Margin } from '../styles/Margin';
import { Padding } from '../styles/Padding';
import { genLabelStyle } from './genLabelStyle';

export const CustomLabeledTimePickerStyles = StyleSheet.create({
  root: { marginBottom: Margin.Regular },
  labelView: {
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: Margin.Tiny,
    paddingTop: Padding.XSmall,
  },
  labelText: genLabelStyle.labelText,
  inputContainer: { marginBottom: 0 },
});
