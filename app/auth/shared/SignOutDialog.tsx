import { AlertDialog } from '../../components/dialogs/AlertDialog';
import { automationText } from '../../components/styles/testProperties';
import { localeStrings } from '../../localization/localeStrings';
import { useUnfinished } from './useUnfinished';

interface Props {
  onConfirm: () => void;
  onCancel: () => void;
}

/** Asks whoever wants to sign out, and says what they leave unfinished. */
export const SignOutDialog = ({ onConfirm, onCancel }: Props) => (
  <AlertDialog
    title={localeStrings.confirmSignOutTitleText}
    description={localeStrings.confirmSignOutMessageText}
    description2={useUnfinished()}
    listButtons={[
      {
        text: localeStrings.confirm,
        autoText: automationText.confirm,
        isDefault: true,
        isDestructive: true,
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
