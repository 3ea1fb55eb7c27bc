/*
 * Takes a traveller's invitation code and leads on by what the look-up says of it. The hook hands
 * the look-up to the shared code form, and the screen hands that form to the shared page. A found
 * code opens the web sign-in, a code that both regions know opens the choice of a region, and the
 * form gets the answer back in either case.
 */
import { useIsHere } from '../../components/screen/useIsHere';
import { AppConfig } from '../../core/config/AppConfig';
import { Constants } from '../../core/config/Constants';
import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import { screenNames } from '../../core/navigation/screenNames';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { CodeEntryPage } from '../kit/CodeEntryPage';
import { useCodeForm } from '../kit/useCodeForm';
import type { LookUpAnswer } from '../region/lookUpInRegions';
import { enterInvitationCode } from './enterInvitationCode';
import { isRegistrationEnabled, openInvitationWebLogin } from './openInvitationWebLogin';

const useInvitationCode = (props: ScreenProps<'InvitationCode'>) => {
  const dispatch = useAppDispatch();
  const isHere = useIsHere();
  const lookUp = async (code: string): Promise<LookUpAnswer | undefined> => {
    // In developers' builds the other brands' menu leads here, too.
    AppConfig.Brand = Constants.FAROVIA;
    // Has to end before the next step, which builds its request from the code and info that this
    // one puts into the store.
    const answer = await dispatch(enterInvitationCode(code));
    // Asked for a found code only, and for at most four seconds. A silent service gives undefined,
    // and the sign-in page opens all the same.
    const mayRegister = answer === 'found' && (await dispatch(isRegistrationEnabled()));
    // A late answer leads nobody away from the page that they have opened meanwhile.
    if (!isHere()) return undefined;
    if (answer === 'found') dispatch(openInvitationWebLogin(mayRegister));
    if (answer === 'needsRegion') props.navigation.navigate(screenNames.RegionSelector);
    return answer;
  };
  return useCodeForm(props, {
    lastText: useAppSelector((state) => state.vynReducer.invitationCode),
    // A code pasted as " 0042 " is looked up as "0042".
    clean: (text) => text.trim(),
    lookUp,
  });
};

/** The travellers' entry: the code that their organisation has given them leads to its sign-in page. */
export const InvitationCodeScreen = (props: ScreenProps<'InvitationCode'>) => {
  const { navigation, sessionExpired, isShowSessionExpiredPopup } = props;
  const form = useInvitationCode(props);
  // In other builds the taps on the logo lead nowhere.
  const openDeveloperMenu = () => {
    if (AppConfig.DevBuild) navigation.navigate(screenNames.DevelopmentMenu);
  };
  return (
    <CodeEntryPage
      automationId="InvitationCode"
      instruction={{ id: 'txtInvitationCodeTitle', text: localeStrings.invitationCodeTitleText }}
      label={localeStrings.invitationCodeNameText}
      placeholder={localeStrings.invitationCodePlaceholderText}
      error={localeStrings.invalidInvitationCodeError}
      form={form}
      navigation={navigation}
      hasExpired={sessionExpired === true || isShowSessionExpiredPopup === true}
      onTapLogo={openDeveloperMenu}
    />
  );
};
