import type { AppThunk } from '../../core/store/types';
import { endLocalSession } from '../session/endLocalSession';
import { tellServiceOfLogout } from '../session/tellServiceOfLogout';

/** Signs the person out, here and at the service. Where it leads is up to the caller. */
export const logout = (): AppThunk<Promise<void>> => async (dispatch) => {
  const { whenAnswered } = await tellServiceOfLogout();
  await endLocalSession(dispatch);
  await whenAnswered;
};
