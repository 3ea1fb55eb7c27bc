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
import type { FieldValue, ListEntry } from '../types';

type EntryKey = DisplayKey<keyof ListEntry>;

/** A field that is picked from a list; with a `lookUp` the list is what a service finds for the typed text. */
interface ListField {
  kind: 'list';
  displayKey: EntryKey;
  displayLabel?: EntryKey;
  /** The second part of an entry stands on a line of its own. */
  multiLine?: boolean;
  lookUp?: (text: string) => AppThunk<Promise<boolean>>;
  /** Looks at each change and from the first letter on. The others wait for three, and for a pause. */
  isEager?: boolean;
  /** What the search has found. */
  found?: (state: RootState) => readonly ListEntry[];
}

interface PlainField {
  kind: 'text' | 'phone';
}

interface DateField<Key> {
  kind: 'date';
  /** The field with the day before it. */
  after?: Key;
}

interface TimeField<Key> {
  kind: 'time';
  /** The field with its day. */
  on: Key;
  /** Whose clock it is: a journey ends in another place than it begins. */
  at: 'start' | 'end';
}

export type FieldOf<Key extends string> = (ListField | PlainField | DateField<Key> | TimeField<Key>) & {
  key: Key;
  label: TextKey;
  isOptional?: boolean;
  /** Stands above it. */
  heading?: TextKey;
};

interface Props {
  field: FieldOf<string>;
  value: FieldValue;
  /** Of a time: whose it is, as "GMT". */
  zone?: string;
  /** Of a date: where its calendar opens as long as it is empty. */
  openAt?: FieldValue;
  entries: readonly ListEntry[];
  errorMessage?: string;
  readonly: boolean;
  remoteSearch: RemoteSearch;
  onChange: (value: FieldValue) => void;
  /** The text in the search of a list, or nothing when it has closed. */
  onSearch: (text: string) => void;
}

const ListControl = (props: Props & { field: ListField }) => {
  const { field, value, entries, readonly, errorMessage, onChange, onSearch } = props;
  const { key, label, isOptional }: FieldOf<string> = props.field;
  return (
    <CustomLabeledDropdown<ListEntry>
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
      defaultValue={typeof value === 'number' ? '' : value}
      remoteSearch={field.lookUp && props.remoteSearch}
      onChangeText={(_id, text) => onSearch(text)}
      onSelectItem={(_id, entry) => onChange(entry)}
    />
  );
};
const TextControl = ({ field, value, readonly, errorMessage, onChange }: Props) => (
  <TextInputWithLabel
    uniqueId={field.key}
    label={localeStrings[field.label]}
    isMandatoryField={!field.isOptional && !readonly}
    readonly={readonly}
    errorMessage={errorMessage}
    placeHolder={localeStrings.enter}
    keyboardType={field.kind === 'phone' ? KeyboardType.PhonePad : KeyboardType.Default}
    returnKeyType="done"
    defaultValue={typeof value === 'string' ? value : ''}
    onChangeText={(_id, text) => onChange(text)}
  />
);

const MomentControl = ({ field, value, zone, openAt, readonly, errorMessage, onChange }: Props) => {
  const shared = {
    uniqueId: field.key,
    label: localeStrings[field.label],
    readonly,
    errorMessage,
    defaultValue: typeof value === 'object' ? '' : value,
  };
  return field.kind === 'date' ? (
    <CustomLabeledDatePicker
      {...shared}
      openAt={typeof openAt === 'number' ? openAt : undefined}
      isMandatory={!readonly}
      onSelectDate={(_id, day) => onChange(day)}
    />
  ) : (
    <CustomLabeledTimePicker
      {...shared}
      zone={zone}
      isRequired={!readonly}
      onSelectItem={(_id, time) => onChange(time)}
    />
  );
};

const controlOf = (props: Props) => {
  const { field } = props;
  if (field.kind === 'list') return <ListControl {...props} field={field} />;
  return field.kind === 'text' || field.kind === 'phone' ? (
    <TextControl {...props} />
  ) : (
    <MomentControl {...props} />
  );
};

/** One field of a flight, a train or a stay. */
export const SegmentField = (props: Props) => (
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
