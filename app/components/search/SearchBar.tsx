import { useEffectEvent, useLayoutEffect } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';

import { useScreenMemory } from '../../core/navigation/screenMemory';
import { localeStrings } from '../../localization/localeStrings';
import { inputBase } from '../forms/inputBase';
import { focusedFrame, useFocus } from '../forms/useFocus';
import { Colors } from '../styles/Colors';
import { Padding } from '../styles/sizes';
import { AssetConstants } from '../styles/SVGImageAssets';
import { testProperties } from '../styles/testProperties';
import { FontAwesomeSize } from '../text/FontFamily';
import { textKinds } from '../text/Text';

export interface SearchBarProps {
  automationId: string;
  text: string;
  onChangeText: (text: string) => void;
}

/** What was searched for is there again after a look at an alert; the lists themselves forget it with each visit. */
export const useKeptSearch = (search: SearchBarProps['onChangeText']) => {
  const { recall, keep } = useScreenMemory<string>('search');
  const comeBack = useEffectEvent(() => {
    const former = recall();
    if (former) search(former);
  });
  useLayoutEffect(() => comeBack(), []);
  return (typed: string): void => {
    keep(typed);
    search(typed);
  };
};

/** The search field of the lists of dial codes. */
export const SearchBar = ({ automationId, text, onChangeText }: SearchBarProps) => {
  const change = useKeptSearch(onChangeText);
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
          placeholderTextColor={Colors.hint}
          autoComplete="off"
          autoCorrect={false}
          onChangeText={change}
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
