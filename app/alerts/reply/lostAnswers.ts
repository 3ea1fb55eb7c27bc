import { authorizationManager } from '../../core/network/authorizationManager';
import type { AlertAnswer, AlertId } from '../types';

/** However long a request is on its way: after that it reaches the service no more. */
const longestWayMs = 60_000;

interface Lost {
  answers: readonly AlertAnswer[];
  /** Until then one of them may still arrive, and replace a newer answer. */
  until: number;
  session: number;
}

const byAlert = new Map<AlertId, Lost>();

/** The answers to an alert that no reply came for: nobody knows whether they have arrived. */
export const lostAnswers = {
  of: (id: AlertId): Lost | undefined => {
    const lost = byAlert.get(id);
    return lost?.session === authorizationManager.sessionNumber ? lost : undefined;
  },
  add: (answer: AlertAnswer, sentAt: number): void => {
    const id = answer.notificationId;
    byAlert.set(id, {
      answers: [...(lostAnswers.of(id)?.answers ?? []), answer],
      until: sentAt + longestWayMs,
      session: authorizationManager.sessionNumber,
    });
  },
  forget: (id: AlertId): void => void byAlert.delete(id),
};

const write = ({ chosenResponses }: AlertAnswer): string => JSON.stringify(chosenResponses);

/** Whether an answer that was lost says something else than this one. */
export const isOneDifferent = (lost: Lost | undefined, answer: AlertAnswer): boolean =>
  lost?.answers.some((each) => write(each) !== write(answer)) === true;
