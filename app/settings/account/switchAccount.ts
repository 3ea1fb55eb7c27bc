import { keepUserType } from '../../auth/shared/keepUserType';
import { loginUser } from '../../auth/shared/loginReducer';
import { logoutSuccess } from '../../auth/shared/logoutSuccess';
import { storeLoginData } from '../../auth/shared/storeLoginData';
import type { LoginAccount } from '../../auth/types';
import { Constants } from '../../core/config/Constants';
import { authorizationManager } from '../../core/network/authorizationManager';
import type { AppThunk } from '../../core/store/types';

/**
 * Goes on with another account of the same sign-in; the service isn't asked. Answers whether the phone could
 * keep it. Alerts of the organisation that the person leaves must not show up in the other one, so the slices
 * start anew and late replies to the former account are dropped.
 */
export const switchAccount =
  (account: LoginAccount): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    await authorizationManager.clearAll();
    dispatch(logoutSuccess(false, null));
    if (!(await storeLoginData(account))) return false;
    await dispatch(keepUserType(Constants.RECIPIENT));
    dispatch(loginUser(true));
    return true;
  };
