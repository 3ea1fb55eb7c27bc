import type { Sent, SentPart } from '../../core/sent/types';
import { localeStrings } from '../../localization/localeStrings';

const marks = { taken: '✓', refused: '✗', unknown: '?', underWay: '?' } as const;

const partsOf = ({ parts, what, fate }: Sent): readonly SentPart[] => parts ?? [{ what, fate }];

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
