import type { ContactPropertyId, CustomFieldType, DeviceType } from './contactWords';

/** A device through which alerts reach the person. */
export interface ContactDevice {
  /** Absent on a device that the portal doesn't know yet. */
  deviceUuid?: string;
  deviceLabelId: number;
  address: string;
  /** 0: none */
  pagerCarrierId: number;
  pagerPin: string | null;
  devicePriority: number;
  activated: boolean;
  private: boolean;
}

export interface ContactCustomValue {
  customLabelId: number;
  value: string;
}

/** The person's contact record in the self-service portal. It goes back whole. */
export interface ContactProfile {
  contactId: string;
  userName: string;
  registrationIncomplete: boolean;
  isSelfRegistered: boolean;
  creationDate: string;
  firstName: string;
  middleName: string;
  lastName: string;
  jobTitle: string | null;
  company: string | null;
  uniqueId: string | null;
  telephonyId: string | null;
  pin?: string;
  languageId: string;
  timeZoneId: string;
  divisionUuid: string;
  portalId: number;
  devices: ContactDevice[];
  locations: unknown[];
  custom: ContactCustomValue[];
  groupIds: unknown[];
  expirationDate: string | null;
}

export interface CustomFieldItem {
  label: string | null;
  value: string;
  isDefault: boolean;
}

/** A row with personal details: `generalLabel` on standard rows, a `dataType` on custom ones. */
export interface ProfileGeneralField {
  id: number;
  isRequired: boolean;
  isLocked: boolean;
  label: string;
  helpText: string;
  generalLabel?: {
    id: number;
    contactProperty: ContactPropertyId;
    isRequired: boolean;
    isReorderable: boolean;
  };
  customLabel: {
    id: number;
    displayName: string | null;
    dataType?: { type: CustomFieldType; items: CustomFieldItem[] };
  };
}

export interface ProfileDeviceField {
  id: number;
  isRequired: boolean;
  isLocked: boolean;
  /** Empty: the name of the device label stands for it. */
  label: string;
  helpText: string;
  deviceLabel: {
    id: number;
    name: string;
    displayName: string;
    deviceType: DeviceType;
    deviceTypeDisplayName: string;
  };
}

/** What the portal's profile page shows, in display order. */
export interface ContactProfileForm {
  defaultCountryCode: number;
  canSelectDivision: boolean;
  isUserSelfDeactivationEnabled: boolean;
  isAccountExpirationEnabled: boolean;
  isPublicEnrollmentEnabled: boolean;
  general: ProfileGeneralField[];
  devices: ProfileDeviceField[];
  locations: unknown[];
  groups: unknown[];
}

export interface PortalLanguage {
  id: string;
  displayName: string;
}

export interface PortalTimeZone {
  /** IANA name. */
  id: string;
  label: string;
}

export interface PagerCarrier {
  id: number;
  displayName: string;
}
