import { AlertDialog } from '../../components/dialogs/AlertDialog';
import { automationText } from '../../components/styles/testProperties';
import { localeStrings } from '../../localization/localeStrings';
import { useUnfinished } from './useUnfinished';

interface Props {
  /** The account changes, and somebody stays signed in. */
  isChange?: boolean;
  onConfirm: () => void;
  onCancel: () => void;
}

/** Asks for confirmation of a sign-out, and says what is still unfinished. */
export const SignOutDialog = ({ isChange = false, onConfirm, onCancel }: Props) => (
  <AlertDialog
    title={isChange ? localeStrings.switchAccountText : localeStrings.confirmSignOutTitleText}
    description={isChange ? undefined : localeStrings.confirmSignOutMessageText}
    description2={useUnfinished()}
    listButtons={[
      {
        text: localeStrings.confirm,
        autoText: automationText.confirm,
        isDefault: true,
        isDestructive: !isChange,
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
