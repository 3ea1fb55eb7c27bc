import { AlertDialog } from '../../components/dialogs/AlertDialog';
import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import { isSender } from '../../core/session/sessionReducer';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { showSessionTimeoutDialog } from '../shared/loginReducer';
import { signInAgain } from '../shared/signInAgain';

/** Tells a sender that the session on the console is about to end, or has ended. */
export const SessionDialog = () => {
  const dispatch = useAppDispatch();
  const showDialog = useAppSelector((state) => state.loginReducer.showDialog);
  const hasEnded = !useAppSelector(isSender);
  const close = () => dispatch(showSessionTimeoutDialog(false));
  const goHome = () => {
    navigation.navigate(screenNames.Dashboard);
    close();
  };
  const signIn = () => {
    close();
    void dispatch(signInAgain());
  };
  const { okText, signInText } = localeStrings;
  const ok = { text: okText, autoText: 'OK', isDefault: true, onPressButton: hasEnded ? goHome : close };
  return (
    <AlertDialog
      visible={showDialog}
      weight="session"
      isHorizontal
      title={hasEnded ? localeStrings.sessionExpiredTitle : localeStrings.sessionExpiringTitle}
      description={hasEnded ? localeStrings.sessionExpiredText : localeStrings.sessionExpiringText}
      listButtons={hasEnded ? [ok, { text: signInText, autoText: 'SignIn', onPressButton: signIn }] : [ok]}
    />
  );
};
