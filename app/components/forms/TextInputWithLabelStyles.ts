import { StyleSheet, type ViewStyle } from 'react-native';

import { inputBase } from '../common/inputBase';
import { Colors } from '../styles/Colors';
import { FontFamily } from '../styles/FontFamily';
import { FontSize } from '../styles/FontSize';
import { Margin } from '../styles/Margin';
import { genLabelStyle } from './genLabelStyle';

export const TextInputWithLabelStyles = {
  root: (isReadonly: boolean): ViewStyle => ({
    marginBottom: Margin.Regular,
    borderBottomWidth: 1,
    borderBottomColor: isReadonly ? Colors.white : Colors.grayEntryBase,
  }),
  ...StyleSheet.create({
    labelView: { flexDirection: 'row', alignItems: 'center', marginTop: Margin.Tiny },
    labelText: genLabelStyle.labelText,
    textInputContainer: { marginTop: Margin.Small },
    textInput: {
      color: Colors.blackBoldText,
      fontFamily: FontFamily.LATO_REGULAR,
      fontSize: FontSize.Medium,
      ...inputBase,
    },
  }),
};
