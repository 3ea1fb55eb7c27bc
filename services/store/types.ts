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
