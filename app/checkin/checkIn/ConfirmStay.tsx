import { AlertDialog } from '../../components/dialogs/AlertDialog';
import type { UIModalConfig } from '../../components/dialogs/UIModalConfig';
import { automationText } from '../../components/styles/testProperties';
import { localeStrings } from '../../localization/localeStrings';

interface Props extends Pick<UIModalConfig, 'visible' | 'title' | 'description'> {
  isOffline: boolean;
  onClose: () => void;
  onConfirm: () => void;
}

/** Asks before a person is checked in or out. Neither goes without a network. */
export const ConfirmStay = ({ isOffline, onClose, onConfirm, ...question }: Props) => (
  <AlertDialog
    {...question}
    isHorizontal
    listButtons={[
      { text: localeStrings.cancel, autoText: automationText.cancel, onPressButton: onClose },
      {
        text: localeStrings.okText,
        autoText: automationText.OKText,
        isDefault: true,
        disabled: isOffline && localeStrings.offlineText,
        onPressButton: onConfirm,
      },
    ]}
  />
);
