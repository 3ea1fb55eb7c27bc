import { Constants } from '../../core/config/Constants';
import type { AppThunk } from '../../core/store/types';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import { setUserType } from './loginReducer';

/** From now on the person receives alerts, like everybody who can't send any. */
export const becomeRecipient = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(setUserType(Constants.RECIPIENT, Constants.RECIPIENT));
  await keyValueStorage.set(Constants.LOGIN_TYPE, Constants.RECIPIENT);
  await keyValueStorage.set(Constants.USER_TYPE, Constants.RECIPIENT);
};
