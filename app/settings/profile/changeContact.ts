import { ContactPropertyId, type CustomFieldType, ValueType } from '../contactWords';
import type {
  ContactCustomValue,
  ContactDevice,
  ContactProfile,
  PagerCarrier,
  ProfileGeneralField,
} from '../types';
import { type FieldKey, getGeneralFieldKey, isCustomItem, type PhoneParts, typeOf } from './profileFormUtils';

const properties: readonly FieldKey[] = Object.values(ContactPropertyId);

const setCustom = (contact: ContactProfile, customLabelId: number, value: string): ContactProfile => {
  const isKnown = contact.custom.some((entry) => entry.customLabelId === customLabelId);
  const changed = { customLabelId, value };
  return {
    ...contact,
    custom: isKnown
      ? contact.custom.map((entry) => (entry.customLabelId === customLabelId ? changed : entry))
      : [...contact.custom, changed],
  };
};

/** The contact with another value in one of its general fields. */
export const setGeneralFieldValue = (
  contact: ContactProfile,
  key: FieldKey,
  value: string,
  type?: CustomFieldType | string,
): ContactProfile => {
  if (properties.includes(key)) return { ...contact, [key]: value };
  return isCustomItem(type) ? setCustom(contact, Number(key), value) : contact;
};

/** A typed address, the parts of a phone number, or a pager's carrier. */
export type DeviceValue = string | PhoneParts | PagerCarrier;

const changedField = (value: DeviceValue, valueType: ValueType): Partial<ContactDevice> => {
  if (typeof value === 'object' && 'id' in value) return { pagerCarrierId: value.id };
  if (typeof value === 'object') return { address: `${value.dialCode}-${value.phoneNumber}` };
  return valueType === ValueType.PagerPIN ? { pagerPin: value } : { address: value };
};

const emptyDevice = {
  address: '',
  pagerCarrierId: 0,
  pagerPin: null,
  devicePriority: 1,
  activated: true,
  private: false,
};

/** The contact with another value in one field of a device; the device is added when there was none. */
export const setDeviceFieldValue = (
  contact: ContactProfile,
  deviceLabelId: number,
  value: DeviceValue,
  valueType: ValueType = ValueType.Address,
): ContactProfile => {
  const changed = changedField(value, valueType);
  const place = contact.devices.findIndex((device) => device.deviceLabelId === deviceLabelId);
  if (place < 0)
    return { ...contact, devices: [...contact.devices, { ...emptyDevice, deviceLabelId, ...changed }] };
  return {
    ...contact,
    devices: contact.devices.map((device, index) => (index === place ? { ...device, ...changed } : device)),
  };
};

/** The portal takes no custom field without a value. */
export const filterCustomNonValues = (contact: ContactProfile): ContactProfile => ({
  ...contact,
  custom: contact.custom.filter(({ value }) => Boolean(value)),
});

const defaultOf = (row: ProfileGeneralField): ContactCustomValue => ({
  customLabelId: row.customLabel.id,
  value: row.customLabel.dataType?.items.find(({ isDefault }) => isDefault)?.value ?? '',
});

/** A field that the contact has never filled starts with the portal's own default. */
export const setDefaultValueToContact = (
  contact: ContactProfile,
  generalRows: readonly ProfileGeneralField[],
): ContactProfile => {
  const filled = new Set<FieldKey>(contact.custom.map(({ customLabelId }) => customLabelId));
  const missing = generalRows.filter(
    (row) => isCustomItem(typeOf(row)) && !filled.has(getGeneralFieldKey(row)),
  );
  return filterCustomNonValues({ ...contact, custom: [...contact.custom, ...missing.map(defaultOf)] });
};
