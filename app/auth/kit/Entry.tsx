import type { ComponentProps } from 'react';
import { StyleSheet, Text, TextInput, View } from 'react-native';

import { Colors } from '../../components/styles/Colors';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { face, FontSize } from '../../components/text/FontFamily';
import { applicationInfo } from '../../platform/applicationInfo';
import { signInStyles } from './signInStyles';

/** The line under a field. */
export const DividerView = ({ isError }: { isError?: boolean }) => (
  <View style={[dividerViewStyles.line, isError === true && dividerViewStyles.error]} />
);

const dividerViewStyles = StyleSheet.create({
  line: {
    marginTop: applicationInfo.os === 'ios' ? 10 : 5,
    borderBottomWidth: 1,
    borderBottomColor: Colors.grayEntryBase,
  },
  error: { borderBottomColor: Colors.entryError },
});

type Field = ComponentProps<typeof TextInput>;

interface Props extends Field {
  automationId: string;
  error?: string;
  isError?: boolean;
  /** Marks a faulty field with a picture, too. */
  useIcon?: boolean;
}

/** A text field with its line, and the error below it. */
export const Entry = ({ automationId, error, isError, useIcon, style, onSubmitEditing, ...field }: Props) => (
  <View style={styles.container}>
    <TextInput
      {...testProperties(`inp${automationId}`)}
      autoCapitalize="none"
      autoComplete="off"
      spellCheck={false}
      returnKeyType="next"
      enablesReturnKeyAutomatically
      placeholderTextColor={Colors.entryPlaceHolder}
      {...field}
      style={[signInStyles.field, style]}
      onSubmitEditing={isError ? undefined : onSubmitEditing}
    />
    {isError && useIcon ? (
      <SVGImageAssets.ErrorIcon {...testProperties(`img${automationId}`)} style={styles.icon} />
    ) : null}
    <DividerView isError={isError} />
    <View style={styles.errorArea}>
      {isError === true ? (
        <Text {...testProperties(`txt${automationId}`)} style={styles.error}>
          {error}
        </Text>
      ) : null}
    </View>
  </View>
);

const styles = StyleSheet.create({
  container: { width: '100%' },
  icon: { alignSelf: 'flex-end', marginTop: -21, marginEnd: 10 },
  errorArea: { marginTop: 8, minHeight: 16, alignItems: 'flex-start' },
  error: { color: Colors.entryError, ...face.regular, fontSize: FontSize.Small },
});
