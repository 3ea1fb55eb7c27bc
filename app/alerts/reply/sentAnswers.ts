import type { Fate, Sent } from '../../core/sent/types';
import type { RootState } from '../../core/store/types';
import { dayjs } from '../../core/utils/dayjs';
import { hasAnsweredSince, isAnswering } from '../../safety/panic/lastWord';
import { type AlertDetailRecord, type AlertRef, keyOf, sourceOf } from '../types';

export type SentAnswer = Sent<'answer'>;

export const subjectOf = (alert: AlertRef): string => `alert ${keyOf(alert)}`;

/** What the person has answered to an alert, oldest first. The last one counts. */
export const findAnswers = ({ sentReducer }: RootState, alert: AlertRef): SentAnswer[] =>
  sentReducer.mine.filter((sent): sent is SentAnswer => sent.subject === subjectOf(alert));

/** What has become of the person's answer, if there is one: the alert reads "REPLY SUBMITTED" when it is "taken". */
export const readAnswer = (state: RootState, alert: AlertDetailRecord): Fate | undefined => {
  const fateInAlert = alert.responded ? 'taken' : undefined;
  // Whoever has said how they are has answered every question of before.
  if (sourceOf(alert) === 'riskIntelligence') {
    if (isAnswering(state)) return 'underWay';
    return hasAnsweredSince(state, dayjs.utc(alert.sentOn).valueOf()) ? 'taken' : fateInAlert;
  }
  // What was sent last counts: the alert may still hold an older answer.
  return findAnswers(state, alert).at(-1)?.fate ?? fateInAlert;
};
