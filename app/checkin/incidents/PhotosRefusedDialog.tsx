import { AlertDialog } from '../../components/dialogs/AlertDialog';
import { permissionDialog } from '../../components/dialogs/permissionDialog';
import { localeStrings } from '../../localization/localeStrings';
import type { PermissionName } from '../../platform/device/permissions.types';

export type PhotoPermission = Extract<PermissionName, 'camera' | 'photoLibrary'>;

const readTexts = (refused?: PhotoPermission) =>
  refused === 'photoLibrary'
    ? {
        title: localeStrings.libraryServicesDisabledTitle,
        description: localeStrings.libraryServicesDisabledDescription,
      }
    : {
        title: localeStrings.cameraServicesDisabledTitle,
        description: localeStrings.cameraServicesDisabledDescription,
      };

interface Props {
  /** What the person has forbidden, and wanted to use now. */
  refused?: PhotoPermission;
  onClose: () => void;
}

export const PhotosRefusedDialog = ({ refused, onClose }: Props) => (
  <AlertDialog visible={refused !== undefined} {...permissionDialog({ ...readTexts(refused), onClose })} />
);
