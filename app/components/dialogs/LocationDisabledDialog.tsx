import { useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { openLocationSettings } from '../screen/TurnOnLocationReminder';
import { automationText } from '../styles/testProperties';
import { AlertDialog } from './AlertDialog';

interface Props {
  isVisible?: boolean;
  close: () => void;
}

/** Tells that the location services are off and leads to the page where they are switched on. */
export const LocationDisabledDialog = ({ isVisible = false, close }: Props) => {
  const isConnected = useAppSelector((state) => state.networkReducer.isConnected);
  const goToSettings = () => {
    close();
    openLocationSettings();
  };
  const listButtons = [
    {
      text: localeStrings.goToSettings,
      autoText: automationText.goToSettings,
      isDefault: true,
      disabled: !isConnected && localeStrings.offlineText,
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
