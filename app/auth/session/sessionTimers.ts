import { hideModal, showModal } from '../../components/dialogs/showModal';
import { Constants } from '../../core/config/Constants';
import { StorageKeys } from '../../core/config/StorageKeys';
import { storedFlag } from '../../core/settings/readStoredJson';
import { currentStore } from '../../core/store/currentStore';
import type { AppThunk } from '../../core/store/types';
import { createTimer } from '../../core/utils/createTimer';
import { log } from '../../core/utils/log';
import { localeStrings } from '../../localization/localeStrings';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import { setInitiatorSessionTimeout, showSessionTimeoutDialog } from '../shared/loginReducer';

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
  log('global timer set for', delayMs);
  return globalSessionTimer.start(delayMs, warn);
};

export const clearGlobalSessionTimeout = globalSessionTimer.cancel;

const senderWarning = createTimer();
const senderExpiry = createTimer();
const minuteMs = 60_000;
/** A session that is over already shows the console for a moment before it says so. */
const overdueMs = 1500;

const wholeSeconds = (time: number): number => time - (time % 1000);

/** The session goes on where it was: a restart of the application doesn't begin a new one. */
const readStart = async (now: number): Promise<number> => {
  const stored = Date.parse((await keyValueStorage.get(StorageKeys.SESSION_START_TIME)) ?? '');
  if (!Number.isNaN(stored)) return stored;
  await keyValueStorage.set(StorageKeys.SESSION_START_TIME, new Date(now).toUTCString());
  return now;
};

/** Sets the alarms of a sender's session on the console: a warning after 49 minutes, the end after 60. */
export const setSenderSessionTimeout = (): AppThunk<Promise<void>> => async (dispatch) => {
  log('Initiator Timeout Set');
  dispatch(setInitiatorSessionTimeout(false));
  await storedFlag.write(StorageKeys.IS_SESSION_EXPIRED, false);
  const now = wholeSeconds(Date.now());
  const start = await readStart(now);
  const warning = start + Constants.SESSION_EXPIRING_TIMEOUT * minuteMs - now;
  const expiry = start + Constants.SESSION_EXPIRED_TIMEOUT * minuteMs - now;
  senderWarning.cancel();
  if (warning >= 0) senderWarning.start(warning, () => dispatch(showSessionTimeoutDialog(true)));
  senderExpiry.start(expiry > 0 ? expiry : overdueMs, () => {
    dispatch(showSessionTimeoutDialog(true));
    dispatch(setInitiatorSessionTimeout(true));
  });
};

/** Ends the sender's session; the next one begins anew. */
export const clearSenderSessionTimeout = (): AppThunk<Promise<void>> => async () => {
  log('Initiator Timeout Cleared');
  senderWarning.cancel();
  senderExpiry.cancel();
  await keyValueStorage.set(StorageKeys.SESSION_START_TIME, Constants.DISABLE);
};
