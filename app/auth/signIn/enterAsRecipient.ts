import { Constants } from '../../core/config/Constants';
import type { AppThunk } from '../../core/store/types';
import { keepUserType } from '../shared/keepUserType';
import { loginUser } from '../shared/loginReducer';
import { storeLoginData } from '../shared/storeLoginData';
import type { LoginAccount } from '../types';

/** Signs the person in with one account, to receive alerts. Answers whether it worked. */
export const enterAsRecipient =
  (account: LoginAccount): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    await dispatch(keepUserType(Constants.RECIPIENT));
    if (!(await storeLoginData(account))) return false;
    dispatch(loginUser(true));
    return true;
  };
