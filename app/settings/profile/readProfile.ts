import { withoutNulls } from '../../core/utils/readRecord';
import type {
  ContactDevice,
  ContactProfile,
  ContactProfileForm,
  ProfileDeviceField,
  ProfileGeneralField,
} from '../types';

/** The parts that a service leaves out, or sends as null, where a record is empty. */
type Sent<Record> = { [Key in keyof Record]?: Record[Key] | null };

const readDevice = (device: ContactDevice): ContactDevice => ({ ...device, address: device.address ?? '' });

/**
 * A contact as the portal sends it, with the lists that the editor counts on; an empty list where there is none. All the
 * rest goes back as it came.
 */
export const readContact = (contact: Sent<ContactProfile> | []): ContactProfile | [] =>
  Array.isArray(contact)
    ? contact
    : {
        ...(contact as ContactProfile),
        custom: (contact.custom ?? []).filter(Boolean),
        devices: (contact.devices ?? []).filter(Boolean).map(readDevice),
      };

/** A standard row may come without what only the portal's own fields have, and those without choices. */
const readGeneralRow = ({ customLabel, ...row }: Sent<ProfileGeneralField>): ProfileGeneralField => {
  const { dataType, ...label } = customLabel ?? { id: 0, displayName: null };
  const readType = dataType && { ...dataType, items: dataType.items ?? [] };
  return { ...(row as ProfileGeneralField), customLabel: { ...label, dataType: readType } };
};

const hasDevice = (row: Sent<ProfileDeviceField>): boolean => Boolean(row.deviceLabel);

export const readForm = (sent: Sent<ContactProfileForm> | []): ContactProfileForm | [] => {
  if (Array.isArray(sent)) return sent;
  const form = withoutNulls(sent) as Partial<ContactProfileForm>;
  return {
    ...(form as ContactProfileForm),
    general: (form.general ?? []).map(readGeneralRow),
    devices: (form.devices ?? []).filter(hasDevice),
  };
};
