import { localeStrings } from '../../localization/localeStrings';
import { automationText } from '../styles/testProperties';
import { AlertDialog } from './AlertDialog';

/** A dialog with one button, "OK" unless it is given another label. */
export const renderAlertPopup = (
  visible: boolean,
  title: string,
  message: string,
  onPress: () => void,
  buttonText: string | null = null,
) => (
  <AlertDialog
    visible={visible}
    title={title}
    description={message}
    isHorizontal
    listButtons={[
      {
        text: buttonText ?? localeStrings.okText,
        autoText: automationText.OKText,
        isDefault: true,
        onPressButton: () => onPress(),
      },
    ]}
  />
);

export const renderOfflinePopup = (visible: boolean, onPress: () => void) =>
  renderAlertPopup(
    visible,
    localeStrings.offlineConnectionTitle,
    localeStrings.offlineConnectionMessage,
    onPress,
  );
