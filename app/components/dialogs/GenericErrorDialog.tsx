import { localeStrings } from '../../localization/localeStrings';
import { renderAlertPopup } from './renderAlertPopup';

interface Props {
  visible: boolean;
  onClose: () => void;
  title?: string;
  message?: string;
}

/** Tells that something failed; an empty text gives way to the general wording. */
export const GenericErrorDialog = ({ visible, onClose, title, message }: Props) =>
  renderAlertPopup(
    !!visible,
    title || localeStrings.error,
    message || localeStrings.genericErrorMessage,
    onClose,
  );
