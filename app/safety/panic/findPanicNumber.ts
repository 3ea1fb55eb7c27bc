import { authorizationManager } from '../../core/network/authorizationManager';
import type { RootState } from '../../core/store/types';

/** The number that the person's organisation has for a panic: null without one, and nothing while nobody has said. */
export const findPanicNumber = ({
  featuresReducer,
  profileRIReducer: { id, accountBelongsToRI, configuration },
}: RootState): string | null | undefined => {
  const { panicNumber } = configuration;
  if (!featuresReducer.isRIPanicNumber) return null;
  // Who has signed in with a code, or whose identity has ended, can't declare a panic: nothing of it would go out.
  if (panicNumber) return authorizationManager.hasRiskAccess ? panicNumber : null;
  const isUnasked = accountBelongsToRI && panicNumber === '';
  return id && !isUnasked ? null : undefined;
};

/** As long as nobody has said, a call for help is a panic, too. Only a sign-in by user name leads to an account there. */
export const mayWantPanic = (state: RootState): boolean =>
  authorizationManager.jwtToken !== undefined && findPanicNumber(state) === undefined;
