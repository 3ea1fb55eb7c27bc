import { useEffect, useState } from 'react';

import { Button } from '../../components/buttons/Button';
import { useSingleRun } from '../../components/buttons/DisableDoubleTap';
import { renderAlertPopup } from '../../components/dialogs/renderPopup';
import { useIsOffline } from '../../components/screen/OfflineBanner';
import { AppConfig } from '../../core/config/AppConfig';
import { Constants } from '../../core/config/Constants';
import type { ScreenNavigation, ScreenProps } from '../../core/navigation/ScreenEntry';
import { screenNames } from '../../core/navigation/screenNames';
import { screenRegistry } from '../../core/navigation/screenRegistry';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { Entry } from '../kit/Entry';
import { ProblemDialog } from '../kit/ProblemDialog';
import { SignInFooter } from '../kit/SignInFooter';
import { SignInCard, SignInPage } from '../kit/SignInPage';
import { useIsHere } from '../kit/useIsHere';
import type { LookUpAnswer } from '../region/lookUpInRegions';
import { setBranding } from '../shared/loginReducer';
import type { ScreenToNavigate } from '../types';
import { enterWorkspace } from './enterWorkspace';

interface UseWorkspaceFormProps {
  navigation: ScreenNavigation;
  screenToNavigate?: ScreenToNavigate;
}

const nextScreens: Partial<Record<LookUpAnswer, 'RequestVerificationCode' | 'RegionSelector'>> = {
  found: screenNames.RequestVerificationCode,
  inBothRegions: screenNames.RegionSelector,
};

const useWorkspaceForm = ({ navigation, screenToNavigate }: UseWorkspaceFormProps) => {
  const dispatch = useAppDispatch();
  const isOffline = useIsOffline();
  // The workspace of the last sign-in stands in the field until the person types.
  const lastWorkspace = useAppSelector((state) => state.loginReducer.workSpaceName);
  const [typed, setTyped] = useState<string>();
  const [answer, setAnswer] = useState<LookUpAnswer>();
  const text = typed ?? lastWorkspace ?? '';
  const isHere = useIsHere();
  useEffect(() => {
    // The logo of a workspace's brand belongs to the screens behind this one.
    dispatch(setBranding(Constants.HALVERN));
  }, [dispatch]);

  const submit = async (): Promise<void> => {
    const workspace = text.trim().toLowerCase();
    setTyped(workspace);
    if (!workspace) return;
    setAnswer(undefined);
    if (isOffline) return navigation.navigate(screenNames.Offline);
    const found = await dispatch(enterWorkspace(workspace)).catch((): LookUpAnswer => 'failed');
    setAnswer(found);
    const next = nextScreens[found];
    // A late answer leads nobody away from the page that they have opened meanwhile.
    if (next && isHere()) navigation.navigate(next, { screenToNavigate });
  };
  const [submitOnce, isBusy] = useSingleRun(submit);
  return { text, setTyped, submit: submitOnce, isBusy, answer, forgetAnswer: () => setAnswer(undefined) };
};

type Props = ScreenProps<'WorkSpace'>;

/** The entry of organisations: the name of the workspace leads to its region and its brand. */
export const WorkSpaceScreen = (props: Props) => {
  const { navigation, screenToNavigate, sessionExpired, isShowSessionExpiredPopup } = props;
  const { text, setTyped, submit, isBusy, answer, forgetAnswer } = useWorkspaceForm(props);
  const closeNotice = () => navigation.setParams({ sessionExpired: false, isShowSessionExpiredPopup: false });
  const openDeveloperMenu = () => {
    if (AppConfig.DevBuild && screenRegistry.find(screenNames.DevelopmentMenu))
      navigation.navigate(screenNames.DevelopmentMenu, { screenToNavigate });
  };
  return (
    <SignInPage
      instruction={{ id: 'txtWorkspaceInstructions', text: localeStrings.workSpaceText }}
      onTapLogo={openDeveloperMenu}
      footer={<SignInFooter navigation={navigation} automationId="Workspace" />}
    >
      <SignInCard>
        <Entry
          automationId="Workspace"
          labelId="txtWorkspaceHeader"
          label={`${localeStrings.workSpaceNameText}*`}
          value={text}
          placeholder={localeStrings.workSpacePlaceholderText}
          maxLength={30}
          autoCorrect={false}
          editable={!isBusy}
          error={localeStrings.invalidWorkSpaceError}
          isError={answer === 'unknown'}
          useIcon
          onChangeText={setTyped}
          onSubmitEditing={submit}
        />
      </SignInCard>
      <Button
        automationId="WorkspaceNext"
        text={localeStrings.nextCapsText}
        isDisabled={!text}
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
