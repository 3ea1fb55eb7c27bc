import { StorageKeys } from '../../core/config/StorageKeys';
import { authorizationManager } from '../../core/network/authorizationManager';
import type { AppThunk } from '../../core/store/types';
import { attempt } from '../../core/utils/attempt';
import { cookies } from '../../platform/storage/cookies';
import { loginWithWeb } from '../portal/loginWithWeb';
import { setCitizenRecipient } from '../shared/setCitizenRecipient';
import { type Credentials, identitySignInPkce, type SignInProblem } from './identitySignInPkce';

/** Signs a member of the community in without the portal's page. */
export const citizenSignIn =
  (credentials: Credentials): AppThunk<Promise<'signedIn' | SignInProblem>> =>
  async (dispatch) => {
    const isSameSession = authorizationManager.watchSession();
    const identity = await identitySignInPkce(credentials);
    if ('problem' in identity) return identity.problem;
    // The person has left meanwhile.
    if (!isSameSession()) return 'failed';
    const answer = await loginWithWeb(identity.token);
    if (answer !== 'signedIn') {
      // Else the portal's page would go on with this person.
      await attempt('LOGIN', cookies.clearAll);
      return answer;
    }
    await authorizationManager.setToken(StorageKeys.JWT, identity.token);
    await dispatch(setCitizenRecipient());
    return 'signedIn';
  };
