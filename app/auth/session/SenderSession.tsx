import { useEffect } from 'react';

import { AlertDialog } from '../../components/dialogs/AlertDialog';
import { appStateManager } from '../../core/lifecycle/appStateManager';
import { navigationRef } from '../../core/navigation/dispatchNavigation';
import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import { connectionManager } from '../../core/network/connectionManager';
import { isSender, ownerOf } from '../../core/session/sessionReducer';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { showSessionTimeoutDialog } from '../shared/loginReducer';
import { signInAgain } from '../shared/signInAgain';
import type { ScreenToNavigate } from '../types';
import { clearSenderSessionTimeout, setSenderSessionTimeout } from './sessionTimers';

/** The session on the console ends wherever the person is, also after a restart, or while the phone has slept. */
const useAlarms = (): void => {
  const consoleSince = useAppSelector(({ sessionReducer: session }) =>
    session.who === 'sender' ? session.consoleSince : undefined,
  );
  useEffect(() => {
    if (!consoleSince) return undefined;
    const set = () => setSenderSessionTimeout(consoleSince);
    set();
    appStateManager.addAppStateListener(set);
    return () => {
      appStateManager.removeAppStateListener(set);
      clearSenderSessionTimeout();
    };
  }, [consoleSince]);
};

const isOnConsole = (): boolean => navigationRef.getCurrentRoute()?.name === screenNames.SenderDashboardWeb;

/** Who signs in again comes back to where they are. The console opens by itself. */
const findScreen = (id: string): ScreenToNavigate | undefined => {
  const { name: screenName = '', params } = navigationRef.getCurrentRoute() ?? {};
  return isOnConsole() ? undefined : { screenName, id, props: { ...params } };
};

/** Times the session of a sender on the console, and tells them that it is about to end, or has ended. */
export const SenderSession = () => {
  const dispatch = useAppDispatch();
  const isShown = useAppSelector((state) => state.loginReducer.showDialog === true);
  const hasEnded = !useAppSelector(isSender);
  const id = useAppSelector((state) => ownerOf(state.sessionReducer)) ?? '';
  useAlarms();
  const close = () => dispatch(showSessionTimeoutDialog(false));
  const goOn = () => {
    // Its pages are no longer theirs.
    if (hasEnded && isOnConsole()) navigation.navigate(screenNames.Dashboard);
    close();
  };
  const signIn = () => {
    const screen = findScreen(id);
    // Without a network there is no sign-in yet, and they go on, too.
    if (connectionManager.isNetworkConnected) close();
    else goOn();
    void dispatch(signInAgain(screen));
  };
  const { okText, signInText } = localeStrings;
  const ok = { text: okText, autoText: 'OK', isDefault: true, onPressButton: goOn };
  return (
    <AlertDialog
      visible={isShown}
      weight="session"
      isHorizontal
      title={hasEnded ? localeStrings.sessionExpiredTitle : localeStrings.sessionExpiringTitle}
      description={hasEnded ? localeStrings.sessionExpiredText : localeStrings.sessionExpiringText}
      listButtons={hasEnded ? [ok, { text: signInText, autoText: 'SignIn', onPressButton: signIn }] : [ok]}
    />
  );
};
