import { useEffect, useRef } from 'react';
import { TextInput, TouchableOpacity, View } from 'react-native';

import { placeHolderColor, placeHolderText } from '../../core/utils/datePicker';
import { checkDate } from '../../core/utils/typedDates';
import { inputBase } from '../common/inputBase';
import { filterCalendarStyles as styles } from '../styles/filterCalendarStyles';
import { SVGImageAssets } from '../styles/SVGImageAssets';
import { testProperties } from '../styles/testProperties';
import { maskDate } from './maskDate';

export interface TypedDate {
  /** In the order of this phone. */
  dateString: string;
  setDateString: (text: string) => void;
  isEditable: boolean;
  startTyping: () => void;
  /** The person left the field or pressed "done". */
  finishTyping: () => void;
}

const longText = 15;

const validateStyle = (text: string, isEditable: boolean) => {
  if (!isEditable && (text || placeHolderText(false)).length >= longText) return styles.pickDateTextInputLong;
  return !text || checkDate(text) ? styles.pickDateTextInput : styles.invalidPickDateTextInput;
};

/** The large date in a calendar's header, which can be typed after a press on the pen. */
export const PickDateInput = (props: TypedDate) => {
  const { dateString, setDateString, isEditable, startTyping, finishTyping } = props;
  const input = useRef<TextInput>(null);
  useEffect(() => {
    if (isEditable) input.current?.focus();
    else input.current?.blur();
  }, [isEditable]);
  return (
    <View style={styles.headerDateContainer}>
      <TextInput
        {...testProperties('inpPickDate')}
        ref={input}
        style={[validateStyle(dateString, isEditable), inputBase]}
        value={dateString}
        placeholder={placeHolderText(isEditable)}
        placeholderTextColor={placeHolderColor(isEditable)}
        editable={isEditable}
        keyboardType="number-pad"
        returnKeyType="done"
        onFocus={() => isEditable && setDateString('')}
        onBlur={finishTyping}
        onChangeText={(typed) => setDateString(maskDate(typed, dateString))}
      />
      <TouchableOpacity
        {...testProperties('btnPickDateEdit')}
        role="button"
        style={styles.editIconContainer}
        onPress={startTyping}
      >
        <SVGImageAssets.EditIcon width={21} height={21} />
      </TouchableOpacity>
    </View>
  );
};
