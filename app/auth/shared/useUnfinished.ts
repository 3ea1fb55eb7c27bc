import { describeSent } from '../../components/dialogs/describeSent';
import type { Sent } from '../../core/sent/types';
import { useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { useRunningTimer } from '../../safety/shared/useRunningTimer';

const describeWaiting = (sent: readonly Sent[]): string | undefined => {
  const { title, list } = describeSent(sent);
  return sent.length > 0 ? `${title}:\n${list}\n${localeStrings.waitsForSignInText}` : undefined;
};

/**
 * What goes on, or waits, without the person: it is shown to people who sign out or were signed out. A declared panic
 * and an SOS timer come first, and then what hasn't arrived yet.
 */
export const useUnfinished = (): string | undefined => {
  const timer = useRunningTimer();
  const isPanic = useAppSelector(
    (state) => state.loginReducer.hasLeftPanic ?? state.panicAlertsRIReducer.isPanic,
  );
  const { all, accountId, lastAccountId } = useAppSelector((state) => state.sentReducer);
  const waiting = all.filter(
    (sent) =>
      sent.accountId === (accountId || lastAccountId) &&
      // The panic itself tells of it.
      sent.kind !== 'panicPlace' &&
      !sent.isReplaced &&
      (sent.next || !sent.isRead) &&
      !describeSent([sent]).isTaken,
  );
  return (
    [isPanic && localeStrings.riAnswerTitle, timer, describeWaiting(waiting)].filter(Boolean).join('\n\n') ||
    undefined
  );
};
