import { localeStrings } from '../../localization/localeStrings';
import { canFollow, type Reply } from '../network/judgeReply';
import type { RootState } from '../store/types';
import { untilState } from '../store/untilState';
import { Time } from '../utils/dayjs';
import { within } from '../utils/withTimeout';
import type { Sent, SentKind } from './types';

/** Calls for help, and the word that it is over: nobody has to press again when the network comes back. */
const urgentKinds: ReadonlySet<SentKind> = new Set<SentKind>(['sos', 'panic', 'safe']);

export const goesOutByItself = (kind: SentKind): boolean => urgentKinds.has(kind);

const wantedMs = 10 * Time.minute;

/** Later after the press the person may be at home again, and is asked whether they still want it. */
export const isStillWanted = ({ sentAt }: Pick<Sent, 'sentAt'>): boolean =>
  Math.abs(Date.now() - sentAt) < wantedMs;

/** Surely nobody has got it: it follows as soon as it can. */
export const waitWith = (reason = localeStrings.callWaitsText) =>
  ({ fate: 'refused', isOwed: true, isWaiting: true, reason }) as const;

/** What has become of the request. */
export const judgeCall = (reply: Reply) => {
  if (!canFollow(reply)) return { fate: reply.fate };
  const isSignedOut = reply.fate === 'refused' && reply.reason === 'signedOut';
  return waitWith(isSignedOut ? localeStrings.waitsForSignInText : undefined);
};

/** The place may be looked for first. It can hold the dialer up for some seconds, and no longer. */
const longestHoldMs = 7 * Time.second;

/**
 * Ends when the request of a call for help has begun. Whoever opens another application over this one waits for that: no
 * timer runs below it, and after some seconds there may be no network either.
 */
export const untilOut = (kind: 'sos' | 'panic'): Promise<unknown> => {
  const isOut = ({ sentReducer }: RootState): boolean => {
    const call = sentReducer.mine.findLast((sent) => sent.kind === kind);
    return call?.fate !== 'underWay' || !call.isWaiting;
  };
  return within(untilState(isOut), longestHoldMs);
};
