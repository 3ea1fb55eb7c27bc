import { globalBaseUrls } from '../../core/config/HostUrl';
import { StorageKeys } from '../../core/config/StorageKeys';
import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import { authorizationManager } from '../../core/network/authorizationManager';
import { storedFlag } from '../../core/settings/readStoredJson';
import { featureManager } from '../../core/store/featureManager';
import type { AppThunk } from '../../core/store/types';
import { attemptEach } from '../../core/utils/attempt';
import { cookies } from '../../platform/storage/cookies';
import { openInvitationWebLogin } from '../invitation/openInvitationWebLogin';
import { fillWorkspace, portalPage } from '../portal/portalPage';

/** The last steps of a registration need the new person's identity. Nobody is signed in by that. */
export const forgetNewPerson = async (): Promise<void> => {
  authorizationManager.lendIdentity();
  await attemptEach('REGISTRATION', [
    cookies.clearAll,
    () => storedFlag.write(StorageKeys.IS_REGISTRATION_IN_PROGRESS, false),
  ]);
};

/** The page on which the brand's people sign in. */
export const openSignIn = (): AppThunk => (dispatch, getState) => {
  if (featureManager.IsVynApp)
    dispatch(openInvitationWebLogin(getState().vynReducer.clientContext.allowSignUp));
  else navigation.resetRootToLogin();
};

/** Whose address is known already has an account: travellers sign in at their organisation itself. */
export const openSignInOfRegistered = (): AppThunk => (dispatch, getState) => {
  const { workspace } = getState().vynReducer.info;
  const page = fillWorkspace(globalBaseUrls.currentWorkspaceLoginEnvironment, workspace);
  if (!featureManager.IsVynApp || !page) return dispatch(openSignIn());
  return navigation.resetRootToTabBar(screenNames.SenderDashboardWeb, portalPage(page));
};
