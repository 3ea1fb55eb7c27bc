import type { ContactDevice, ContactProfile, ContactProfileForm, ProfileGeneralField } from '../types';

/** The parts that a service leaves out, or sends as null, where a record is empty. */
type Sent<Record> = { [Key in keyof Record]?: Record[Key] | null };

const readDevice = (device: ContactDevice): ContactDevice => ({ ...device, address: device.address ?? '' });

/** A contact as the portal sends it, with the lists that the editor counts on; an empty list where there is none. */
export const readContact = (contact: Sent<ContactProfile> | []): ContactProfile | [] =>
  Array.isArray(contact)
    ? contact
    : {
        ...(contact as ContactProfile),
        custom: contact.custom ?? [],
        devices: (contact.devices ?? []).map(readDevice),
      };

/** A standard row may come without what only the portal's own fields have. */
const readRow = (row: ProfileGeneralField): ProfileGeneralField => ({
  ...row,
  customLabel: row.customLabel ?? { id: 0, displayName: null },
});

export const readForm = (form: Sent<ContactProfileForm> | []): ContactProfileForm | [] =>
  Array.isArray(form)
    ? form
    : {
        ...(form as ContactProfileForm),
        general: (form.general ?? []).map(readRow),
        devices: form.devices ?? [],
      };
