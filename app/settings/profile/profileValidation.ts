import { localeStrings } from '../../localization/localeStrings';
import { DeviceType } from '../contactWords';
import type { ContactDevice, ContactProfile, ProfileDeviceField, ProfileGeneralField } from '../types';
import { type FieldValue, getValueFor, parsePhoneNumber, type PortalLists } from './profileFormUtils';

const phones: readonly string[] = [DeviceType.Voice, DeviceType.TTY, DeviceType.SMS, DeviceType.Fax];
const pagers: readonly string[] = [DeviceType.PagerOneWay, DeviceType.PagerTwoWay, DeviceType.PagerNumeric];

/** How a device is reached decides what is asked of it. */
export const kindOf = ({ deviceLabel }: ProfileDeviceField): 'phone' | 'pager' | 'other' => {
  if (phones.includes(deviceLabel.deviceType)) return 'phone';
  return pagers.includes(deviceLabel.deviceType) ? 'pager' : 'other';
};

export const deviceOf = (row: ProfileDeviceField, contact: ContactProfile): ContactDevice | undefined =>
  contact.devices.find(({ deviceLabelId }) => deviceLabelId === row.deviceLabel.id);

const isEmpty = (value: FieldValue | object): boolean =>
  value === undefined || value === null || value === '';

/** What stands under a field that was left empty. */
export const errorMessage = (
  showError: boolean,
  isRequired: boolean,
  value: FieldValue | object,
): string | undefined => (showError && isRequired && isEmpty(value) ? localeStrings.isRequired : undefined);

const hasNumber = (device?: ContactDevice): boolean =>
  !isEmpty(parsePhoneNumber(device?.address).phoneNumber);

/** A pager with a number needs its PIN, also where the row may be left out. */
export const needsPin = (row: ProfileDeviceField, device?: ContactDevice): boolean =>
  kindOf(row) === 'pager' && (row.isRequired || hasNumber(device));

const isReachable = (row: ProfileDeviceField, device?: ContactDevice): boolean =>
  kindOf(row) === 'other' ? !isEmpty(device?.address) : hasNumber(device);

const isValidDevice = (row: ProfileDeviceField, contact: ContactProfile): boolean => {
  const device = deviceOf(row, contact);
  return (
    (!row.isRequired || isReachable(row, device)) && (!needsPin(row, device) || !isEmpty(device?.pagerPin))
  );
};

/** The contact without devices that were begun by mistake; what the portal knows goes back to it. */
export const withoutBegunDevices = (
  contact: ContactProfile,
  rows: readonly ProfileDeviceField[],
): ContactProfile => {
  const begun = rows.flatMap((row) => {
    const device = deviceOf(row, contact);
    return device && !device.deviceUuid && !isReachable(row, device) ? device : [];
  });
  return { ...contact, devices: contact.devices.filter((device) => !begun.includes(device)) };
};

export const isValidGeneralDetails = (
  rows: readonly ProfileGeneralField[],
  contact: ContactProfile,
  lists: PortalLists,
): boolean => rows.every((row) => !row.isRequired || !isEmpty(getValueFor(row, contact, lists)));

export const isValidDeviceDetails = (rows: readonly ProfileDeviceField[], contact: ContactProfile): boolean =>
  rows.every((row) => isValidDevice(row, contact));

interface Editor extends PortalLists {
  general?: readonly ProfileGeneralField[];
  devices?: readonly ProfileDeviceField[];
}

/** Whether the portal will take the contact. */
export const isValidDetailsEntered = (
  { general = [], devices = [], ...lists }: Editor,
  contact: ContactProfile,
) => isValidGeneralDetails(general, contact, lists) && isValidDeviceDetails(devices, contact);
