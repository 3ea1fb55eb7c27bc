import type { AppThunk } from '../../core/store/types';
import { attempt } from '../../core/utils/attempt';
import { cookies } from '../../platform/storage/cookies';
import type { SignInProblem } from '../api/problemOf';
import { pickUpToken, type WebSignIn } from '../portal/pickUpToken';
import { type Credentials, identitySignInPkce } from './identitySignInPkce';

/** Signs a member of the community in without the portal's page, unless they have gone elsewhere meanwhile. */
export const citizenSignIn =
  (
    credentials: Credentials,
    isWanted: () => boolean = () => true,
  ): AppThunk<Promise<WebSignIn | SignInProblem>> =>
  async (dispatch) => {
    const identity = await identitySignInPkce(credentials);
    if ('problem' in identity) return identity.problem;
    const answer = isWanted() ? await dispatch(pickUpToken(identity.token, { isWanted })) : 'left';
    // Else the portal's page would go on with this person.
    if (answer !== 'signedIn') await attempt('LOGIN', cookies.clearAll);
    return answer;
  };
