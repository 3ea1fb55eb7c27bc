import { useEffect, useState } from 'react';

import { useSingleRun } from '../../components/common/useSingleRun';
import { Constants } from '../../core/config/Constants';
import type { ScreenNavigation } from '../../core/navigation/ScreenEntry';
import { screenNames } from '../../core/navigation/screenNames';
import { useAppDispatch } from '../../core/store/useAppDispatch';
import { useAppSelector } from '../../core/store/useAppSelector';
import { useIsOffline } from '../kit/useIsOffline';
import { setBranding } from '../shared/loginReducer';
import type { ScreenToNavigate } from '../types';
import { enterWorkspace } from './enterWorkspace';
import type { WorkspaceAnswer } from './lookUpWorkspace';

interface Props {
  navigation: ScreenNavigation;
  screenToNavigate?: ScreenToNavigate;
}

const nextScreens: Partial<Record<WorkspaceAnswer, string>> = {
  found: screenNames.RequestVerificationCode,
  inBothRegions: screenNames.RegionSelector,
};

export const useWorkspaceForm = ({ navigation, screenToNavigate }: Props) => {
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
