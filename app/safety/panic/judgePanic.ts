import { authorizationManager } from '../../core/network/authorizationManager';
import { outcomeOf, type Reply } from '../../core/network/judgeReply';
import type { Outcome } from '../../core/sent/types';
import { localeStrings } from '../../localization/localeStrings';

/** Risk intelligence no longer knows the person, and has given the phone no new token. */
export const isShutOut = (reply: Reply): boolean =>
  reply.fate === 'refused'
    ? reply.reason === 'signedOut'
    : reply.fate === 'unknown' && !authorizationManager.hasRiskAccess;

/** What has come of one of its requests, in the words of `core/sent`. */
export const judgePanic = (
  reply: Reply,
  mayHaveArrived?: boolean,
): Pick<Outcome, 'fate' | 'next' | 'reason'> => {
  const waitsForSignIn = isShutOut(reply) && !authorizationManager.jwtToken;
  return {
    ...outcomeOf(reply, mayHaveArrived),
    reason: waitsForSignIn ? localeStrings.waitsForSignInText : undefined,
  };
};
