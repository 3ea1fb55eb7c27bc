import { hideModal, showModal } from '../../components/dialogs/showModal';
import { currentStore } from '../../core/store/currentStore';
import { log } from '../../core/utils/log';
import { localeStrings } from '../../localization/localeStrings';
import { setSessionExpiring } from '../shared/loginReducer';
import { globalSessionTimer } from './createTimer';

const leadSeconds = 600;

const close = (): void => {
  currentStore.dispatch(setSessionExpiring(false));
  currentStore.dispatch(hideModal());
};

const warn = (): void => {
  currentStore.dispatch(setSessionExpiring(true));
  currentStore.dispatch(
    showModal({
      isHorizontal: true,
      visible: true,
      title: localeStrings.globalSessionExpiringTitle,
      description: localeStrings.globalSessionExpiringText,
      listButtons: [{ text: localeStrings.okText, autoText: 'OK', isDefault: true, onPressButton: close }],
    }),
  );
};

/** Warns ten minutes before the end of a session of so many seconds. */
export const setGlobalSessionTimeout = (sessionSeconds?: number): void => {
  currentStore.dispatch(setSessionExpiring(false));
  if (!sessionSeconds || !(sessionSeconds > leadSeconds)) {
    globalSessionTimer.cancel();
    return log('global timer not set as timeout less than 10 min');
  }
  const delayMs = 1000 * (sessionSeconds - leadSeconds);
  log('global timer set for', delayMs);
  return globalSessionTimer.start(delayMs, warn);
};
