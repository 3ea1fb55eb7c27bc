import { Constants } from '../../core/config/Constants';
import { storedFlag } from '../../core/settings/readStoredJson';
import type { AppThunk } from '../../core/store/types';
import { log } from '../../core/utils/log';
import { setAuthView } from './loginReducer';

/** The console no longer shows a signed-in sender. */
export const authView = (): AppThunk<Promise<void>> => async (dispatch) => {
  try {
    dispatch(setAuthView(false));
    await storedFlag.write(Constants.IS_AUTH_VIEW, false);
  } catch (error) {
    log('authview dispatch------', String(error));
  }
};
