import { useEffect } from 'react';
import { ScrollView, StyleSheet, Text, TouchableOpacity, View } from 'react-native';

import { useSingleRun } from '../../components/buttons/DisableDoubleTap';
import { radioButtonStyles } from '../../components/buttons/RadioButtonGroup';
import { useScreenInsets } from '../../components/screen/useWindowInsets';
import { Colors } from '../../components/styles/Colors';
import { Margin } from '../../components/styles/sizes';
import { testProperties } from '../../components/styles/testProperties';
import { face, FontSize } from '../../components/text/FontFamily';
import { Constants } from '../../core/config/Constants';
import type { Environment } from '../../core/config/Environment';
import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import { featureManager } from '../../core/store/featureManager';
import type { AppThunk } from '../../core/store/types';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { log } from '../../core/utils/log';
import { localeStrings } from '../../localization/localeStrings';
import { keyValueStorage } from '../../platform/keyValueStorage';
import { FooterPrivacyView } from '../kit/FooterPrivacyView';
import { PickerHeader } from '../kit/PickerHeader';
import { SignInButton } from '../kit/SignInPage';
import { VersionView } from '../kit/VersionView';
import { doneUserEnvironment, selectUserEnvironment } from '../shared/loginReducer';
import { switchEnvironment } from '../shared/switchEnvironment';
import type { ScreenToNavigate } from '../types';
import { openNextSignIn } from './openNextSignIn';
import { type Region, regions } from './regions';

interface RegionSelectorItemProps {
  region: Region;
  isMarked: boolean;
  onPress: () => void;
}

const RegionSelectorItem = ({ region: { name, textKey }, isMarked, onPress }: RegionSelectorItemProps) => (
  <TouchableOpacity
    {...testProperties(`btn${name}`, true)}
    role="button"
    style={styles.row}
    onPress={onPress}
  >
    <View
      {...testProperties(`optEnvironment${name}`)}
      style={isMarked ? radioButtonStyles.radioDefault : radioButtonStyles.radioSelected}
    />
    <Text {...testProperties(`txtEnvironment${name}`)} style={styles.rowText}>
      {localeStrings[textKey]}
    </Text>
  </TouchableOpacity>
);

/** Puts the region that the person has chosen in force. */
const doneEnvironmentSelection =
  (environment: Environment): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(doneUserEnvironment(environment));
    await dispatch(switchEnvironment(environment));
  };

/** The region in force is marked at first; only Next puts the marked one in force. */
const useRegionChoice = (screenToNavigate?: ScreenToNavigate) => {
  const dispatch = useAppDispatch();
  const choice = useAppSelector((state) => state.loginReducer.environmentToSelect);
  const marked = typeof choice === 'string' ? choice : choice.env;

  useEffect(() => {
    keyValueStorage.get(Constants.CURRENT_ENVIRONMENT).then(
      (env) => dispatch(selectUserEnvironment({ env: env ?? '' })),
      () => log('REGIONS', 'the region in force could not be read'),
    );
  }, [dispatch]);

  const next = async (): Promise<void> => {
    const { env } = regions.find((region) => region.env === marked) ?? regions[0];
    await dispatch(doneEnvironmentSelection(env));
    await dispatch(openNextSignIn(env, screenToNavigate));
  };
  const [nextOnce, isBusy] = useSingleRun(next);
  return {
    marked,
    mark: (region: Region) => void dispatch(selectUserEnvironment(region)),
    next: nextOnce,
    isBusy,
  };
};

type Props = ScreenProps<'RegionSelector'>;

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

const band = '#F0F0F0';

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.dashboardBackground },
  content: { flexGrow: 1 },
  /** The light ground behind the text; the card lies half on it. */
  band: { paddingTop: Margin.XLarge, paddingBottom: 40, backgroundColor: band },
  text: {
    marginHorizontal: 32,
    textAlign: 'center',
    color: Colors.labelBlackRegular,
    ...face.regular,
    fontSize: FontSize.Medium,
    lineHeight: 22,
  },
  card: {
    marginTop: Margin.XLarge - 40,
    marginHorizontal: 16,
    borderRadius: 10,
    backgroundColor: Colors.white,
    boxShadow: '0px 5px 8px rgba(0,0,0,0.2)',
  },
  heading: {
    height: 43,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
    backgroundColor: Colors.modalHeaderBackground,
  },
  headingText: {
    color: band,
    ...face.bold,
    fontSize: FontSize.Regular,
    letterSpacing: 1,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: Margin.Regular, height: 48, padding: 12 },
  rowText: { color: Colors.blackBoldText, ...face.bold, fontSize: FontSize.Regular },
  next: { flexGrow: 1, marginHorizontal: 16, marginTop: Margin.Tiny },
});
