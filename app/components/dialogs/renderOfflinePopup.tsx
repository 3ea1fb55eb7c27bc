import { localeStrings } from '../../localization/localeStrings';
import { renderAlertPopup } from './renderAlertPopup';

export const renderOfflinePopup = (visible: boolean, onPress: () => void) =>
  renderAlertPopup(
    visible,
    localeStrings.offlineConnectionTitle,
    localeStrings.offlineConnectionMessage,
    onPress,
  );
