import { Constants } from '../../core/config/Constants';
import type { Environment } from '../../core/config/Environment';
import { setEnvironmentAddress } from '../../core/config/setEnvironmentUrls';
import type { AppThunk } from '../../core/store/types';
import { keyValueStorage } from '../../platform/keyValueStorage';
import { selectUserEnvironment } from './loginReducer';

/** From here on every request goes to that environment, also after a restart. */
export const switchEnvironment =
  (environment: Environment): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await keyValueStorage.set(Constants.CURRENT_ENVIRONMENT, environment);
    await setEnvironmentAddress(environment);
    dispatch(selectUserEnvironment(environment));
  };
