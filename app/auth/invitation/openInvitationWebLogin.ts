import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import { dataOf } from '../../core/network/judgeReply';
import type { AppThunk } from '../../core/store/types';
import { withTimeout } from '../../core/utils/withTimeout';
import { IdentityApiService } from '../api/IdentityApiService';
import { getVynReturnUrl } from '../identity/returnUrls';
import { invitationPage, portalPage } from '../portal/portalPage';
import { registerRedirectURL } from '../state/ardenixReducer';
import { setClientContext } from '../state/vynReducer';

const learnClientContext = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const { info, invitationCode } = getState().vynReducer;
  const reply = await IdentityApiService.GetClientContext(await getVynReturnUrl(info, invitationCode));
  const context = dataOf(reply) ?? {};
  dispatch(setClientContext(context));
  return context.allowSignUp === true;
};

const patienceMs = 4000;

/** Whether people may register with the accepted code. A silent service keeps nobody from signing in. */
export const isRegistrationEnabled = (): AppThunk<Promise<boolean | undefined>> => (dispatch) =>
  withTimeout(dispatch(learnClientContext()), patienceMs).catch(() => undefined);

/** The page of the accepted code, where travellers sign in. */
export const openInvitationWebLogin =
  (ALLOW_SIGNUP?: boolean): AppThunk =>
  (_, getState) => {
    const page = invitationPage(getState());
    navigation.resetRootToTabBar(screenNames.SenderDashboardWeb, portalPage(page, { ALLOW_SIGNUP }));
  };

/** A traveller's registration needs its return address before its first request. */
export const setRedirectUrl = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { vynReducer, ardenixReducer } = getState();
  if (ardenixReducer.redirectUrl) return;
  dispatch(registerRedirectURL(await getVynReturnUrl(vynReducer.info, vynReducer.invitationCode)));
};
