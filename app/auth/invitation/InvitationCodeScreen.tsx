import { useEffect, useState } from 'react';

import { useSingleRun } from '../../components/buttons/DisableDoubleTap';
import { AppConfig } from '../../core/config/AppConfig';
import { Constants } from '../../core/config/Constants';
import type { ScreenNavigation, ScreenProps } from '../../core/navigation/ScreenEntry';
import { screenNames } from '../../core/navigation/screenNames';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { attempt } from '../../core/utils/attempt';
import { localeStrings } from '../../localization/localeStrings';
import { CodeEntryPage } from '../kit/CodeEntryPage';
import { useIsHere } from '../kit/useIsHere';
import type { LookUpAnswer } from '../region/lookUpInRegions';
import { dropOpenRegistration } from '../registration/leaveRegistration';
import { enterInvitationCode } from './enterInvitationCode';
import { isRegistrationEnabled, openInvitationPage } from './openInvitationPage';

const useInvitationCode = (navigation: ScreenNavigation) => {
  const dispatch = useAppDispatch();
  // The code of the last sign-in stands in the field until the person types.
  const lastCode = useAppSelector((state) => state.vynReducer.invitationCode);
  const [typed, setTyped] = useState<string>();
  const [answer, setAnswer] = useState<LookUpAnswer>();
  const text = typed ?? lastCode;
  const isHere = useIsHere();

  const submit = async (): Promise<void> => {
    const code = text.trim();
    if (!code) return;
    // In developers' builds the other brands' menu leads here, too.
    AppConfig.Brand = Constants.FAROVIA;
    setAnswer(undefined);
    const found = await dispatch(enterInvitationCode(code)).catch((): LookUpAnswer => 'failed');
    const mayRegister = found === 'found' && (await dispatch(isRegistrationEnabled()));
    // A late answer leads nobody away from the page that they have opened meanwhile.
    if (!isHere()) return;
    setAnswer(found);
    if (found === 'found') dispatch(openInvitationPage(mayRegister));
    if (found === 'inBothRegions') navigation.navigate(screenNames.RegionSelector);
  };
  const [submitOnce, isBusy] = useSingleRun(submit);
  const change = (next: string): void => {
    setTyped(next);
    setAnswer(undefined);
  };
  return { text, change, submit: submitOnce, isBusy, answer, forgetAnswer: () => setAnswer(undefined) };
};

/** The travellers' entry: the code that their organisation has given them leads to its sign-in page. */
export const InvitationCodeScreen = (props: ScreenProps<'InvitationCode'>) => {
  const { navigation, sessionExpired, isShowSessionExpiredPopup } = props;
  const form = useInvitationCode(navigation);
  useEffect(() => void attempt('REGISTRATION', dropOpenRegistration), []);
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
      canSubmit={form.text.trim() !== '' && form.answer !== 'unknown'}
      navigation={navigation}
      hasExpired={sessionExpired === true || isShowSessionExpiredPopup === true}
      onTapLogo={openDeveloperMenu}
    />
  );
};
