import { localeStrings } from '../../localization/localeStrings';
import { automationText } from '../styles/testProperties';
import { AlertDialog } from './AlertDialog';

interface PopupButton {
  /** "OK" when there is none. */
  btnTxt: string | null;
  onPress: () => void;
}

/** A dialog with its buttons in one row. */
export const renderPopup = (
  visible: boolean,
  title: string,
  message: string,
  buttons: readonly PopupButton[],
) => (
  <AlertDialog
    visible={visible}
    title={title}
    description={message}
    isHorizontal
    listButtons={buttons.map(({ btnTxt, onPress }) => ({
      text: btnTxt ?? localeStrings.okText,
      isDefault: true,
      onPressButton: () => onPress(),
    }))}
  />
);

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
