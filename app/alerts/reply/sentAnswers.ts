import type { Sent } from '../../core/sent/types';
import type { RootState } from '../../core/store/types';
import type { AlertId } from '../types';

export type SentAnswer = Sent<'answer'>;

export const subjectOf = (alertId: AlertId): string => `alert ${alertId}`;

/** What the person has answered to an alert, oldest first. The last one counts. */
export const findAnswers = ({ sentReducer }: RootState, alertId: AlertId): SentAnswer[] =>
  sentReducer.mine.filter((sent): sent is SentAnswer => sent.subject === subjectOf(alertId));
