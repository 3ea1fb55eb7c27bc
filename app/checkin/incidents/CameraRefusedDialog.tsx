import { AlertDialog } from '../../components/dialogs/AlertDialog';
import { permissionDialog } from '../../components/dialogs/permissionDialog';
import { localeStrings } from '../../localization/localeStrings';

interface Props {
  isVisible: boolean;
  onClose: () => void;
}

export const CameraRefusedDialog = ({ isVisible, onClose }: Props) => (
  <AlertDialog
    visible={isVisible}
    {...permissionDialog({
      title: localeStrings.cameraServicesDisabledTitle,
      description: localeStrings.cameraServicesDisabledDescription,
      onClose,
    })}
  />
);
