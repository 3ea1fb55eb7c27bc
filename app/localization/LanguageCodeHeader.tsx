import { Text, View } from 'react-native';

import { BackButton } from '../components/common/BackButton';
import { CustomSearchBar } from '../components/common/CustomSearchBar';
import { Colors } from '../components/styles/Colors';
import { commonLayoutStyle } from '../components/styles/commonLayoutStyle';
import { localeStrings } from './localeStrings';

interface Props {
  searchText: string;
  onSearching: (text: string) => void;
  onBack: () => void;
}

export const LanguageCodeHeader = ({ searchText, onSearching, onBack }: Props) => (
  <View style={commonLayoutStyle.languageHeader}>
    <View style={commonLayoutStyle.flexRowCenterStyle}>
      <BackButton automationId="LanguageSelect" onPress={onBack} />
      <Text style={commonLayoutStyle.CountryCodeHeaderTitle}>{localeStrings.languageCodeTitle}</Text>
    </View>
    <CustomSearchBar
      automationId="LanguageSelectSearch"
      searchText={searchText}
      placeholder={localeStrings.searchPlaceholderText}
      placeholderTextColor={Colors.entryPlaceHolder}
      backgroundColor={Colors.white}
      outerColor="transparent"
      showFilterIcon={false}
      showClearButton={false}
      showDivider={false}
      showMyCurrentLocationButton={false}
      onChangeSearchText={onSearching}
    />
  </View>
);
