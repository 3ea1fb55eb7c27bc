import { useState } from 'react';
import { Keyboard, Pressable, StyleSheet, Text, View, type ViewStyle } from 'react-native';

import type { AppThunk } from '../../core/store/types';
import { useAppDispatch } from '../../core/store/useAppSelector';
import { Colors } from '../styles/Colors';
import { Margin } from '../styles/sizes';
import { SVGImageAssets } from '../styles/SVGImageAssets';
import { face, FontSize } from '../text/FontFamily';
import { EntrySheet } from './EntrySheet';
import { type DisplayKey, entryText } from './entryText';
import { InputValidationErrorMessage } from './InputValidationErrorMessage';
import { genLabelStyle, type LabeledFieldProps } from './PickedValue';

type FieldOf<Entry> = Extract<keyof Entry, string>;

interface Props<Entry extends object> extends LabeledFieldProps<Entry | string | null> {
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
  /** Each edit of the search dispatches `apiCall`, whose result comes back as a new `dataSource`. */
  isDynamic?: boolean;
  apiCall?: (text: string) => AppThunk<unknown>;
}

/** One entry of a list that flies up and can be searched. */
export const CustomLabeledDropdown = <Entry extends object>(props: Props<Entry>) => {
  const { label = '', uniqueId, defaultValue, displayKey, displayLabel, readonly = false } = props;
  const { dataSource = [], multiLine = false, apiCall, onChangeText } = props;
  const [isOpen, setIsOpen] = useState(false);
  const dispatch = useAppDispatch();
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
      <Pressable role="button" disabled={readonly} onPress={() => setIsOpen(true)}>
        <View style={styles.root(readonly)}>
          <View style={styles.labelView}>
            <Text style={styles.labelText}>{props.isMandatoryField ? `${label} * ` : label}</Text>
          </View>
          <View style={styles.valueView}>
            <Text numberOfLines={1} style={styles.valueText}>
              {entryText(defaultValue, displayLabel ?? displayKey, multiLine)}
            </Text>
            {props.showLogoRight && <SVGImageAssets.DropdownArrow style={styles.icon} />}
          </View>
        </View>
      </Pressable>
      {isOpen && (
        <EntrySheet
          title={label}
          dataSource={dataSource}
          displayKey={displayKey}
          multiLine={multiLine}
          onSearch={search}
          onClear={() => onChangeText?.(uniqueId, '')}
          onClose={close}
          onChoose={choose}
        />
      )}
      <InputValidationErrorMessage errorMessage={props.errorMessage} />
    </>
  );
};

const styles = {
  root: (isReadonly: boolean): ViewStyle => ({
    marginBottom: Margin.Regular,
    borderBottomWidth: 1,
    borderBottomColor: isReadonly ? Colors.white : Colors.grayEntryBase,
  }),
  ...StyleSheet.create({
    labelView: { flexDirection: 'row', alignItems: 'center', marginTop: Margin.Tiny },
    labelText: genLabelStyle.labelText,
    valueView: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      marginTop: Margin.Small,
    },
    valueText: {
      flexShrink: 1,
      color: Colors.blackBoldText,
      ...face.regular,
      fontSize: FontSize.Medium,
    },
    icon: { marginHorizontal: Margin.Tiny },
  }),
};
