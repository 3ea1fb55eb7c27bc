import type { Environment } from '../../core/config/Environment';
import type { AppThunk } from '../../core/store/types';
import { doneUserEnvironment } from '../shared/loginReducer';
import { switchEnvironment } from '../shared/switchEnvironment';

/** Puts the region that the person has chosen in force. */
export const doneEnvironmentSelection =
  (environment: Environment): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(doneUserEnvironment(environment));
    await dispatch(switchEnvironment(environment));
  };
