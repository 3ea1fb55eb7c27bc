import { useEffect, useState } from 'react';

import { AlertDialog } from '../../components/dialogs/AlertDialog';
import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { log } from '../../core/utils/log';
import { localeStrings } from '../../localization/localeStrings';
import { showSessionTimeoutDialog } from '../shared/loginReducer';
import { senderLogout } from '../shared/logout';
import { setCitizenRecipient } from '../shared/setCitizenRecipient';
import { SignOutDialog } from '../shared/SignOutDialog';
import { useUnfinished } from '../shared/useUnfinished';

/** Tells a sender that the session on the console is about to end, or has ended. */
export const SessionDialog = () => {
  const dispatch = useAppDispatch();
  const { showDialog, isSessionExpired } = useAppSelector((state) => state.loginReducer);
  const hasEnded = showDialog && isSessionExpired;
  useEffect(() => {
    if (hasEnded) dispatch(setCitizenRecipient()).catch(() => log('CONSOLE', 'the side could not be kept'));
  }, [dispatch, hasEnded]);
  const isUnfinished = useUnfinished() !== undefined;
  const [isLeaving, setIsLeaving] = useState(false);
  const close = () => dispatch(showSessionTimeoutDialog(false));
  const goHome = () => {
    navigation.navigate(screenNames.Dashboard);
    close();
  };
  const { okText, signInText } = localeStrings;
  const ok = { text: okText, autoText: 'OK', isDefault: true, onPressButton: hasEnded ? goHome : close };
  const leave = () => void senderLogout();
  const signIn = {
    text: signInText,
    autoText: 'SignIn',
    onPressButton: isUnfinished ? () => setIsLeaving(true) : leave,
  };
  if (showDialog && isLeaving)
    return <SignOutDialog onConfirm={leave} onCancel={() => setIsLeaving(false)} />;
  return (
    <AlertDialog
      visible={showDialog}
      weight="session"
      isHorizontal
      title={hasEnded ? localeStrings.sessionExpiredTitle : localeStrings.sessionExpiringTitle}
      description={hasEnded ? localeStrings.sessionExpiredText : localeStrings.sessionExpiringText}
      listButtons={hasEnded ? [ok, signIn] : [ok]}
    />
  );
};
