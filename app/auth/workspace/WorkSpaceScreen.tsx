/*
 * Asks for the name of a workspace and leads on by what the look-up answers. `useWorkspaceForm`
 * supplies the cleaning of the text, the look-up and the navigation; `useCodeForm` builds the form
 * from them, and `CodeEntryPage` shows it. The last workspace comes from the store, where
 * `enterWorkspace` puts a name that it has found.
 */
import { useEffect } from 'react';

import { useIsOffline } from '../../components/screen/OfflineBanner';
import { useIsHere } from '../../components/screen/useIsHere';
import { AppConfig } from '../../core/config/AppConfig';
import { Constants } from '../../core/config/Constants';
import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import { screenNames } from '../../core/navigation/screenNames';
import { screenRegistry } from '../../core/navigation/screenRegistry';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { CodeEntryPage } from '../kit/CodeEntryPage';
import { useCodeForm } from '../kit/useCodeForm';
import type { LookUpAnswer } from '../region/lookUpInRegions';
import { setBranding } from '../shared/loginReducer';
import { enterWorkspace } from './enterWorkspace';

type Props = ScreenProps<'WorkSpace'>;

/**
 * An answer without an entry here, such as 'unknown' or 'noReply', keeps the person on this page.
 */
const nextScreens: Partial<Record<LookUpAnswer, 'RequestVerificationCode' | 'RegionSelector'>> = {
  found: screenNames.RequestVerificationCode,
  needsRegion: screenNames.RegionSelector,
};

const useWorkspaceForm = (props: Props) => {
  const { navigation, screenToNavigate } = props;
  const dispatch = useAppDispatch();
  const isOffline = useIsOffline();
  const lastWorkspace = useAppSelector((state) => state.loginReducer.workSpaceName);
  const isHere = useIsHere();
  useEffect(() => {
    // The logo of a workspace's brand belongs to the screens behind this one.
    dispatch(setBranding(Constants.HALVERN));
  }, [dispatch]);

  // Resolves to undefined when the phone is offline: nothing was asked, so the form has no answer
  // to judge.
  const lookUp = async (workspace: string): Promise<LookUpAnswer | undefined> => {
    if (isOffline) return void navigation.navigate(screenNames.Offline);
    const answer = await dispatch(enterWorkspace(workspace));
    const next = nextScreens[answer];
    // A late answer leads nobody away from the page that they have opened meanwhile.
    if (next && isHere()) navigation.navigate(next, { screenToNavigate });
    // The form gets the answer even when the person has left the page and no navigation took
    // place.
    return answer;
  };
  return useCodeForm(props, {
    lastText: lastWorkspace ?? '',
    // " Acme " becomes "acme". `enterWorkspace` compares and stores the name exactly as it gets
    // it, so the case has to be settled here.
    clean: (text) => text.trim().toLowerCase(),
    lookUp,
  });
};

/** The entry of organisations: the name of the workspace leads to its region and its brand. */
export const WorkSpaceScreen = (props: Props) => {
  const { navigation, screenToNavigate, sessionExpired, isShowSessionExpiredPopup } = props;
  const form = useWorkspaceForm(props);
  // Needs both a development build and a registered menu screen; otherwise a tap on the logo does
  // nothing.
  const openDeveloperMenu = () => {
    if (AppConfig.DevBuild && screenRegistry.find(screenNames.DevelopmentMenu))
      navigation.navigate(screenNames.DevelopmentMenu, { screenToNavigate });
  };
  // Either of the two route parameters is enough to mark the session as expired, and a missing one
  // counts as false.
  return (
    <CodeEntryPage
      automationId="Workspace"
      instruction={{ id: 'txtWorkspaceInstructions', text: localeStrings.workSpaceText }}
      label={localeStrings.workSpaceNameText}
      placeholder={localeStrings.workSpacePlaceholderText}
      error={localeStrings.invalidWorkSpaceError}
      form={form}
      navigation={navigation}
      hasExpired={sessionExpired === true || isShowSessionExpiredPopup === true}
      onTapLogo={openDeveloperMenu}
    />
  );
};
