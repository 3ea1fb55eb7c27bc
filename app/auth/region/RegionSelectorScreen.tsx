/*
 * Lets a person choose between two production regions and then looks up their workspace or
 * invitation code in the marked one. The hook holds the logic: the mark lives in the store, while
 * a failed lookup lives in local state and opens a dialog. Next runs the lookup, and on 'found'
 * leads on to the invitation's web login or to the verification code, depending on the brand. The
 * screen itself only draws what the hook returns.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Button } from '../../components/buttons/Button';
import { useSingleRun } from '../../components/buttons/DisableDoubleTap';
import { renderAlertPopup } from '../../components/dialogs/renderPopup';
import { ChoiceRow } from '../../components/pickers/ChoiceRow';
import { PageHeader } from '../../components/screen/PageHeader';
import { useIsHere } from '../../components/screen/useIsHere';
import { useScreenInsets } from '../../components/screen/useWindowInsets';
import { Colors } from '../../components/styles/Colors';
import { Margin } from '../../components/styles/sizes';
import { testProperties } from '../../components/styles/testProperties';
import { letterSpacing } from '../../components/text/FontFamily';
import { Text } from '../../components/text/Text';
import { Environment } from '../../core/config/Environment';
import { StorageKeys } from '../../core/config/StorageKeys';
import { navigation } from '../../core/navigation/navigation';
import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import { screenNames } from '../../core/navigation/screenNames';
import { featureManager } from '../../core/store/featureManager';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { log } from '../../core/utils/log';
import { localeStrings } from '../../localization/localeStrings';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import { enterInvitationCodeIn } from '../invitation/enterInvitationCode';
import { isRegistrationEnabled, openInvitationWebLogin } from '../invitation/openInvitationWebLogin';
import { ProblemDialog } from '../kit/ProblemDialog';
import { SignInFooter } from '../kit/SignInFooter';
import { selectUserEnvironment } from '../shared/loginReducer';
import type { ScreenToNavigate } from '../types';
import { enterWorkspaceIn } from '../workspace/enterWorkspace';
import type { LookUpAnswer, ProductionRegion } from './lookUpInRegions';

const { Prod, ProdEU } = Environment;
/**
 * The order here is the order on the screen; env also serves as the key and as part of the test
 * ids.
 */
const regions = [
  { env: Prod, textKey: 'countryCodeNameUS' },
  { env: ProdEU, textKey: 'countryCodeNameGB' },
] as const;

/** The region in force is marked at first; only Next puts the marked one in force. */
const useRegionChoice = (screenToNavigate?: ScreenToNavigate) => {
  const dispatch = useAppDispatch();
  const choice = useAppSelector((state) => state.loginReducer.environmentToSelect);
  // The store may hold a bare string or an object with env. Whatever isn't ProdEU counts as Prod,
  // so exactly one row is marked: { env: '' } marks Prod.
  const marked = (typeof choice === 'string' ? choice : choice.env) === ProdEU ? ProdEU : Prod;

  useEffect(() => {
    // With nothing stored, env becomes '' and Prod is marked. If reading fails, the choice already
    // in the store stays.
    keyValueStorage.get(StorageKeys.CURRENT_ENVIRONMENT).then(
      (env) => dispatch(selectUserEnvironment({ env: env ?? '' })),
      () => log('REGIONS', 'the region in force could not be read'),
    );
  }, [dispatch]);

  const [problem, setProblem] = useState<LookUpAnswer>();
  const isHere = useIsHere();
  // The steps run in a fixed order: look up, report a problem or go on, ask about registration,
  // check that the screen still shows, and only then navigate.
  const [next, isBusy] = useSingleRun(async () => {
    const enter = featureManager.IsVynApp ? enterInvitationCodeIn : enterWorkspaceIn;
    // A lookup that throws becomes the answer 'failed', so the person gets a dialog and can try
    // again instead of seeing nothing happen.
    const answer = await dispatch(enter(marked)).catch((): LookUpAnswer => 'failed');
    // The mark is left as it is, so after closing the dialog the person can pick the other region
    // and press Next again.
    if (answer !== 'found') return setProblem(answer);
    // Only the Vyn app asks this; for other brands the && stops at false and no request is made.
    const mayRegister = featureManager.IsVynApp && (await dispatch(isRegistrationEnabled()));
    // The person may have gone back during the awaits above; navigating now would pull them away
    // from where they are.
    if (!isHere()) return undefined;
    if (featureManager.IsVynApp) return dispatch(openInvitationWebLogin(mayRegister));
    // The screen to return to is handed on here, because the sign-in isn't finished yet.
    return navigation.navigate(screenNames.RequestVerificationCode, { screenToNavigate });
  });
  return {
    marked,
    // Writes to the store only. The new mark comes back through the selector above, so there is no
    // second copy to keep in step.
    mark: (env: ProductionRegion) => void dispatch(selectUserEnvironment({ env })),
    next,
    isBusy,
    problem,
    // Clearing the problem closes whichever dialog it had opened.
    closeProblem: () => setProblem(undefined),
  };
};

