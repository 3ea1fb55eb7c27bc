import { memo } from 'react';
import { Text, View } from 'react-native';

import { followUpCountryCodeStyles as styles } from '../components/styles/followUpCountryCodeStyles';
import { radioButtonStyles } from '../components/styles/radioButtonStyles';
import { testProperties } from '../components/styles/testProperties';
import { useAppSelector } from '../core/store/useAppSelector';
import { selectLanguageCodeItem } from './selectLanguageCodeItem';
import type { LanguageEntry } from './types';

interface Props {
  language: LanguageEntry;
}

export const LanguageCodeItem = memo(function LanguageCodeItem({ language: { code, name } }: Props) {
  const isChosen = useAppSelector(
    ({ languageCodeReducer }) => selectLanguageCodeItem(languageCodeReducer.languageToSelect?.code) === code,
  );
  return (
    <View style={[styles.flexRowCenterStyle, styles.itemContainer]}>
      <View
        {...testProperties(`optLanguage${code}`)}
        style={isChosen ? radioButtonStyles.radioDefault : radioButtonStyles.radioSelected}
      />
      <Text {...testProperties(`txtLanguage${code}`)} style={[styles.textBold14, styles.itemTitle]}>
        {name}
      </Text>
    </View>
  );
});
