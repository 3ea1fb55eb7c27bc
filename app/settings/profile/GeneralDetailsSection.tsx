import { Pressable, StyleSheet } from 'react-native';

import { RoundCheckbox } from '../../components/buttons/Toggle';
import { CustomLabeledDatePicker } from '../../components/forms/CustomLabeledDatePicker';
import { CustomLabeledDropdown } from '../../components/forms/CustomLabeledDropdown';
import { CustomLabeledTimePicker } from '../../components/forms/CustomLabeledTimePicker';
import { noOutline } from '../../components/forms/inputBase';
import { TextInputWithLabel } from '../../components/forms/TextInputWithLabel';
import { Margin } from '../../components/styles/sizes';
import { Text } from '../../components/text/Text';
import { localeStrings } from '../../localization/localeStrings';
import { ContactPropertyId, CustomFieldType } from '../contactWords';
import type {
  ContactProfile,
  CustomFieldItem,
  PortalLanguage,
  PortalTimeZone,
  ProfileGeneralField,
} from '../types';
import { setGeneralFieldValue } from './changeContact';
import { type FieldProblems, nameOfGeneral } from './fieldProblems';
import { PortalListField } from './PortalListField';
import {
  dateText,
  type FieldValue,
  getDateFor,
  getGeneralFieldKey,
  getValueFor,
  placeHolderForKey,
  type PortalLists,
  timeText,
  titleForKey,
  typeOf,
} from './profileFormUtils';
import { getLanguages, getTimeZones } from './profileService';
import { errorMessage } from './profileValidation';

interface FieldProps {
  row: ProfileGeneralField;
  title: string;
  value: FieldValue;
  errorMessage?: string;
  lists: PortalLists;
  onChange: (value: string) => void;
}

/** What is picked, and needn't be there, can be taken back. */
const optional = ({ row, onChange }: FieldProps) => ({
  onClear: row.isRequired ? undefined : () => onChange(''),
});

const common = ({ row, title, errorMessage: message }: FieldProps) => ({
  uniqueId: String(getGeneralFieldKey(row)),
  label: title,
  errorMessage: message,
});

const textOf = (value: FieldValue): string => (typeof value === 'string' ? value : '');

const TextField = (props: FieldProps) => {
  const key = getGeneralFieldKey(props.row);
  const type = typeOf(props.row);
  return (
    <TextInputWithLabel
      {...common(props)}
      isMandatoryField={props.row.isRequired}
      password={key === ContactPropertyId.Pin}
      isMultiline={type === CustomFieldType.Multiline}
      placeHolder={type ? localeStrings.typeHere : placeHolderForKey(key)}
      defaultValue={textOf(props.value)}
      onChangeText={(_id, text) => props.onChange(text)}
    />
  );
};

const TimeZoneField = (props: FieldProps) => (
  <PortalListField<PortalTimeZone>
    {...common(props)}
    load={getTimeZones}
    isMandatoryField={props.row.isRequired}
    showLogoRight
    dataSource={props.lists.timeZones}
    displayKey={['label']}
    defaultValue={props.value as PortalTimeZone | undefined}
    onSelectItem={(_id, { id }) => props.onChange(id)}
  />
);

const LanguageField = (props: FieldProps) => (
  <PortalListField<PortalLanguage>
    {...common(props)}
    load={getLanguages}
    isMandatoryField={props.row.isRequired}
    showLogoRight
    dataSource={props.lists.languages}
    displayKey={['displayName']}
    defaultValue={props.value as PortalLanguage | undefined}
    onSelectItem={(_id, { id }) => props.onChange(id)}
  />
);

const ListField = (props: FieldProps) => {
  const { items = [], type } = props.row.customLabel.dataType ?? {};
  return (
    <CustomLabeledDropdown<CustomFieldItem>
      {...common(props)}
      {...optional(props)}
      isMandatoryField={props.row.isRequired}
      showLogoRight
      dataSource={items}
      displayKey={type === CustomFieldType.AdvancedDropdown ? ['value', 'label'] : ['value']}
      defaultValue={props.value as CustomFieldItem | undefined}
      onSelectItem={(_id, { value }) => props.onChange(value)}
    />
  );
};

/** The words flip the box, too. */
const CheckboxField = ({ title, value, onChange }: FieldProps) => (
  <Pressable
    accessible={false}
    tabIndex={-1}
    style={styles.checkbox}
    onPress={() => onChange(String(value !== 'true'))}
  >
    <RoundCheckbox
      label={title}
      value={value === 'true'}
      onPress={(isTicked) => onChange(String(isTicked))}
      textComponent={<Text style={styles.checkboxText}>{title}</Text>}
    />
  </Pressable>
);

const TimeField = (props: FieldProps) => (
  <CustomLabeledTimePicker
    {...common(props)}
    {...optional(props)}
    isRequired={props.row.isRequired}
    defaultValue={props.value ? getDateFor(textOf(props.value)) : undefined}
    onSelectItem={(_id, time) => props.onChange(timeText(new Date(time)))}
  />
);

const DateField = (props: FieldProps) => (
  <CustomLabeledDatePicker
    {...common(props)}
    {...optional(props)}
    isMandatory={props.row.isRequired}
    // No day is chosen yet, also not today.
    defaultValue={textOf(props.value) || null}
    onSelectDate={(_id, day) => props.onChange(dateText(new Date(day)))}
  />
);

const fields: Partial<Record<string, (props: FieldProps) => React.ReactNode>> = {
  [ContactPropertyId.TimeZoneId]: TimeZoneField,
  [ContactPropertyId.LanguageId]: LanguageField,
  [CustomFieldType.Dropdown]: ListField,
  [CustomFieldType.AdvancedDropdown]: ListField,
  [CustomFieldType.Checkbox]: CheckboxField,
  [CustomFieldType.Time]: TimeField,
  [CustomFieldType.Date]: DateField,
};

interface Props {
  rows: readonly ProfileGeneralField[];
  lists: PortalLists;
  profile: ContactProfile;
  showValidationError: boolean;
  problems?: FieldProblems;
  onChange: (change: (profile: ContactProfile) => ContactProfile) => void;
}

/** One field for each row that the portal wants. */
export const GeneralDetailsSection = (props: Props) => {
  const { rows, lists, profile, showValidationError, problems, onChange } = props;
  return rows.map((row) => {
    const key = getGeneralFieldKey(row);
    const type = typeOf(row);
    const value = getValueFor(row, profile, lists);
    const isAsRefused = problems !== undefined && getValueFor(row, problems.contact, lists) === value;
    const Field = fields[type ?? key] ?? TextField;
    return (
      <Field
        key={row.id}
        row={row}
        title={titleForKey(key, row.label || row.customLabel.displayName)}
        value={value}
        lists={lists}
        errorMessage={
          errorMessage(showValidationError, row.isRequired, value) ??
          (isAsRefused ? problems.texts[nameOfGeneral(row)] : undefined)
        }
        onChange={(text) => onChange((contact) => setGeneralFieldValue(contact, key, text, type))}
      />
    );
  });
};

const styles = StyleSheet.create({
  checkbox: { marginVertical: Margin.Regular, ...noOutline },
  checkboxText: { flexShrink: 1, marginStart: Margin.Regular },
});
