import { StyleSheet, type ViewStyle } from 'react-native';

import { applicationInfo } from '../../platform/applicationInfo';
import { inputBase } from '../common/inputBase';
import { Colors } from '../styles/Colors';
import { FontFamily } from '../styles/FontFamily';
import { FontSize } from '../styles/FontSize';
import { genLabelStyle } from './genLabelStyle';

const textInput = {
  flex: 1,
  minWidth: 0,
  paddingVertical: applicationInfo.os === 'ios' ? 8 : 0,
  color: Colors.blackBoldText,
  fontFamily: FontFamily.LATO_REGULAR,
  fontSize: FontSize.Medium,
  ...inputBase,
} as const;

/** The date field. */
export const componentStyle = {
  inputContainer: (isReadonly: boolean): ViewStyle => ({
    flexDirection: 'row',
    alignItems: 'center',
    marginBottom: 10,
    borderBottomWidth: 1,
    borderBottomColor: isReadonly ? Colors.white : Colors.grayEntryBase,
  }),
  ...StyleSheet.create({
    root: { justifyContent: 'center' },
    labelText: genLabelStyle.labelText,
    textInput,
    textInputError: { ...textInput, color: Colors.red },
    datePickerIcon: { marginHorizontal: 8 },
  }),
};
