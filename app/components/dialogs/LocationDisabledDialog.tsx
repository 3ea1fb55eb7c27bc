import { useEffect, useState } from 'react';

import { LocationService } from '../../core/location/LocationService';
import { onPressGoToSettings } from '../../core/location/onPressGoToSettings';
import { useAppSelector } from '../../core/store/useAppSelector';
import { attempt } from '../../core/utils/attempt';
import { localeStrings } from '../../localization/localeStrings';
import { automationText } from '../styles/testProperties';
import { AlertDialog } from './AlertDialog';

interface Props {
  isVisible?: boolean;
  close: () => void;
}

/** Whether the phone's location services are on: then it is the application that may not use them. */
const useAreServicesOn = (): boolean | undefined => {
  const [areOn, setAreOn] = useState<boolean>();
  useEffect(() => {
    const look = async () => setAreOn((await LocationService.checkDeviceLocationPermission()).success);
    void attempt('LOCATION: services', look);
  }, []);
  return areOn;
};

/** Tells why the phone doesn't say where it is, and leads to the page where that can be changed. */
export const LocationDisabledDialog = ({ isVisible = false, close }: Props) => {
  const areServicesOn = useAreServicesOn();
  const isConnected = useAppSelector((state) => state.networkReducer.isConnected);
  const goToSettings = () => {
    close();
    void attempt('LOCATION: settings', onPressGoToSettings);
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
      visible={isVisible && areServicesOn !== undefined}
      title={areServicesOn ? localeStrings.locationSharingTitle : localeStrings.locationServicesDisabledTitle}
      description={
        areServicesOn
          ? localeStrings.turnOnLocationMessageText
          : localeStrings.locationServicesDisabledMessage
      }
      listButtons={listButtons}
    />
  );
};
