import type { Sent, SentPart } from '../../core/sent/types';
import { isSessionOver } from '../../core/session/endSession';
import { dayjs, Time } from '../../core/utils/dayjs';
import { localeStrings } from '../../localization/localeStrings';

const marks = { taken: '✓', refused: '✗', unknown: '?', underWay: '?' } as const;

const partsOf = ({ parts, what, fate }: Sent): readonly SentPart[] => parts ?? [{ what, fate }];

/** The person has to hear of it. */
export const isFailure = ({ fate, isRead }: Sent): boolean =>
  !isRead && (fate === 'refused' || fate === 'unknown');

/** Whether some of it certainly hasn't arrived, or nobody knows; and which, with all that went out beside it. */
export const describeSent = (sent: readonly Sent[]) => {
  const parts = sent.flatMap(partsOf);
  const isCertain = parts.some(({ fate }) => fate === 'refused');
  return {
    title: isCertain ? localeStrings.notSentText : localeStrings.notConfirmedText,
    list: parts.map(({ what, fate }) => (parts.length > 1 ? `${marks[fate]} ${what}` : what)).join('\n'),
    isTaken: parts.every(({ fate }) => fate === 'taken'),
  };
};

/** Why it hasn't arrived, or may not have. Of what was sent a while ago the person wants to know when that was. */
export const describeReason = ({ reason, fate, next, sentAt }: Sent): string => {
  if (reason) return reason;
  if (isSessionOver()) return next ? localeStrings.waitsForSignInText : localeStrings.timeoutMessage;
  if (next === 'send' || (next && fate === 'refused')) return localeStrings.callWaitsText;
  if (Date.now() - sentAt > Time.minute) return dayjs(sentAt).fromNow();
  return fate === 'unknown' ? localeStrings.mayHaveArrivedText : localeStrings.genericErrorMessage;
};