/** Organisations and travel codes that two regions may know: the person says in which one they are at home. */
export const RegionSelectorScreen = ({
  navigation: { goBack },
  screenToNavigate,
}: ScreenProps<'RegionSelector'>) => {
  const { bottom } = useScreenInsets();
  // One problem value feeds both dialogs at the end of the page: the popup shows for 'unknown'
  // alone, and both close through closeProblem.
  const { marked, mark, next, isBusy, problem, closeProblem } = useRegionChoice(screenToNavigate);
  const { multiRegionsTextInvitationCode, multiRegionsText } = localeStrings;
  return (
    <ScrollView style={styles.page} contentContainerStyle={[styles.content, { paddingBottom: bottom }]}>
      <PageHeader
        automationId="CountryCode"
        titleId="HeaderTitleWithSubtitle"
        title={localeStrings.regionsText}
        onBack={goBack}
      />
      <View style={styles.band}>
        <Text color="labelBlackRegular" style={styles.text}>
          {featureManager.IsVynApp ? multiRegionsTextInvitationCode : multiRegionsText}
        </Text>
      </View>
      <View {...testProperties('conRegionSelectorCard', true)} style={styles.card}>
        <View {...testProperties('conRegionSelectorCardHeading', true)} style={styles.heading}>
          <Text kind="band" id="txtRegionSelectorHeading" color="headerTextColor" style={styles.headingText}>
            {localeStrings.selectRegion}
          </Text>
        </View>
        <View {...testProperties('conRegionSelectorButtonContainer', true)} role="radiogroup">
          {regions.map(({ env, textKey }) => (
            <ChoiceRow
              key={env}
              id={`btn${env}`}
              markId={`optEnvironment${env}`}
              isChosen={env === marked}
              onPress={() => mark(env)}
            >
              <Text kind="label" id={`txtEnvironment${env}`}>
                {localeStrings[textKey]}
              </Text>
            </ChoiceRow>
          ))}
        </View>
      </View>
      <View style={styles.next}>
        <Button automationId="NextButton" text={localeStrings.nextText} isBusy={isBusy} handlePress={next} />
      </View>
      <SignInFooter navigation={navigation} automationId="Region" />
      <ProblemDialog problem={problem} onClose={closeProblem} />
      {renderAlertPopup(
        problem === 'unknown',
        localeStrings.error,
        localeStrings.unknownInRegionError,
        closeProblem,
      )}
    </ScrollView>
  );
};

/**
 * The two 40s belong together: the band adds 40 below its text and the card's margin takes 40 off,
 * so the card starts XLarge below the text while overlapping the band. Change one and the other
 * has to follow. flexGrow on content and next makes the button's area take up spare height, which
 * keeps the footer at the bottom of a tall screen.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.dashboardBackground },
  content: { flexGrow: 1 },
  /** The light ground behind the text; the card lies half on it. */
  band: { paddingTop: Margin.XLarge, paddingBottom: 40, backgroundColor: Colors.headerTextColor },
  text: { marginHorizontal: 32, lineHeight: 22, textAlign: 'center' },
  headingText: { letterSpacing: letterSpacing(1) },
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
  next: { flexGrow: 1, marginHorizontal: 16, marginTop: Margin.Tiny },
});
