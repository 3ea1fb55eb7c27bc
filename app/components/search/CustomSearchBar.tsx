import { useState } from 'react';
import {
  type ColorValue,
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';

import { localeStrings } from '../../localization/localeStrings';
import { applicationInfo } from '../../platform/device/applicationInfo';
import { Touchable } from '../buttons/Touchable';
import { inputBase } from '../forms/inputBase';
import { focusedFrame, useFocus } from '../forms/useFocus';
import { Colors } from '../styles/Colors';
import { Padding } from '../styles/sizes';
import { type Drawing, SVGImageAssets } from '../styles/SVGImageAssets';
import { type AutomationProperties, testProperties } from '../styles/testProperties';
import { Text, textKinds } from '../text/Text';

interface CustomSearchBarProps {
  automationId?: string;

  /** What the bar shows; a change of it replaces what was typed. */
  searchText?: string;
  placeholder?: string;
  placeholderTextColor?: ColorValue;
  textStyle?: StyleProp<TextStyle>;
  /** False makes the text a button: see `onSearchBarPress`. */
  searchEditable?: boolean;
  searchAutoFocus?: boolean;

  onSearchPress?: () => void;
  onSearchBarPress?: () => void;
  /** The person turns to the field: by touch, by mouse or by the keyboard. It can be called twice. */
  onPressIn?: () => void;
  onChangeSearchText?: (text: string) => void;
  onSubmitEditing?: () => void;
  onClear?: () => void;
  onCurrentLocationPress?: () => void;
  onFilterButtonPress?: () => void;

  showClearButton?: boolean;
  showMyCurrentLocationButton?: boolean;
  /** A button that only changes its own look; `showSquareFilterIcon` is the one that opens a filter. */
  showFilterIcon?: boolean;
  showSquareFilterIcon?: boolean;
  showDivider?: boolean;

  backgroundColor?: ColorValue;
  borderColor?: ColorValue;
  outerColor?: ColorValue;
  locationButtonBorderColor?: ColorValue;
  /** For the location and filter buttons. */
  buttonStyle?: StyleProp<ViewStyle>;
  customSearchStyle?: StyleProp<ViewStyle>;
}

interface SearchBarButtonProps {
  automation: AutomationProperties;
  icon: Drawing;
  iconAutomation?: AutomationProperties;
  style?: StyleProp<ViewStyle>;
  onPress?: () => void;
}

const SearchBarButton = ({
  automation,
  icon: Icon,
  iconAutomation,
  style,
  onPress,
}: SearchBarButtonProps) => (
  <Touchable
    {...automation}
    role="button"
    aria-hidden={!onPress}
    disabled={!onPress}
    style={[styles.button, style]}
    onPress={onPress}
  >
    <Icon {...iconAutomation} style={styles.icon} />
  </Touchable>
);

interface Props extends CustomSearchBarProps {
  id: string;
  isEmpty: boolean;
}

/** The buttons at the end of a search bar, after a separating line each for location and filter. */
const SearchBarActions = ({ id, isEmpty, buttonStyle, searchEditable = true, ...props }: Props) => {
  const [filterApplied, setFilterApplied] = useState(false);
  const { showMyCurrentLocationButton = true, showFilterIcon = true, showSquareFilterIcon = false } = props;
  const hasFilter = showFilterIcon && isEmpty;
  const lineColor = { borderStartColor: props.locationButtonBorderColor ?? Colors.locationButtonBorderColor };
  const locationLine = hasInsetLine(searchEditable) && styles.insetLine;
  return (
    <>
      {showMyCurrentLocationButton && <View style={[styles.line, locationLine, lineColor]} />}
      {hasFilter && <View style={[styles.line, lineColor]} />}
      {showMyCurrentLocationButton && (
        <SearchBarButton
          automation={testProperties(`btn${id}Recenter`, { label: localeStrings.viewLocationHeaderTitle })}
          icon={SVGImageAssets.CurrentLocationIcon}
          style={buttonStyle}
          onPress={props.onCurrentLocationPress}
        />
      )}
      {hasFilter && (
        <SearchBarButton
          automation={testProperties(`btn${id}Filter`, { label: localeStrings.filterCapsText })}
          icon={filterApplied ? SVGImageAssets.FilterAppliedIcon : SVGImageAssets.FilterIcon}
          iconAutomation={filterApplied ? testProperties('btnFilterList') : undefined}
          style={buttonStyle}
          onPress={() => setFilterApplied(!filterApplied)}
        />
      )}
      {showSquareFilterIcon && (
        <SearchBarButton
          automation={testProperties(`btn${id}SquareFilter`, { label: localeStrings.filterCapsText })}
          icon={SVGImageAssets.FilterSquareBlue}
          iconAutomation={testProperties('showSquareFilterIconFilterList')}
          style={buttonStyle}
          onPress={props.onFilterButtonPress}
        />
      )}
    </>
  );
};

interface SearchBarTextProps extends CustomSearchBarProps {
  id: string;
  text: string;
  onChange: (text: string) => void;
  onFocus: () => void;
  onBlur: () => void;
}

/** The text of a search bar: a field to type in, or a button that leads to one. */
const SearchBarText = ({ id, text, onChange, searchEditable, ...props }: SearchBarTextProps) => {
  const { placeholder, placeholderTextColor = Colors.hint } = props;
  const { textStyle, searchAutoFocus = false } = props;
  if (!searchEditable)
    return (
      <Text
        kind="detail"
        id={`inp${id}Default`}
        role="button"
        numberOfLines={1}
        style={[styles.tappable, textStyle]}
        onPress={() => props.onSearchBarPress?.()}
      >
        {text || placeholder}
      </Text>
    );
  return (
    <TextInput
      {...testProperties(`inp${id}`, { label: placeholder })}
      style={[styles.input, textStyle]}
      underlineColorAndroid="transparent"
      value={text}
      placeholder={placeholder}
      placeholderTextColor={placeholderTextColor}
      autoFocus={searchAutoFocus}
      onPressIn={() => props.onPressIn?.()}
      onFocus={() => {
        props.onFocus();
        props.onPressIn?.();
      }}
      onBlur={props.onBlur}
      onChangeText={onChange}
      onSubmitEditing={() => props.onSubmitEditing?.()}
    />
  );
};

/** What was typed since the caller last changed the text. */
const useTypedText = (searchText: string) => {
  const [given, setGiven] = useState(searchText);
  const [text, setText] = useState(searchText);
  if (given !== searchText) {
    setGiven(searchText);
    setText(searchText);
  }
  return [text, setText] as const;
};

/** The search bar with its optional clear, location and filter buttons. */
export const CustomSearchBar = (props: CustomSearchBarProps) => {
  const { automationId: id = '', showClearButton = true, showDivider = true, searchEditable = true } = props;
  const { outerColor = Colors.searchBarOuterColor, backgroundColor = Colors.searchBarBGColor } = props;
  const { borderColor = Colors.searchBarBGColor } = props;
  const [text, setText] = useTypedText(props.searchText ?? '');
  const [isFocused, focusHandlers] = useFocus();
  const change = (typed: string) => {
    setText(typed);
    props.onChangeSearchText?.(typed);
  };
  const clear = () => {
    setText('');
    props.onClear?.();
  };
  return (
    <>
      <View style={[styles.outer, { backgroundColor: outerColor }]}>
        <View
          {...testProperties(`con${id}`, true)}
          style={[
            styles.frame,
            props.customSearchStyle,
            { borderColor, backgroundColor },
            styles.lastInFrame,
            isFocused && focusedFrame,
          ]}
        >
          <View style={styles.row}>
            <SearchBarButton
              automation={testProperties(`btn${id}Button`, {
                isGroup: true,
                label: localeStrings.searchPlaceholderText,
              })}
              icon={SVGImageAssets.SearchIcon}
              iconAutomation={testProperties(`icon${id}`)}
              onPress={props.onSearchPress}
            />
            <SearchBarText
              {...props}
              {...focusHandlers}
              id={id}
              searchEditable={searchEditable}
              text={text}
              onChange={change}
            />
            {showClearButton && !!text && (
              <SearchBarButton
                automation={testProperties(`btn${id}Clear`, { label: localeStrings.clearText })}
                icon={SVGImageAssets.CancelSearchIcon}
                onPress={clear}
              />
            )}
            <SearchBarActions {...props} id={id} isEmpty={!text} />
          </View>
        </View>
      </View>
      {showDivider && <View style={styles.divider} />}
    </>
  );
};

const isIos = applicationInfo.os === 'ios';
const styles = StyleSheet.create({
  outer: { padding: Padding.XSmall },
  frame: { borderRadius: 8, borderWidth: 1 },
  lastInFrame: { paddingVertical: 0 },
  row: { flexDirection: 'row', alignItems: 'stretch' },
  button: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 8 },
  icon: { width: 16, height: 16 },
  input: {
    ...textKinds.detail,
    ...inputBase,
    color: Colors.blackBoldText,
    flex: 1,
    minHeight: 42,
    paddingVertical: isIos ? 8 : 4,
  },
  tappable: { flex: 1, paddingVertical: 13 },
  line: { borderStartWidth: 1, marginStart: 3 },
  insetLine: { marginVertical: 8 },
  divider: { height: 1, backgroundColor: Colors.grayEntryBase },
});

/** The line before the first button is as high as the row only around an iOS text field. */
const hasInsetLine = (isEditable: boolean): boolean => !(isIos && isEditable);
