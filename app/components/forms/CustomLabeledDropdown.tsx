import { useState } from 'react';
import { Keyboard } from 'react-native';

import type { AppThunk } from '../../core/store/types';
import { useAppDispatch } from '../../core/store/useAppSelector';
import { SVGImageAssets } from '../styles/SVGImageAssets';
import { EntrySheet, type RemoteSearch } from './EntrySheet';
import { type DisplayKey, entryText } from './entryText';
import { type LabeledFieldProps, PickerField } from './LabeledField';

type FieldOf<Entry> = Extract<keyof Entry, string>;

export interface DropdownProps<Entry extends object> extends LabeledFieldProps<Entry | string | null> {
  displayKey: DisplayKey<FieldOf<Entry>>;
  /** What the field itself shows of its value, where it isn't the same as in the list. */
  displayLabel?: DisplayKey<FieldOf<Entry>>;
  dataSource?: readonly Entry[];
  isMandatoryField?: boolean;
  /** Puts the second field of an entry on a line of its own. */
  multiLine?: boolean;
  showLogoRight?: boolean;
  onSelectItem: (uniqueId: string, entry: Entry) => void;
  /** Each edit of the search; the empty text when it is cleared and when the list closes. */
  onChangeText?: (uniqueId: string, text: string) => void;
  onCancel?: (uniqueId: string) => void;
  /** Takes back the choice, where none has to be made. */
  onClear?: () => void;
  /** Each edit of the search dispatches `apiCall`, whose result comes back as a new `dataSource`. */
  isDynamic?: boolean;
  apiCall?: (text: string) => AppThunk<unknown>;
  /** For a `dataSource` that a service finds for the typed text. */
  remoteSearch?: RemoteSearch;
}

/** One entry of a list that flies up and can be searched. */
export const CustomLabeledDropdown = <Entry extends object>(props: DropdownProps<Entry>) => {
  const { label = '', spokenLabel = '', uniqueId, defaultValue, displayKey, readonly = false } = props;
  const { dataSource = [], multiLine = false, apiCall, onChangeText } = props;
  const [isOpen, setIsOpen] = useState(false);
  const dispatch = useAppDispatch();
  const value = entryText(defaultValue, props.displayLabel ?? displayKey, multiLine);
  const close = () => {
    Keyboard.dismiss();
    setIsOpen(false);
    onChangeText?.(uniqueId, '');
    props.onCancel?.(uniqueId);
  };
  const choose = (entry: Entry) => {
    close();
    props.onSelectItem(uniqueId, entry);
  };
  const search = (typed: string) => {
    if (props.isDynamic && apiCall) void dispatch(apiCall(typed));
    onChangeText?.(uniqueId, typed.trim());
  };
  return (
    <>
      <PickerField
        label={label}
        isMandatory={props.isMandatoryField}
        readonly={readonly}
        errorMessage={props.errorMessage}
        value={value}
        icon={props.showLogoRight && <SVGImageAssets.DropdownArrow />}
        automation={spokenLabel ? { accessibilityLabel: `${spokenLabel} ${value}` } : undefined}
        onPress={() => setIsOpen(true)}
        onClear={props.onClear}
      />
      {isOpen && (
        <EntrySheet
          title={label || spokenLabel}
          dataSource={dataSource}
          displayKey={displayKey}
          multiLine={multiLine}
          remoteSearch={props.remoteSearch}
          onSearch={search}
          onClear={() => onChangeText?.(uniqueId, '')}
          onClose={close}
          onChoose={choose}
        />
      )}
    </>
  );
};
