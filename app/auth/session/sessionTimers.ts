import { hideModal, showModal } from '../../components/dialogs/showModal';
import { Constants } from '../../core/config/Constants';
import { currentStore } from '../../core/store/currentStore';
import { createTimer } from '../../core/utils/createTimer';
import { log } from '../../core/utils/log';
import { localeStrings } from '../../localization/localeStrings';
import { endConsole } from '../shared/endConsole';
import { showSessionTimeoutDialog } from '../shared/loginReducer';

const globalSessionTimer = createTimer();
const leadSeconds = 600;

const warningId = 'sessionExpiring';

const closeWarning = (): void => void currentStore.dispatch(hideModal(warningId));

const warn = (): void => {
  const { globalSessionExpiringTitle: title, globalSessionExpiringText: description, okText } = localeStrings;
  currentStore.dispatch(
    showModal({
      id: warningId,
      weight: 'session',
      isHorizontal: true,
      visible: true,
      title,
      description,
      listButtons: [{ text: okText, autoText: 'OK', isDefault: true, onPressButton: closeWarning }],
    }),
  );
};

/** Warns ten minutes before the service ends a session of so many seconds. */
export const setGlobalSessionTimeout = (sessionSeconds = 0): void => {
  globalSessionTimer.cancel();
  if (!(sessionSeconds > leadSeconds)) return log('global timer not set as timeout less than 10 min');
  const delayMs = 1000 * (sessionSeconds - leadSeconds);
  const end = Date.now() + 1000 * sessionSeconds;
  log('global timer set for', delayMs);
  // The phone may have slept over it.
  return globalSessionTimer.start(delayMs, () => Date.now() < end && warn());
};

export const clearGlobalSessionTimeout = (): void => {
  log('global timer cleared');
  globalSessionTimer.cancel();
};

const senderWarning = createTimer();
const senderExpiry = createTimer();
const minuteMs = 60_000;
/** A session that is over already shows the console for a moment before it says so. */
const overdueMs = 1500;

const wholeSeconds = (time: number): number => time - (time % 1000);

/** Sets the alarms of a sender's session on the console: a warning after 49 minutes, the end after 60. */
export const setSenderSessionTimeout = (consoleSince: number): void => {
  log('Initiator Timeout Set');
  const passed = wholeSeconds(Date.now()) - wholeSeconds(consoleSince);
  const warning = Constants.SESSION_EXPIRING_TIMEOUT * minuteMs - passed;
  const expiry = Constants.SESSION_EXPIRED_TIMEOUT * minuteMs - passed;
  senderWarning.cancel();
  if (warning >= 0) senderWarning.start(warning, () => currentStore.dispatch(showSessionTimeoutDialog(true)));
  senderExpiry.start(expiry > 0 ? expiry : overdueMs, () => void currentStore.dispatch(endConsole()));
};

export const clearSenderSessionTimeout = (): void => {
  log('Initiator Timeout Cleared');
  senderWarning.cancel();
  senderExpiry.cancel();
};
