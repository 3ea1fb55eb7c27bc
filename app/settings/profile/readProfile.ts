import { list, number, type Read, record, text } from '../../core/utils/readers';
import { isRecord, recordsOf } from '../../core/utils/readRecord';
import type {
  ContactCustomValue,
  ContactDevice,
  ContactProfile,
  ContactProfileForm,
  ProfileDeviceField,
  ProfileGeneralField,
} from '../types';

/** The contact with the lists that the editor counts on. All the rest goes back as it came, empty fields included. */
export const readContact: Read<ContactProfile> = (body) => {
  const contactId = isRecord(body) ? text(body.contactId) : undefined;
  if (!isRecord(body) || !contactId) return undefined;
  const devices = recordsOf(body.devices).map((device) => ({
    ...device,
    address: text(device.address) ?? '',
  }));
  return {
    ...(body as unknown as ContactProfile),
    contactId,
    custom: recordsOf(body.custom) as unknown as ContactCustomValue[],
    devices: devices as unknown as ContactDevice[],
  };
};

/** A standard row may come without what only the portal's own fields have, and those without choices. */
const readGeneralRow: Read<ProfileGeneralField> = (body) => {
  const row = record<ProfileGeneralField>({})(body);
  if (!row) return undefined;
  const { dataType, ...label } = row.customLabel ?? { id: 0, displayName: null };
  return {
    ...row,
    customLabel: { ...label, dataType: dataType && { ...dataType, items: dataType.items ?? [] } },
  };
};

const readDeviceRow = record<ProfileDeviceField>({
  deviceLabel: record<ProfileDeviceField['deviceLabel']>({ id: number }),
});

/** Without any rows it is no form. */
export const readForm: Read<ContactProfileForm> = (body) =>
  isRecord(body) && (body.general || body.devices)
    ? record<ContactProfileForm>({ general: list(readGeneralRow), devices: list(readDeviceRow) })(body)
    : undefined;
