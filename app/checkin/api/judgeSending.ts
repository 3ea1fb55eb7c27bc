import type { Reply } from '../../core/network/judgeReply';
import type { Outcome, Sent } from '../../core/sent/types';

type Judgement = Omit<Outcome, 'content'>;

/** Nobody knows whether it has arrived. It is looked up again with the next network, start or sign-in. */
export const unknown: Judgement = { fate: 'unknown', isOwed: true };

/** The service has ended the session over it. The person reads that it waits, and it goes out when they have signed in. */
const untilSignIn: Judgement = { fate: 'refused', isOwed: true, isRead: true };

export const waitsForSignIn = ({ fate, isOwed }: Sent): boolean => fate === 'refused' && isOwed === true;

/** What has become of something that went out. Whatever the service has against it, the person may try again. */
export const judgeSending = (reply: Reply): Judgement => {
  if (reply.fate === 'unknown') return unknown;
  return reply.fate === 'refused' && reply.reason === 'signedOut' ? untilSignIn : { fate: reply.fate };
};
