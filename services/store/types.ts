/** The two regions that keep data of their own; every other environment is served from Prod's. */
export type Region = 'Prod' | 'ProdEU';

export interface Person {
  id: string;
  firstName: string;
  lastName: string;
  email?: string;
  /** With the dial code and nothing but digits behind it: +15550100101. */
  phone?: string;
  username?: string;
  password?: string;
}

export interface Address {
  address1: string;
  city: string;
  state: string;
  zipcode: string;
  country: string;
  expiration?: string;
  isCheckInAddress: boolean;
}

/** A person in one organisation. One person can have several. */
export interface Account {
  id: string;
  personId: string;
  organization: string;
  workspace: string;
  regions: Region[];
  features: number;
  /** Sends alerts on the console page. */
  isSender: boolean;
  addresses: Address[];
  /** The alert that an SOS timer of this account raises. */
  sosAlertId?: string;
  /** Registered by the person; the profile is still to be filled in. */
  isNew?: boolean;
}

export interface Workspace {
  name: string;
  regions: Region[];
  brand: 'halvern' | 'qarn';
}

export interface Invitation {
  code: string;
  regions: Region[];
  allowSignUp: boolean;
  info: {
    organizationUUID: string;
    division: string;
    brandingDescriptor: string;
    portalId: number;
    workspace: string;
    portalName: string;
  };
}

export interface AnswerOption {
  optionHistoryId: string;
  text: string;
  index: number;
  /** 0 a plain answer, 1 a conference bridge whose number stands in data. */
  optionType: 0 | 1;
  data: string | null;
  followup: FollowUp | null;
}

export interface FollowUp {
  /** 1 multiple choice, 2 free form. */
  followupType: 1 | 2;
  text: string;
  options: AnswerOption[];
  freeForm: FreeForm | null;
}

export interface FreeForm {
  /** 1 a time, 2 a phone number, 4 any text. */
  freeFormType: 1 | 2 | 4;
  optionHistoryId: string;
  followup: FollowUp | null;
}

export interface GivenAnswer {
  id: string;
  data: string | null;
}

/** What became of an alert at one account. */
export interface Receipt {
  accountId: string;
  recipientId: string;
  delivered: boolean;
  read: boolean;
  hidden: boolean;
  responses: GivenAnswer[];
  respondedOn: string | null;
}

export interface Alert {
  id: string;
  workspace: string;
  title: string;
  message: string;
  sentOn: string;
  initiator: string;
  context: string;
  closed: boolean;
  options: AnswerOption[];
  vaultelAttachments: { fileId: string }[];
  receipts: Receipt[];
}

/** A public alert that the analytics store keeps for the people of a community. */
export interface CommunityAlert {
  id: string;
  workspace: string;
  title: string;
  message: string;
  sentOn: string;
  expiration: string;
  alertType: 'Emergency' | 'General';
  initiator: string;
  initiatorFullname: string;
  latitude: number;
  longitude: number;
  areaName?: string;
  adminDistrict?: string;
  countryCode?: string;
  boundaries: { shapes: { coordinates: { latitude: number; longitude: number }[] }[] }[];
  options: AnswerOption[];
  readBy: string[];
  deliveredTo: string[];
}

export interface Place {
  place_id: string;
  formattedAddress: string;
  location: { lat: number; lng: number };
  streetNumber: string;
  street: string;
  city: string;
  state: string;
  zipCode: string;
  country: string;
  countryCode: string;
}

export interface StoredFile {
  id: string;
  name: string;
  /** Nobody of this back end may open it. */
  forbidden: boolean;
}

export interface EventTimer {
  eventTimerId: string;
  timeStampStart: string;
  timeStampEnd: string;
  timeZoneStr: string;
  eventTimerType: number;
}

export interface RunningTimer {
  accountId: string;
  latitude: number;
  longitude: number;
  timer: EventTimer;
}

export interface SosMessage {
  accountId: string;
  sentOn: string;
  latitude: number;
  longitude: number;
  /** Raised by a timer that nobody stopped. */
  automatic: boolean;
}

/** The numbers of one country. */
export interface EmergencyNumbers {
  code: string;
  name: string;
  emergencyNumbers: { name: string; number: string }[];
}

/** What a person has told the risk-intelligence service; the first two are 1 or 0. */
export interface RiskSettings {
  panicked: number;
  ghosting: number;
  /** When the person last said to be safe or in danger, in seconds. */
  answeredOn: number;
}

/** Somebody who is told when a person panics. */
export interface RiskContact {
  id: string;
  personId: string;
  name: string;
  phone: string;
  alertedOn?: number;
}

/** A message of an organisation's security desk. Times are seconds. */
export interface RiskNotification {
  id: string;
  workspace: string;
  /** Everybody when left out. */
  accountIds?: string[];
  title: string;
  description: string;
  created_by_name: string;
  created_on: number;
  /** 1 asks whether the person is safe. */
  request_checkin: 0 | 1;
}

/** Where a person was when the phone last told the risk-intelligence service. */
export interface ReportedLocation {
  latitude: number;
  longitude: number;
  ghosted: boolean;
  sentOn: string;
}
