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

/** A pager that is there needs its PIN, also where the row may be left out. */
export const needsPin = (row: ProfileDeviceField, device?: ContactDevice): boolean =>
  kindOf(row) === 'pager' && (row.isRequired || device !== undefined);

const isValidDevice = (row: ProfileDeviceField, contact: ContactProfile): boolean => {
  const device = deviceOf(row, contact);
  const address = kindOf(row) === 'other' ? device?.address : parsePhoneNumber(device?.address).phoneNumber;
  if (row.isRequired && isEmpty(address)) return false;
  return kindOf(row) !== 'pager' || !device || !isEmpty(device.pagerPin);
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
