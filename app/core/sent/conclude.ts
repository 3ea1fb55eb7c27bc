import { Time } from '../utils/dayjs';
import type { Next, Outcome, Sent } from './types';

/** The person may be at home again by now: they say themselves whether it should still go out. */
export const hasLapsed = ({ sentAt, lastsMs }: Sent): boolean => Math.abs(Date.now() - sentAt) > lastsMs;

const momentMs = 5 * Time.second;

/** Not the press sends it now, but the phone, some time later. The person may have been asked anew, or have said otherwise. */
export const isBelated = ({ sentAt }: Sent): boolean => Math.abs(Date.now() - sentAt) > momentMs;

/** Some try of it may have reached somebody. TRY AGAIN begins anew, and doesn't change that. */
export const mayHaveArrived = ({ fate, leftAt }: Pick<Sent, 'fate' | 'leftAt'>): boolean =>
  fate === 'unknown' || leftAt !== undefined;

/** The organisation has the call, or the word, whatever has become of the messages to contacts. */
export const hasOrganisationGot = ({ fate, parts }: Sent): boolean =>
  fate === 'taken' || parts?.[0]?.fate === 'taken';

/** What is known of it, or of a part. Until its request begins, nobody can have what was sent. */
const leaveFate = (left: Pick<Sent, 'fate' | 'next' | 'leftAt'>): Outcome['fate'] => {
  if (left.fate === 'taken') return left.fate;
  return left.next === 'ask' || mayHaveArrived(left) ? 'unknown' : 'refused';
};

/** What is known of it when a step was cut off, or has found out nothing. */
export const leaveOff = (sent: Sent): Omit<Outcome, 'content'> => {
  // It may still arrive after the newer one that counts: `watch` looks.
  if (sent.isReplaced) return { fate: 'unknown', next: sent.next };
  const parts = sent.parts?.map((part) => ({ ...part, fate: leaveFate(part) }));
  return { fate: leaveFate(sent), next: sent.next, parts };
};

/** What the person has read of it no longer holds: it has arrived, or the phone does nothing more about it. */
const isNews = (fate: Outcome['fate'], next?: Next): boolean => fate === 'taken' || !next;

/** What holds after a step. When the time is over in which the phone goes on by itself, the person is asked. */
export const conclude = (sent: Sent, step: Next, outcome: Outcome): Sent => {
  const { fate, reason, isFinal, parts, content = sent.content } = outcome;
  const next = hasLapsed(sent) ? undefined : outcome.next;
  const isRead = outcome.isRead ?? (isNews(fate, next) ? false : sent.isRead);
  const hasReachedNobody = [outcome, ...(parts ?? [])].every((each) => each.fate === 'refused');
  return {
    ...sent,
    fate,
    next,
    reason,
    isFinal,
    parts,
    content,
    leftAt: hasReachedNobody ? undefined : sent.leftAt,
    tries: next === step ? sent.tries + 1 : 1,
    unanswered: (sent.unanswered ?? 0) + Number(outcome.next === 'ask'),
    arrivedAt: fate === 'taken' ? (sent.arrivedAt ?? Date.now()) : undefined,
    isRead: sent.isReplaced || isRead,
  } as Sent;
};
