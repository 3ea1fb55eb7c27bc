import { StorageKeys } from '../../core/config/StorageKeys';
import { createStoredList } from '../../core/settings/createStoredList';
import { attempt } from '../../core/utils/attempt';
import type { AlertAnswer, AlertId } from '../types';

/** An answer as the person has given it. */
export interface GivenAnswer {
  answer: AlertAnswer;
  /** As the person knows it. */
  name: string;
  sentAt: number;
}

/**
 * "underWay": the person hasn't read yet what has become of it. "lost": they know that no reply came for it. "taken":
 * the service has it, and an older one may still replace it.
 */
type Fate = 'underWay' | 'lost' | 'taken';

export interface KeptAnswer extends GivenAnswer {
  fate: Fate;
}

/** However long an answer is on its way, with the look before it: after that it reaches the service no more. */
const longestWayMs = 65_000;

export const arrivesUntil = ({ sentAt }: GivenAnswer): number => sentAt + longestWayMs;

const list = createStoredList<KeptAnswer>(StorageKeys.GIVEN_ANSWERS);

const isTo =
  (id: AlertId) =>
  ({ answer }: KeptAnswer): boolean =>
    answer.notificationId === id;

/** An answer goes out also from a phone that can't remember it. */
const change = async (update: (answers: KeptAnswer[]) => KeptAnswer[]): Promise<void> =>
  void (await attempt('ANSWER', () => list.change(update)));

const all = (): Promise<KeptAnswer[]> => list.read().catch(() => []);

/**
 * The person's answers, oldest first, for as long as somebody has to look after them: also after a restart, when the
 * application was closed before they were safe.
 */
export const keptAnswers = {
  all,
  to: async (id: AlertId): Promise<KeptAnswer[]> => (await all()).filter(isTo(id)),
  /** Without a fate there is nothing left to look after. */
  keep: ({ answer, name, sentAt }: GivenAnswer, fate?: Fate): Promise<void> =>
    change((answers) => [
      ...answers.filter((each) => each.sentAt !== sentAt || !isTo(answer.notificationId)(each)),
      ...(fate ? [{ answer, name, sentAt, fate }] : []),
    ]),
  forget: (id: AlertId): Promise<void> => change((answers) => answers.filter((each) => !isTo(id)(each))),
};
