import { authView } from '../../auth/shared/authView';
import { setInitiatorSessionTimeout, showSessionTimeoutDialog } from '../../auth/shared/loginReducer';
import { logout } from '../../auth/shared/logout';
import { clearSenderSessionTimeout } from '../../auth/shared/setSenderSessionTimeout';
import { AlertDialog } from '../../components/dialogs/AlertDialog';
import { automationText } from '../../components/styles/testProperties';
import type { AppThunk } from '../../core/store/types';
import { log } from '../../core/utils/log';
import { withTimeout } from '../../core/utils/withTimeout';
import { localeStrings } from '../../localization/localeStrings';

interface Props {
  visible: boolean;
  onConfirm: () => void;
  onCancel: () => void;
}

export const SignOutDialog = ({ visible, onConfirm, onCancel }: Props) => (
  <AlertDialog
    visible={visible}
    title={localeStrings.confirmSignOutTitleText}
    description={localeStrings.confirmSignOutMessageText}
    listButtons={[
      {
        text: localeStrings.confirm,
        autoText: automationText.confirm,
        isDefault: true,
        onPressButton: onConfirm,
      },
      {
        text: localeStrings.cancel,
        autoText: automationText.cancel,
        isDefault: true,
        onPressButton: onCancel,
      },
    ]}
  />
);

const patienceMs = 5000;

/** Ends what only a session of the console has. */
const endConsoleSession = (): AppThunk<Promise<void>> => async (dispatch) => {
  await dispatch(clearSenderSessionTimeout());
  dispatch(setInitiatorSessionTimeout(true));
  dispatch(showSessionTimeoutDialog(false));
  await dispatch(authView());
};

/** Ends the session, here and at the service. The sign-in slice still knows then how it was opened. */
export const signOut = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  // The phone has forgotten the session by then; only the service's answer can take longer.
  await withTimeout(dispatch(logout()), patienceMs).catch(() => log('SETTINGS', 'no answer to the sign-out'));
  if (getState().loginReducer.isAuthView) await dispatch(endConsoleSession());
};
