import { ScrollView, Text, View } from 'react-native';

import { useScreenInsets } from '../../components/common/useScreenInsets';
import { testProperties } from '../../components/styles/testProperties';
import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import { featureManager } from '../../core/store/featureManager';
import { localeStrings } from '../../localization/localeStrings';
import { FooterPrivacyView } from '../kit/FooterPrivacyView';
import { PickerHeader } from '../kit/PickerHeader';
import { SignInButton } from '../kit/SignInButton';
import { VersionView } from '../kit/VersionView';
import type { ScreenToNavigate } from '../types';
import { regions } from './regions';
import { RegionSelectorItem } from './RegionSelectorItem';
import { regionSelectorStyles as styles } from './regionSelectorStyles';
import { useRegionChoice } from './useRegionChoice';

type Props = ScreenProps<{ screenToNavigate?: ScreenToNavigate }>;

/** Organisations and travel codes that two regions know: the person says in which one they are at home. */
export const RegionSelectorScreen = ({ navigation, screenToNavigate }: Props) => {
  const { bottom } = useScreenInsets();
  const { marked, mark, next, isBusy } = useRegionChoice(screenToNavigate);
  return (
    <ScrollView style={styles.page} contentContainerStyle={[styles.content, { paddingBottom: bottom }]}>
      <PickerHeader title={localeStrings.regionsText} onBack={navigation.goBack} />
      <View style={styles.band}>
        <Text style={styles.text}>
          {featureManager.IsVynApp
            ? localeStrings.multiRegionsTextInvitationCode
            : localeStrings.multiRegionsText}
        </Text>
      </View>
      <View {...testProperties('conRegionSelectorCard', true)} style={styles.card}>
        <View {...testProperties('conRegionSelectorCardHeading', true)} style={styles.heading}>
          <Text {...testProperties('txtRegionSelectorHeading')} style={styles.headingText}>
            {localeStrings.selectRegion}
          </Text>
        </View>
        <View {...testProperties('conRegionSelectorButtonContainer', true)}>
          {regions.map((region) => (
            <RegionSelectorItem
              key={region.key}
              region={region}
              isMarked={region.env === marked}
              onPress={() => mark(region)}
            />
          ))}
        </View>
      </View>
      <View style={styles.next}>
        <SignInButton
          automationId="NextButton"
          text={localeStrings.nextText}
          isDisabled={isBusy}
          handlePress={next}
        />
      </View>
      <VersionView />
      <FooterPrivacyView navigation={navigation} automationId="Region" />
    </ScrollView>
  );
};
