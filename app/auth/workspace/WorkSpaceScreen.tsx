import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';

import { useSingleRun } from '../../components/buttons/DisableDoubleTap';
import { renderAlertPopup, renderOfflinePopup } from '../../components/dialogs/renderPopup';
import { testProperties } from '../../components/styles/testProperties';
import { AppConfig } from '../../core/config/AppConfig';
import { Constants } from '../../core/config/Constants';
import type { ScreenNavigation, ScreenProps } from '../../core/navigation/ScreenEntry';
import { screenNames } from '../../core/navigation/screenNames';
import { screenRegistry } from '../../core/navigation/screenRegistry';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { Entry } from '../kit/Entry';
import { FooterPrivacyView } from '../kit/FooterPrivacyView';
import { SignInButton, SignInPage } from '../kit/SignInPage';
import { signInStyles } from '../kit/signInStyles';
import { useIsOffline } from '../kit/useIsOffline';
import { VersionView } from '../kit/VersionView';
import { setBranding } from '../shared/loginReducer';
import type { ScreenToNavigate } from '../types';
import { enterWorkspace, type WorkspaceAnswer } from './enterWorkspace';

interface UseWorkspaceFormProps {
  navigation: ScreenNavigation;
  screenToNavigate?: ScreenToNavigate;
}

const nextScreens: Partial<Record<WorkspaceAnswer, 'RequestVerificationCode' | 'RegionSelector'>> = {
  found: screenNames.RequestVerificationCode,
  inBothRegions: screenNames.RegionSelector,
};

const useWorkspaceForm = ({ navigation, screenToNavigate }: UseWorkspaceFormProps) => {
  const dispatch = useAppDispatch();
  const isOffline = useIsOffline();
  // The workspace of the last sign-in stands in the field until the person types.
  const lastWorkspace = useAppSelector((state) => state.loginReducer.workSpaceName);
  const [typed, setTyped] = useState<string>();
  const [answer, setAnswer] = useState<WorkspaceAnswer>();
  const text = typed ?? lastWorkspace ?? '';
  // The logo of a workspace's brand belongs to the screens behind this one.
  useEffect(() => void dispatch(setBranding(Constants.HALVERN)), [dispatch]);

  const submit = async (): Promise<void> => {
    const workspace = text.trim().toLowerCase();
    setTyped(workspace);
    if (!workspace) return;
    setAnswer(undefined);
    if (isOffline) return navigation.navigate(screenNames.Offline);
    const found = await dispatch(enterWorkspace(workspace));
    setAnswer(found);
    const next = nextScreens[found];
    if (next) navigation.navigate(next, { screenToNavigate });
  };
  const [submitOnce, isBusy] = useSingleRun(submit);

  return {
    text,
    onChangeText: setTyped,
    submit: submitOnce,
    isDisabled: isBusy || !text,
    isUnknown: answer === 'unknown',
    hasNoReply: answer === 'noReply',
    closeOfflineDialog: () => setAnswer(undefined),
  };
};

type Props = ScreenProps<'WorkSpace'>;

/** The entry of organisations: the name of the workspace leads to its region and its brand. */
export const WorkSpaceScreen = (props: Props) => {
  const { navigation, screenToNavigate, sessionExpired, isShowSessionExpiredPopup } = props;
  const form = useWorkspaceForm({ navigation, screenToNavigate });
  const closeNotice = () => navigation.setParams({ sessionExpired: false, isShowSessionExpiredPopup: false });
  const openDeveloperMenu = () => {
    if (AppConfig.DevBuild && screenRegistry.find(screenNames.DevelopmentMenu))
      navigation.navigate(screenNames.DevelopmentMenu, { screenToNavigate });
  };
  return (
    <SignInPage
      onTapLogo={openDeveloperMenu}
      footer={
        <>
          <VersionView />
          <FooterPrivacyView navigation={navigation} automationId="Workspace" />
        </>
      }
    >
      <Text {...testProperties('txtWorkspaceInstructions')} style={signInStyles.instruction}>
        {localeStrings.workSpaceText}
      </Text>
      <View style={signInStyles.card}>
        <Text {...testProperties('txtWorkspaceHeader')} style={signInStyles.label}>
          {localeStrings.workSpaceNameText}*
        </Text>
        <Entry
          automationId="Workspace"
          value={form.text}
          placeholder={localeStrings.workSpacePlaceholderText}
          maxLength={30}
          autoCorrect={false}
          returnKeyLabel={localeStrings.nextText}
          error={localeStrings.invalidWorkSpaceError}
          isError={form.isUnknown}
          useIcon
          onChangeText={form.onChangeText}
          onSubmitEditing={form.submit}
        />
      </View>
      <SignInButton
        automationId="WorkspaceNext"
        text={localeStrings.nextCapsText}
        isDisabled={form.isDisabled}
        handlePress={form.submit}
      />
      {renderOfflinePopup(form.hasNoReply, form.closeOfflineDialog)}
      {renderAlertPopup(
        sessionExpired === true || isShowSessionExpiredPopup === true,
        localeStrings.timeoutTitle,
        localeStrings.timeoutMessage,
        closeNotice,
      )}
    </SignInPage>
  );
};
