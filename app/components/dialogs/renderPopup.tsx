import { localeStrings } from '../../localization/localeStrings';
import { AlertDialog } from './AlertDialog';

interface PopupButton {
  btnTxt: string | null;
  onPress: () => void;
}

/** A dialog with bold buttons in one row; a button without a label reads "OK". */
export const renderPopup = (visible: boolean, title: string, message: string, buttons: PopupButton[]) => (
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
