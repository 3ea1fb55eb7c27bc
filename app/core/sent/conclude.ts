import { Time } from '../utils/dayjs';
import type { Next, Outcome, Sent } from './types';

/** Later than this the person may be at home again, and says themselves whether they still want it. */
export const hasLapsed = ({ sentAt, lastsMs }: Sent): boolean => Math.abs(Date.now() - sentAt) > lastsMs;

const momentMs = 5 * Time.second;

/** It isn't the press itself any more that sends it: they may have been asked anew since, or have said otherwise. */
export const isBelated = ({ sentAt }: Sent): boolean => Math.abs(Date.now() - sentAt) > momentMs;

/** Until its request begins, nobody can have it. */
const leaveFate = ({ fate, next }: Pick<Sent, 'fate' | 'next'>): Outcome['fate'] => {
  if (fate === 'taken') return fate;
  return next === 'ask' || fate === 'unknown' ? 'unknown' : 'refused';
};

/** What is known when a step has found out nothing, of the whole as of each part. */
export const leaveOff = (sent: Sent): Omit<Outcome, 'content'> => {
  if (sent.isReplaced) return { fate: 'unknown' };
  const parts = sent.parts?.map((part) => ({ ...part, fate: leaveFate(part) }));
  return { fate: leaveFate(sent), next: sent.next, parts };
};

/** It has arrived, maybe after they had read that it hadn't; or it has ended without that. */
const isNews = (fate: Outcome['fate'], next?: Next): boolean => fate === 'taken' || !next;

/** What holds after a step. When the time is over in which the phone goes on by itself, the person is asked. */
export const conclude = (sent: Sent, step: Next, outcome: Outcome): Sent => {
  const { fate, reason, isFinal, parts, content = sent.content } = outcome;
  const next = hasLapsed(sent) ? undefined : outcome.next;
  const isRead = outcome.isRead ?? (isNews(fate, next) ? false : sent.isRead);
  return {
    ...sent,
    ...{ fate, next, reason, isFinal, parts, content },
    // What may have arrived isn't forgotten over a try that surely hasn't.
    tries: next === step || sent.fate === 'unknown' ? sent.tries + 1 : 1,
    arrivedAt: fate === 'taken' ? (sent.arrivedAt ?? Date.now()) : undefined,
    isRead: sent.isReplaced ?? isRead,
  } as Sent;
};
