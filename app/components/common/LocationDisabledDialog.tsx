/*
 * Offers two ways out of a dialog about switched-off location services: the settings page or
 * cancel. The caller owns the visibility, so both buttons work through its `close`.
 */
import { useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { AlertDialog } from '../dialogs/AlertDialog';
import { automationText } from '../styles/automationText';
import { openLocationSettings } from './openLocationSettings';

interface Props {
  isVisible?: boolean;
  close: () => void;
}

/** Tells that the location services are off and leads to the page where they are switched on. */
export const LocationDisabledDialog = ({ isVisible = false, close }: Props) => {
  const isConnected = useAppSelector((state) => state.networkReducer.isConnected);
  // Closes first, so the dialog is no longer waiting when the person comes back from the settings.
  const goToSettings = () => {
    close();
    openLocationSettings();
  };
  // Without a network the settings button is disabled, while cancel stays usable so that the
  // dialog can still be left.
  const listButtons = [
    {
      text: localeStrings.goToSettings,
      autoText: automationText.goToSettings,
      isDefault: true,
      disabled: !isConnected,
      onPressButton: goToSettings,
    },
    { text: localeStrings.cancel, autoText: automationText.cancel, isDefault: true, onPressButton: close },
  ];
  return (
    <AlertDialog
      visible={isVisible}
      title={localeStrings.locationServicesDisabledTitle}
      description={localeStrings.locationServicesDisabledMessage}
      listButtons={listButtons}
    />
  );
};
