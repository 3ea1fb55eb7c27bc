import type { Outcome } from '../sent/types';
import { flag, type Read } from '../utils/readers';
import { isRecord } from '../utils/readRecord';

const reasons = {
  401: 'signedOut',
  403: 'notAllowed',
  404: 'notThere',
  409: 'conflict',
  410: 'notThere',
  413: 'tooLarge',
  429: 'notNow',
  503: 'notNow',
} as const;

/** Why a service has said no. "declined": in the body of a success. */
type Reason = (typeof reasons)[keyof typeof reasons] | 'declined' | 'other';

/** What has become of a request, in the words of `core/sent`. */
export type Reply<Data = unknown> =
  /** Any success whose body makes sense. Hardly anybody needs the status: most services change it at will. */
  | { fate: 'taken'; data: Data; status: number; address: string }
  /** The service itself says no. `isFinal`: the same again can't succeed. `words` is its body. */
  | { fate: 'refused'; isFinal: boolean; reason: Reason; status: number; words?: unknown }
  /**
   * It may have arrived: no reply, somebody else's page, a service that gave up, a body without sense. `isOver`: what the
   * service hasn't got by now doesn't come any more. `hasStayed`: it surely never left the phone.
   */
  | { fate: 'unknown'; status?: number; isOver?: true; hasStayed?: true };

/** It broke while it was at work: nobody knows how far it got. */
const broken = 500;
/** It took too long, and may still be under way. */
const gaveUp: readonly number[] = [408, 420, 502, 504];

/** Some services take every request, and say in their reply whether they have done it. */
const hasDeclined = (body: unknown): boolean =>
  isRecord(body) && [body.success, body.succeeded, body.isSuccessful].some((done) => flag(done) === false);

const reasonOf = ({ status, data: body }: Answer): Reason | undefined => {
  if (status < 300) return hasDeclined(body) ? 'declined' : undefined;
  return status in reasons ? reasons[status as keyof typeof reasons] : 'other';
};

/** A hotel's sign-in page or a gateway replies in place of the service, with any status and HTML. Services never do. */
export const isWebPage = (body: unknown): boolean => typeof body === 'string' && /^\s*</.test(body);

interface Answer {
  status: number;
  data?: unknown;
  /** The address that answered in the end. It can hold tokens and stays out of the log. */
  address?: string;
}

/** The one place that knows what a status means. */
export const judgeReply = <Data>(answer: Answer, read: Read<Data>): Reply<Data> => {
  const { status, data: body, address = '' } = answer;
  if (status === broken) return { fate: 'unknown', status, isOver: true };
  if (status < 200 || gaveUp.includes(status)) return { fate: 'unknown', status };
  const reason = reasonOf(answer);
  if (reason) {
    const isFinal = reason !== 'signedOut' && reason !== 'notNow';
    return { fate: 'refused', isFinal, reason, status, words: body };
  }
  const data = read(status === 204 ? undefined : body);
  return data === undefined ? { fate: 'unknown', status } : { fate: 'taken', data, status, address };
};

/** The data of a success; nothing when the service has said no, or nobody knows. */
export const dataOf = <Data>(reply: Reply<Data>): Data | undefined =>
  reply.fate === 'taken' ? reply.data : undefined;

/** Nobody has to ask again. A refusal for good leaves what is known. */
export const hasAnswered = (reply: Reply): boolean =>
  reply.fate === 'taken' || (reply.fate === 'refused' && reply.isFinal);

/** The data; null where the service says that there is none, and nothing while nobody knows. */
export const dataOrNone = <Data>(reply: Reply<Data>): Data | null | undefined =>
  reply.fate === 'refused' && reply.reason === 'notThere' ? null : dataOf(reply);

/** The service surely hasn't done it, and may the next time. */
const canFollow = (reply: Reply): boolean =>
  reply.fate === 'refused' ? !reply.isFinal : reply.fate === 'unknown' && reply.hasStayed === true;

/**
 * What a reply means for something that was sent (`core/sent`), and of which an earlier try may have arrived. Whatever the
 * service has against it, the person may try it again.
 */
export const outcomeOf = (reply: Reply, mayHaveArrived = false): Pick<Outcome, 'fate' | 'next'> => {
  const refused = mayHaveArrived ? 'unknown' : 'refused';
  if (canFollow(reply)) return { fate: refused, next: 'send' };
  if (reply.fate === 'refused') return { fate: refused };
  return { fate: reply.fate, next: reply.fate === 'unknown' ? 'ask' : undefined };
};
