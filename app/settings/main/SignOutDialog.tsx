import { AlertDialog } from '../../components/dialogs/AlertDialog';
import { automationText } from '../../components/styles/testProperties';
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
