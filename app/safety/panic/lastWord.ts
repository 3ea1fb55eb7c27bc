import { toPhoneTime } from '../../core/network/serviceClock';
import { hasOrganisationGot } from '../../core/sent/conclude';
import type { Sent } from '../../core/sent/types';
import type { RootState } from '../../core/store/types';

/** "I am safe" settles a panic that nobody has confirmed, and the other way round: of both, the newest counts. */
export const safetySubject = 'safety';

/** What the person has said last of how they are: a panic, or "I am safe". */
export const findLastWord = ({ sentReducer }: RootState): Sent | undefined =>
  sentReducer.mine.findLast((sent) => sent.subject === safetySubject && !sent.isReplaced);

/** The person has said something else since, or isn't signed in any more. */
export const isOutdated = (state: RootState, id: string): boolean => findLastWord(state)?.id !== id;

/** Whether the organisation knows how the person is, by what they have answered since it has asked. */
export const hasAnsweredSince = ({ sentReducer }: RootState, askedAt: number): boolean => {
  const time = toPhoneTime(askedAt);
  return sentReducer.mine.some(
    (sent) => sent.subject === safetySubject && sent.sentAt > time && hasOrganisationGot(sent),
  );
};

/** The person has said how they are, and the organisation may not know yet. */
export const isAnswering = (state: RootState): boolean => {
  const last = findLastWord(state);
  return last?.fate === 'underWay' && !hasOrganisationGot(last);
};

/** The organisation has that SOS, and hears of it once more when the phone has found a better place. */
export const isSOSFollowed = ({ kind, next }: Sent): boolean => kind === 'sos' && next === 'follow';
