import { authorizationManager } from '../../core/network/authorizationManager';
import type { RootState } from '../../core/store/types';

/** Risk intelligence has said that the person isn't linked to an organisation there, or that it doesn't know them. */
export const hasNoAccount = ({
  profileRIReducer: { id, accountBelongsToRI },
  knownReducer,
}: RootState): boolean => !accountBelongsToRI && (id !== '' || knownReducer.riskAccount?.isKnown === true);

/** The number that the person's organisation has for a panic: null without one, and nothing while nobody has said. */
export const findPanicNumber = (state: RootState): string | null | undefined => {
  const { accountBelongsToRI, configuration } = state.profileRIReducer;
  const { panicNumber } = configuration;
  if (!state.featuresReducer.isRIPanicNumber) return null;
  // Who has signed in with a code, or whose identity has ended, can't declare a panic: nothing of it would go out.
  if (panicNumber) return authorizationManager.hasRiskAccess ? panicNumber : null;
  const isKnown = accountBelongsToRI ? panicNumber !== '' : hasNoAccount(state);
  return isKnown ? null : undefined;
};

/** As long as nobody has said, a call for help is a panic, too. Only a sign-in by user name leads to an account there. */
export const mayWantPanic = (state: RootState): boolean =>
  authorizationManager.jwtToken !== undefined && findPanicNumber(state) === undefined;
