import { Constants } from '../../core/config/Constants';
import { StorageKeys } from '../../core/config/StorageKeys';
import type { AppThunk } from '../../core/store/types';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import { setUserType } from './loginReducer';

/** From now on the person only receives alerts, as the members of the community do. */
export const setCitizenRecipient = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(setUserType(Constants.RECIPIENT, Constants.RECIPIENT));
  await keyValueStorage.set(StorageKeys.LOGIN_TYPE, Constants.RECIPIENT);
  await keyValueStorage.set(StorageKeys.USER_TYPE, Constants.RECIPIENT);
};
