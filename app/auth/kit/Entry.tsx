/*
 * Draws a labelled text field with a line below it and, if wanted, a prefix, an error picture and
 * an error text. The value and its changes belong to the caller; the only state here is the focus,
 * which colours the line. The error flag works in several places at once: it colours the line,
 * shows the picture and the text, and holds back the submit.
 */
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';

import { inputBase } from '../../components/forms/inputBase';
import { focusedLine, useFocus } from '../../components/forms/useFocus';
import { Colors } from '../../components/styles/Colors';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { Text, textKinds } from '../../components/text/Text';
import { localeStrings } from '../../localization/localeStrings';
import { applicationInfo } from '../../platform/device/applicationInfo';
import { LeftToRightView } from '../../platform/views/LeftToRightView';

/** The line under a field. */
export const DividerView = ({ isError, isFocused }: { isError?: boolean; isFocused?: boolean }) => (
  <View style={[styles.line, isFocused === true && focusedLine, isError === true && styles.errorLine]} />
);

/**
 * Whatever TextInput takes may be passed as well; it goes on to the field, except a style, which
 * the entry's own replaces.
 */
interface Props extends ComponentProps<typeof TextInput> {
  automationId: string;
  /** What stands above the field; a screen reader calls the field by it. */
  label: string;
  /** The automation id of the text above. */
  labelId: string;
  /** What belongs to the value and stands before it. */
  prefix?: ReactNode;
  /**
   * Once given, even as an empty text, it keeps room of at least 16 below the line, so the page
   * doesn't jump when the error appears. Without it there is no such room.
   */
  error?: string;
  isError?: boolean;
  /** Marks a faulty field with a picture, too. */
  useIcon?: boolean;
}

/** A text field of the sign-in: its name, its line, and the error below it. */
export const Entry = (props: Props) => {
  // With a prefix the row runs from left to right in every language, so that the prefix stays
  // before the value.
  const Row = props.prefix === undefined ? View : LeftToRightView;
  // The entry's own props are taken out here, so that field holds only what is meant for the
  // TextInput.
  const { automationId, label, labelId, prefix, error, isError, useIcon, onSubmitEditing, ...field } = props;
  const [isFocused, focusHandlers] = useFocus();
  // The field's props are spread after the defaults and the focus handlers, so a caller's prop of
  // the same name wins. The submit comes last: while the error stands, the keyboard's key does
  // nothing.
  return (
    <>
      <Text kind="field" id={labelId} style={styles.label}>
        {label}
      </Text>
      <Row style={styles.row}>
        {prefix}
        <TextInput
          {...testProperties(`inp${automationId}`, { label })}
          autoCapitalize="none"
          autoComplete="off"
          spellCheck={false}
          returnKeyType="next"
          returnKeyLabel={localeStrings.nextText}
          submitBehavior="submit"
          enablesReturnKeyAutomatically
          placeholderTextColor={Colors.hint}
          {...focusHandlers}
          {...field}
          style={[styles.field, prefix !== undefined && styles.number]}
          onSubmitEditing={isError ? undefined : onSubmitEditing}
        />
        {isError && useIcon ? <SVGImageAssets.ErrorIcon {...testProperties(`img${automationId}`)} /> : null}
      </Row>
      <DividerView isError={isError} isFocused={isFocused} />
      {error !== undefined && (
        <View style={styles.errorArea}>
          {isError === true && error !== '' && (
            <Text kind="error" id={`txt${automationId}`} role="alert">
              {error}
            </Text>
          )}
        </View>
      )}
    </>
  );
};

/**
 * In the line's style array the error comes after the focus, so a faulty field keeps its error
 * colour while somebody types in it.
 */
const styles = StyleSheet.create({
  label: { lineHeight: 32 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  field: {
    ...textKinds.body,
    ...inputBase,
    color: Colors.labelBlackRegular,
    flex: 1,
    minHeight: 40,
  },
  number: { textAlign: 'left' },
  line: {
    marginTop: applicationInfo.os === 'ios' ? 10 : 5,
    borderBottomWidth: 1,
    borderBottomColor: Colors.grayEntryBase,
  },
  errorLine: { borderBottomColor: Colors.entryError },
  errorArea: { marginVertical: 8, minHeight: 16, alignItems: 'flex-start' },
});
