import { describeSent, isFailure } from '../../components/dialogs/describeSent';
import { isBehind } from '../../core/lifecycle/isBehind';
import { longestAnswerMs } from '../../core/network/HttpClient';
import { cancelNotification, notificationChannel } from '../../core/notifications/localNotificationSchedule';
import { hasLapsed } from '../../core/sent/conclude';
import type { Sent } from '../../core/sent/types';
import type { AppThunk } from '../../core/store/types';
import { attempt } from '../../core/utils/attempt';
import { createLock } from '../../core/utils/createLock';
import { Time } from '../../core/utils/dayjs';
import { localeStrings } from '../../localization/localeStrings';
import { localNotifications } from '../../platform/messages/localNotifications';
import { reminderId } from './endSOSTimer';

const id = 'not-sent';

const isOfTimer = ({ kind }: Sent): boolean => kind === 'startTimer' || kind === 'stopTimer';

/** The open application has shown everything that had arrived by then. */
let seenAt = 0;

/** What the phone has called "Not sent" or "Not confirmed". */
const doubted = new Set<string>();

/** The person may believe by now that nobody has it: the phone has said so, or it took longer than a first try. */
const hasArrivedLate = ({ id, fate, isRead, arrivedAt = 0, sentAt }: Sent): boolean =>
  !isRead &&
  fate === 'taken' &&
  arrivedAt > seenAt &&
  (doubted.has(id) || arrivedAt > sentAt + longestAnswerMs);

const describe = (news: readonly Sent[]) => {
  const { title, list, isTaken } = describeSent(news);
  return {
    channelId: notificationChannel.id,
    title: isTaken ? localeStrings.sentLabel : title,
    message: list,
    // A tap leads to the timer.
    userInfo: news.every(isOfTimer) ? { type: reminderId } : {},
  };
};

const givenUpId = 'given-up';
/** An application that is awake says it first. */
const leewayMs = Time.minute;

/** Without a network nothing wakes a closed application: the system tells that the phone has given up. */
const planEnd = async (waiting: readonly Sent[]): Promise<void> => {
  await cancelNotification(givenUpId);
  if (waiting.length === 0) return;
  const end = Math.max(...waiting.map(({ sentAt, lastsMs }) => sentAt + lastsMs));
  const date = new Date(end + leewayMs);
  await localNotifications.schedule({ id: givenUpId, date, ...describe(waiting) });
};

let planned: string | undefined;
/** The phone takes its time: an older plan must not come after a newer one. */
const lock = createLock();

const followWaiting = (mine: readonly Sent[]): void => {
  const isOpen = (sent: Sent): boolean =>
    sent.next !== undefined && sent.fate !== 'taken' && !sent.isReplaced && !hasLapsed(sent);
  // An SOS timer tells of its end by itself.
  const waiting = mine.filter((sent) => sent.isUrgent && isOpen(sent) && !isOfTimer(sent));
  const now = waiting.map(({ id, fate, sentAt }) => [id, fate, sentAt].join()).join();
  if (now === planned) return;
  planned = now;
  void lock.run(() => attempt('NOT SENT', () => planEnd(waiting)));
};

/** What the notification tells now. An application that the system has woken finds it as the last run has left it. */
let shown: string | undefined;

/**
 * Whoever puts the phone away counts on what they have sent: when it hasn't worked, or the phone has given up, they must feel
 * that; and of a call for help or an SOS timer also that it has arrived after all. With the return there is a dialog.
 */
export const notifyFates = (): AppThunk => (_dispatch, getState) => {
  const { sentReducer, sessionReducer: session } = getState();
  // What a session has left that has ended by itself still waits, and what the phone says of it holds.
  if (session.who === 'nobody' && !session.hasLeft) return;
  const { mine } = sentReducer;
  followWaiting(mine);
  if (!isBehind()) seenAt = Date.now();
  mine.filter(isFailure).forEach((sent) => doubted.add(sent.id));
  // Of what isn't urgent they hear when the phone does nothing more about it.
  const isMeant = (sent: Sent): boolean =>
    isBehind() && (sent.isUrgent ? isFailure(sent) || hasArrivedLate(sent) : isFailure(sent) && !sent.next);
  const news = mine.filter(isMeant);
  // When the phone gives up, the same failure is told once more.
  const now = news.map(({ id, fate, next }) => [id, fate, fate !== 'taken' && !next].join()).join();
  const before = shown;
  shown = now;
  if (now === before || (before === undefined && isBehind())) return;
  void attempt('NOT SENT', () =>
    news.length > 0
      ? localNotifications.post({ id, ...describe(news) })
      : localNotifications.removeDelivered([id]),
  );
};
