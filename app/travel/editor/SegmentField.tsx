import { StyleSheet } from 'react-native';

import { CustomLabeledDatePicker } from '../../components/forms/CustomLabeledDatePicker';
import { CustomLabeledDropdown } from '../../components/forms/CustomLabeledDropdown';
import { CustomLabeledTimePicker } from '../../components/forms/CustomLabeledTimePicker';
import type { RemoteSearch } from '../../components/forms/EntrySheet';
import type { DisplayKey } from '../../components/forms/entryText';
import { KeyboardType } from '../../components/forms/KeyboardType';
import { TextInputWithLabel } from '../../components/forms/TextInputWithLabel';
import { Margin } from '../../components/styles/sizes';
import { Text } from '../../components/text/Text';
import type { AppThunk, RootState } from '../../core/store/types';
import { localeStrings } from '../../localization/localeStrings';
import type { TextKey } from '../../localization/types';

type Entry = Record<string, unknown>;

/** A field that is picked from a list; with a `lookUp` the list is what a service finds for the typed text. */
interface ListField {
  kind: 'list';
  displayKey: DisplayKey;
  displayLabel?: DisplayKey;
  /** The second part of an entry stands on a line of its own. */
  multiLine?: boolean;
  lookUp?: (text: string) => AppThunk<Promise<boolean>>;
  /** Looks at each change and from the first letter on. The others wait for three, and for a pause. */
  isEager?: boolean;
  /** What the search has found. */
  found?: (state: RootState) => readonly object[];
}

interface PlainField {
  kind: 'text' | 'phone' | 'date' | 'time';
}

export type FieldOf<Segment> = (ListField | PlainField) & {
  key: Extract<keyof Segment, string>;
  label: TextKey;
  isOptional?: boolean;
  /** Stands above it. */
  heading?: TextKey;
};

interface Props<Segment> {
  field: FieldOf<Segment>;
  value: unknown;
  entries: readonly Entry[];
  errorMessage?: string;
  readonly: boolean;
  remoteSearch: RemoteSearch;
  onChange: (value: unknown) => void;
  /** The text in the search of a list, or nothing when it has closed. */
  onSearch: (text: string) => void;
}

const ListControl = <Segment,>(props: Props<Segment> & { field: ListField }) => {
  const { field, value, entries, readonly, errorMessage, onChange, onSearch } = props;
  const { key, label, isOptional } = props.field as FieldOf<Segment>;
  return (
    <CustomLabeledDropdown<Entry>
      uniqueId={key}
      label={localeStrings[label]}
      isMandatoryField={!isOptional && !readonly}
      readonly={readonly}
      errorMessage={errorMessage}
      showLogoRight
      multiLine={field.multiLine}
      displayKey={field.displayKey}
      displayLabel={field.displayLabel}
      dataSource={entries}
      defaultValue={value as Entry | string}
      remoteSearch={field.lookUp && props.remoteSearch}
      onChangeText={(_id, text) => onSearch(text)}
      onSelectItem={(_id, entry) => onChange(entry)}
    />
  );
};

const TextControl = <Segment,>({ field, value, readonly, errorMessage, onChange }: Props<Segment>) => (
  <TextInputWithLabel
    uniqueId={field.key}
    label={localeStrings[field.label]}
    isMandatoryField={!field.isOptional && !readonly}
    readonly={readonly}
    errorMessage={errorMessage}
    placeHolder={localeStrings.enter}
    keyboardType={field.kind === 'phone' ? KeyboardType.PhonePad : KeyboardType.Default}
    returnKeyType="done"
    defaultValue={String(value ?? '')}
    onChangeText={(_id, text) => onChange(text)}
  />
);

const MomentControl = <Segment,>({ field, value, readonly, errorMessage, onChange }: Props<Segment>) => {
  const shared = {
    uniqueId: field.key,
    label: localeStrings[field.label],
    readonly,
    errorMessage,
    defaultValue: value as number | string,
  };
  return field.kind === 'date' ? (
    <CustomLabeledDatePicker {...shared} isMandatory={!readonly} onSelectDate={(_id, day) => onChange(day)} />
  ) : (
    <CustomLabeledTimePicker
      {...shared}
      isRequired={!readonly}
      onSelectItem={(_id, time) => onChange(time)}
    />
  );
};

const controlOf = <Segment,>(props: Props<Segment>) => {
  const { field } = props;
  if (field.kind === 'list') return <ListControl {...props} field={field} />;
  return field.kind === 'text' || field.kind === 'phone' ? (
    <TextControl {...props} />
  ) : (
    <MomentControl {...props} />
  );
};

/** One field of a flight, a train or a stay. */
export const SegmentField = <Segment,>(props: Props<Segment>) => (
  <>
    {props.field.heading && (
      <Text kind="label" role="heading" style={styles.heading}>
        {localeStrings[props.field.heading]}
      </Text>
    )}
    {controlOf(props)}
  </>
);

const styles = StyleSheet.create({ heading: { marginTop: Margin.Medium } });
