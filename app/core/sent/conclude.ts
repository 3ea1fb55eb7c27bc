import { Time } from '../utils/dayjs';
import type { Next, Outcome, Sent } from './types';

/** The person may be at home again by now: they say themselves whether it should still go out. */
export const hasLapsed = ({ sentAt, lastsMs }: Sent): boolean => Math.abs(Date.now() - sentAt) > lastsMs;

const momentMs = 5 * Time.second;

/** Not the press sends it now, but the phone, some time later. The person may have been asked anew, or have said otherwise. */
export const isBelated = ({ sentAt }: Sent): boolean => Math.abs(Date.now() - sentAt) > momentMs;

/** Until its request begins, nobody can have what was sent. */
const leaveFate = ({ fate, next }: Pick<Sent, 'fate' | 'next'>): Outcome['fate'] => {
  if (fate === 'taken') return fate;
  return next === 'ask' || fate === 'unknown' ? 'unknown' : 'refused';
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
  return {
    ...sent,
    fate,
    next,
    reason,
    isFinal,
    parts,
    content,
    // Once it may have arrived, every further try counts: an SOS isn't repeated without end.
    tries: next === step || sent.fate === 'unknown' ? sent.tries + 1 : 1,
    arrivedAt: fate === 'taken' ? (sent.arrivedAt ?? Date.now()) : undefined,
    isRead: sent.isReplaced || isRead,
  } as Sent;
};
