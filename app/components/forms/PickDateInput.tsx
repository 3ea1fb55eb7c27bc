import { StyleSheet, TextInput, View } from 'react-native';

import { dateOrder } from '../../core/utils/dateOrder';
import { toPlainDigits } from '../../core/utils/plainDigits';
import { checkDate, isTooFarAway } from '../../core/utils/typedDates';
import { localeStrings } from '../../localization/localeStrings';
import { Touchable } from '../buttons/Touchable';
import { Colors } from '../styles/Colors';
import { SVGImageAssets } from '../styles/SVGImageAssets';
import { testProperties } from '../styles/testProperties';
import { textKinds } from '../text/Text';
import { inputBase } from './inputBase';

const wholeDate = 8;

const readDigits = (text: string): string => text.replace(/\D/g, '').slice(0, wholeDate);

/** Marks stand between numbers, and behind the last one only when the date is whole. */
const fill = (digits: string, order: string): string => {
  const left = [...digits];
  let text = '';
  for (const place of order) {
    if (left.length === 0 && digits.length < wholeDate) break;
    text += 'DMY'.includes(place) ? left.shift() : place;
  }
  return text;
};

/** "4/" means "04/". */
const completeLastNumber = (typed: string): string =>
  typed.replace(/(^|\D)(\d)(?=\D$)/, (_match, mark: string, digit: string) => `${mark}0${digit}`);

/** A typed date with the marks between its numbers set by themselves. `before` is the text so far. */
export const maskDate = (typed: string, before: string, order = dateOrder()): string => {
  const plain = toPlainDigits(typed);
  if (plain.length > before.length) return fill(readDigits(completeLastNumber(plain)), order);
  const digits = readDigits(plain);
  // Deleting a separator deletes the digit in front of it.
  const isMarkDeleted = plain.length < before.length && digits === readDigits(before);
  return fill(isMarkDeleted ? digits.slice(0, -1) : digits, order);
};

export interface TypedDate {
  /** In the order of the chosen language. */
  dateString: string;
  setDateString: (text: string) => void;
  isEditable: boolean;
  startTyping: () => void;
  /** The person left the field or pressed "done". */
  finishTyping: () => void;
}

const placeHolderText = (isEditable: boolean): string =>
  isEditable ? dateOrder() : localeStrings.pickDateText;

const longText = 15;

const lookOf = (text: string, isEditable: boolean) => {
  if (!isEditable && (text || placeHolderText(false)).length >= longText) return styles.longText;
  // A passport may end in ten years.
  return !!text && !checkDate(text) && !isTooFarAway(text) && styles.invalidText;
};

/** The large date in a calendar's header, which can be typed after a press on the pen. */
export const PickDateInput = (props: TypedDate) => {
  const { dateString, setDateString, isEditable, startTyping, finishTyping } = props;
  return (
    <View style={styles.line}>
      <TextInput
        {...testProperties('inpPickDate', { label: localeStrings.selectDateText })}
        // A phone refuses to focus a field that was shut off a moment ago. A new one takes the focus as it comes.
        key={String(isEditable)}
        autoFocus={isEditable}
        style={[styles.text, lookOf(dateString, isEditable)]}
        value={dateString}
        placeholder={placeHolderText(isEditable)}
        placeholderTextColor={isEditable ? Colors.hint : 'white'}
        editable={isEditable}
        keyboardType="number-pad"
        returnKeyType="done"
        onFocus={() => isEditable && setDateString('')}
        onBlur={finishTyping}
        onChangeText={(typed) => setDateString(maskDate(typed, dateString))}
      />
      <Touchable
        {...testProperties('btnPickDateEdit', { label: localeStrings.editText })}
        role="button"
        hitSlop={12}
        onPress={startTyping}
      >
        <SVGImageAssets.EditIcon width={21} height={21} />
      </Touchable>
    </View>
  );
};

const styles = StyleSheet.create({
  line: { height: 60, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16, paddingBottom: 12 },
  text: { ...textKinds.display, ...inputBase, flex: 1, minWidth: 0, color: Colors.white },
  longText: { fontSize: textKinds.title.fontSize },
  invalidText: { color: Colors.lightRed },
});
