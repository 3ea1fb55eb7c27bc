import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { localeStrings } from '../../localization/localeStrings';
import { Touchable } from '../buttons/Touchable';
import { Colors } from '../styles/Colors';
import { Margin } from '../styles/sizes';
import { SVGImageAssets } from '../styles/SVGImageAssets';
import { type AutomationProperties, testProperties } from '../styles/testProperties';
import { Text } from '../text/Text';
import { InputValidationErrorMessage } from './InputValidationErrorMessage';
import { focusedLine } from './useFocus';

/**
 * What every labelled control takes. A control keeps no value of its own: the form hands it in, stores what
 * the callbacks return under the field's `uniqueId`, and hands in the result of its validation.
 */
export interface LabeledFieldProps<Value> {
  /** The caption above the value. */
  label?: string;
  /** What a screen reader calls the field where its caption stands elsewhere. */
  spokenLabel?: string;
  /** The first argument of every callback. */
  uniqueId: string;
  defaultValue?: Value;
  readonly?: boolean;
  /** Shown in red under the field unless empty. */
  errorMessage?: string;
}

/** A value stands as far below its caption where it is typed as where it is picked. */
export const valueHeight = 32;

interface FieldLabelProps {
  label?: string;
  isMandatory?: boolean;
}

export const FieldLabel = ({ label = '', isMandatory = false }: FieldLabelProps) => (
  <Text kind="field" style={styles.label}>
    {isMandatory ? `${label} *` : label}
  </Text>
);

interface FrameProps extends FieldLabelProps, Pick<LabeledFieldProps<unknown>, 'readonly' | 'errorMessage'> {
  /** Somebody is typing into it. */
  isFocused?: boolean;
  children: ReactNode;
}

/** Caption, value, line and error of a control. */
export const LabeledField = (props: FrameProps) => {
  const { label, isMandatory, readonly, errorMessage, isFocused, children } = props;
  return (
    <>
      <View
        style={[
          styles.field,
          !!errorMessage && styles.faulty,
          readonly && styles.readonly,
          isFocused && focusedLine,
        ]}
      >
        {!!label && <FieldLabel label={label} isMandatory={isMandatory} />}
        {children}
      </View>
      <InputValidationErrorMessage errorMessage={errorMessage} />
    </>
  );
};

const clearSize = 44;
/** All arrows, calendars and clocks of a form stand in one column, with the cross beside them. */
const iconWidth = 24;

interface PickerFieldProps extends Omit<FrameProps, 'children'> {
  value: string;
  /** The value only says what is to be picked. */
  isEmpty?: boolean;
  icon?: ReactNode;
  automation?: AutomationProperties;
  onPress: () => void;
  /** Takes back what was picked, where nothing has to be. */
  onClear?: () => void;
}

/** A value that is picked, not typed: a press anywhere on the field opens its picker. */
export const PickerField = (props: PickerFieldProps) => {
  const { value, isEmpty, icon, automation, onPress, onClear, ...frame } = props;
  const canClear = onClear !== undefined && !!value && !isEmpty && !frame.readonly;
  return (
    <View>
      <Pressable {...automation} role="button" disabled={frame.readonly} onPress={onPress}>
        <LabeledField {...frame}>
          <View style={styles.value}>
            <Text
              numberOfLines={1}
              color={isEmpty ? 'grayTextColor' : undefined}
              style={[styles.valueText, canClear && styles.besideClear]}
            >
              {value}
            </Text>
            {!frame.readonly && icon}
          </View>
        </LabeledField>
      </Pressable>
      {canClear && (
        <Touchable
          {...testProperties('btnClearField', {
            label: [localeStrings.clearText, frame.label].filter(Boolean).join(' '),
          })}
          role="button"
          style={styles.clear}
          onPress={onClear}
        >
          <SVGImageAssets.CloseIcon width={18} height={18} />
        </Touchable>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  field: {
    marginBottom: Margin.Regular,
    borderBottomWidth: 1,
    borderBottomColor: Colors.grayEntryBase,
  },
  faulty: { borderBottomColor: Colors.entryError },
  readonly: { borderBottomColor: Colors.white },
  label: { marginTop: Margin.Tiny },
  value: { minHeight: valueHeight, flexDirection: 'row', alignItems: 'center', gap: Margin.Tiny },
  valueText: { flex: 1 },
  besideClear: { marginEnd: clearSize - Margin.Tiny },
  clear: {
    position: 'absolute',
    // Its middle is that of the value, whatever height the caption has.
    bottom: Margin.Regular + (valueHeight - clearSize) / 2,
    end: iconWidth,
    width: clearSize,
    height: clearSize,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
