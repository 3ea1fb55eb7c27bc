import { useEffect, useState } from 'react';

import { useSingleRun } from '../../components/buttons/DisableDoubleTap';
import { useIsOffline } from '../../components/screen/OfflineBanner';
import { AppConfig } from '../../core/config/AppConfig';
import { Constants } from '../../core/config/Constants';
import type { ScreenNavigation, ScreenProps } from '../../core/navigation/ScreenEntry';
import { screenNames } from '../../core/navigation/screenNames';
import { screenRegistry } from '../../core/navigation/screenRegistry';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { CodeEntryPage } from '../kit/CodeEntryPage';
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
  return {
    text,
    change: setTyped,
    submit: submitOnce,
    isBusy,
    answer,
    forgetAnswer: () => setAnswer(undefined),
  };
};

type Props = ScreenProps<'WorkSpace'>;

/** The entry of organisations: the name of the workspace leads to its region and its brand. */
export const WorkSpaceScreen = (props: Props) => {
  const { navigation, screenToNavigate, sessionExpired, isShowSessionExpiredPopup } = props;
  const form = useWorkspaceForm(props);
  const openDeveloperMenu = () => {
    if (AppConfig.DevBuild && screenRegistry.find(screenNames.DevelopmentMenu))
      navigation.navigate(screenNames.DevelopmentMenu, { screenToNavigate });
  };
  return (
    <CodeEntryPage
      automationId="Workspace"
      instruction={{ id: 'txtWorkspaceInstructions', text: localeStrings.workSpaceText }}
      label={localeStrings.workSpaceNameText}
      placeholder={localeStrings.workSpacePlaceholderText}
      error={localeStrings.invalidWorkSpaceError}
      form={form}
      canSubmit={form.text !== ''}
      navigation={navigation}
      hasExpired={sessionExpired === true || isShowSessionExpiredPopup === true}
      onTapLogo={openDeveloperMenu}
    />
  );
};
