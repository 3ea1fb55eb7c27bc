import { Constants } from '../../core/config/Constants';
import type { AppThunk } from '../../core/store/types';
import { keyValueStorage } from '../../platform/keyValueStorage';
import { setUserType } from './loginReducer';

/** How the person signed in and which side the application shows, now and after a restart. */
export const keepUserType =
  (loginType: string, userType = loginType): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(setUserType(loginType, userType));
    await keyValueStorage.set(Constants.LOGIN_TYPE, loginType);
    await keyValueStorage.set(Constants.USER_TYPE, userType);
  };
