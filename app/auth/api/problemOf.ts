import type { Reply } from '../../core/network/judgeReply';

/** Whether the service was there at all. */
export const faultOf = (reply: Reply): 'failed' | 'noReply' =>
  reply.fate === 'unknown' && reply.status === undefined ? 'noReply' : 'failed';

/** Why a person could not go on. "refused": by what they have typed, or by who they are; else nobody knows. */
export type SignInProblem = 'refused' | 'failed' | 'noReply';

const denials: readonly string[] = ['signedOut', 'notAllowed', 'other'];

export const problemOf = (reply: Reply): SignInProblem =>
  reply.fate === 'refused' && denials.includes(reply.reason) ? 'refused' : faultOf(reply);
