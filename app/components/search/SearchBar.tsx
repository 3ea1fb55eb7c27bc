import { StyleSheet, TextInput, View } from 'react-native';

import { localeStrings } from '../../localization/localeStrings';
import { inputBase } from '../forms/inputBase';
import { focusedFrame, useFocus } from '../forms/useFocus';
import { Colors } from '../styles/Colors';
import { Padding } from '../styles/sizes';
import { AssetConstants } from '../styles/SVGImageAssets';
import { testProperties } from '../styles/testProperties';
import { FontAwesomeSize } from '../text/FontFamily';
import { textKinds } from '../text/Text';

interface Props {
  automationId: string;
  text: string;
  onChangeText: (text: string) => void;
}

/** The search field of the picker lists. */
export const SearchBar = ({ automationId, text, onChangeText }: Props) => {
  const [isFocused, focusHandlers] = useFocus();
  return (
    <View style={styles.band}>
      <View {...testProperties(automationId, true)} style={[styles.field, isFocused && focusedFrame]}>
        <AssetConstants.SearchIcon
          {...testProperties(`icon${automationId}`)}
          width={FontAwesomeSize.Medium}
          height={FontAwesomeSize.Medium}
          style={styles.icon}
        />
        <TextInput
          {...testProperties(`inp${automationId}`, { label: localeStrings.searchPlaceholderText })}
          style={styles.input}
          value={text}
          placeholder={localeStrings.searchPlaceholderText}
          placeholderTextColor={Colors.grayPlaceholderText}
          autoComplete="off"
          autoCorrect={false}
          onChangeText={onChangeText}
          {...focusHandlers}
        />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  band: { padding: Padding.Small, backgroundColor: Colors.offWhite },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 6,
    backgroundColor: Colors.white,
    boxShadow: '2px 2px 4px rgba(0,0,0,0.15)',
  },
  icon: { margin: 8 },
  input: {
    ...textKinds.detail,
    ...inputBase,
    color: Colors.blackBoldText,
    flex: 1,
    minHeight: 40,
    paddingVertical: 0,
  },
});
