import { useEffect, useState } from 'react';

import { Button } from '../../components/buttons/Button';
import { useSingleRun } from '../../components/buttons/DisableDoubleTap';
import { renderAlertPopup } from '../../components/dialogs/renderPopup';
import { AppConfig } from '../../core/config/AppConfig';
import { Constants } from '../../core/config/Constants';
import type { ScreenNavigation, ScreenProps } from '../../core/navigation/ScreenEntry';
import { screenNames } from '../../core/navigation/screenNames';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { attempt } from '../../core/utils/attempt';
import { localeStrings } from '../../localization/localeStrings';
import { Entry } from '../kit/Entry';
import { ProblemDialog } from '../kit/ProblemDialog';
import { SignInFooter } from '../kit/SignInFooter';
import { SignInCard, SignInPage } from '../kit/SignInPage';
import { useIsHere } from '../kit/useIsHere';
import type { LookUpAnswer } from '../region/lookUpInRegions';
import { dropOpenRegistration } from '../registration/leaveRegistration';
import { enterInvitationCode } from './enterInvitationCode';
import { openInvitationWebLogin } from './openInvitationWebLogin';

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
    // A late answer leads nobody away from the page that they have opened meanwhile.
    if (!isHere()) return;
    setAnswer(found);
    if (found === 'found') await dispatch(openInvitationWebLogin());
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
  const { text, change, submit, isBusy, answer, forgetAnswer } = useInvitationCode(navigation);
  useEffect(() => void attempt('REGISTRATION', dropOpenRegistration), []);
  const closeNotice = () => navigation.setParams({ sessionExpired: false, isShowSessionExpiredPopup: false });
  const openDeveloperMenu = () => {
    if (AppConfig.DevBuild) navigation.navigate(screenNames.DevelopmentMenu);
  };
  return (
    <SignInPage
      instruction={{ id: 'txtInvitationCodeTitle', text: localeStrings.invitationCodeTitleText }}
      onTapLogo={openDeveloperMenu}
      footer={<SignInFooter navigation={navigation} automationId="InvitationCode" />}
    >
      <SignInCard>
        <Entry
          automationId="InvitationCode"
          labelId="txtInvitationCodeHeader"
          label={`${localeStrings.invitationCodeNameText}*`}
          value={text}
          placeholder={localeStrings.invitationCodePlaceholderText}
          maxLength={30}
          autoCorrect={false}
          editable={!isBusy}
          error={localeStrings.invalidInvitationCodeError}
          isError={answer === 'unknown'}
          useIcon
          onChangeText={change}
          onSubmitEditing={submit}
        />
      </SignInCard>
      <Button
        automationId="InvitationCodeNext"
        text={localeStrings.nextCapsText}
        isDisabled={!text.trim() || answer === 'unknown'}
        isBusy={isBusy}
        handlePress={submit}
      />
      <ProblemDialog problem={answer} onClose={forgetAnswer} />
      {renderAlertPopup(
        sessionExpired === true || isShowSessionExpiredPopup === true,
        localeStrings.timeoutTitle,
        localeStrings.timeoutMessage,
        closeNotice,
      )}
    </SignInPage>
  );
};
