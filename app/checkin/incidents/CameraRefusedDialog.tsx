import { AlertDialog } from '../../components/dialogs/AlertDialog';
import { automationText } from '../../components/styles/testProperties';
import { attempt } from '../../core/utils/attempt';
import { localeStrings } from '../../localization/localeStrings';
import { deviceSettings } from '../../platform/device/deviceSettings';

interface Props {
  isVisible: boolean;
  onClose: () => void;
}

/** The way to the settings, for a person who has forbidden the camera. */
export const CameraRefusedDialog = ({ isVisible, onClose }: Props) => {
  const openSettings = () => {
    onClose();
    void attempt('CAMERA', deviceSettings.openApplicationSettings);
  };
  return (
    <AlertDialog
      visible={isVisible}
      title={localeStrings.cameraServicesDisabledTitle}
      description={localeStrings.cameraServicesDisabledDescription}
      isHorizontal
      listButtons={[
        { text: localeStrings.cancel, autoText: automationText.cancel, onPressButton: onClose },
        {
          text: localeStrings.goToSettings,
          autoText: automationText.goToSettings,
          isDefault: true,
          onPressButton: openSettings,
        },
      ]}
    />
  );
};
