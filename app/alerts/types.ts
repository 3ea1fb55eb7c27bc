import type { FeedEvent } from '../map/types';

export const FollowupType = Object.freeze({
  MultipleChoice: 1,
  Freeform: 2,
} as const);
export type FollowupType = (typeof FollowupType)[keyof typeof FollowupType];

/** An ordinary answer, or one that joins a conference bridge. */
export const RespondType = Object.freeze({
  Response: 0,
  CallBridge: 1,
} as const);
export type RespondType = (typeof RespondType)[keyof typeof RespondType];

/** What a free-form question asks for. There is no 3. */
export const FreeFormType = Object.freeze({
  Time: 1,
  Phone: 2,
  Freeform: 4,
} as const);
export type FreeFormType = (typeof FreeFormType)[keyof typeof FreeFormType];

/** The kinds of pushed alerts that are told apart. Any other text counts as an emergency. */
export const PushAlertType = Object.freeze({
  RiskIntelligenceAlert: 'RiskIntelligenceAlert',
  ArdenixGeneral: 'ArdenixGeneral',
  ArdenixEmergency: 'ArdenixEmergency',
  Weather: 'Weather',
  WeatherGeneral: 'WeatherGeneral',
  WeatherEmergency: 'WeatherEmergency',
} as const);

/** As the service sends it; compared exactly. */
export type AlertId = string | number;

/** An answer that the person gave. */
export interface AlertResponse {
  /** The `optionHistoryId` of the option. */
  id: AlertId;
  /** The text of a free answer. */
  data: string | null;
}

export interface AlertResponseOption {
  optionHistoryId: AlertId;
  text: string;
  /** The place in its list, from 1: what is sent as the answer. */
  index: number;
  optionType?: RespondType;
  /** The number of a conference bridge. */
  data?: string | null;
  /** The question that comes after this option. */
  followup?: AlertFollowUp | null;
}

export interface AlertFollowUp {
  followupType: FollowupType;
  text: string;
  /** The choices of a multiple-choice question. */
  options?: AlertResponseOption[] | null;
  /** The entry of a free-form question. */
  freeForm?: AlertFreeForm | null;
}

export interface AlertFreeForm {
  freeFormType: FreeFormType;
  followup?: AlertFollowUp | null;
  optionHistoryId?: AlertId;
}

/** The services that send alerts. `alertSources` has what each of them does. */
export type AlertSourceName = 'organisation' | 'community' | 'riskIntelligence';

interface AlertRecord {
  id: AlertId;
  title?: string;
  message?: string;
  /** A text is a time in UTC. */
  sentOn?: string | number;
  /** Only false counts as unread; the inbox draws an alert without it in bold, too. */
  read?: boolean;
  initiator?: string;
  initiatorInitials?: string;
  initiatorColor?: string;
  responses?: AlertResponse[] | null;
  options?: AlertResponseOption[] | null;
  /** Takes no more answers. */
  closed?: boolean;
  responded?: boolean;
  /** True for alerts of the community service. `sourceOf` reads it. */
  isPushService?: boolean;
  /** True for what the risk-intelligence service has to say. `sourceOf` reads it. */
  isRIFeed?: boolean;
  /** The delivery of a community alert to this phone. */
  deviceHistId?: string | null;
  /** One of `PushAlertType`, where the service tells kinds apart. */
  alertType?: string;
  /** Of risk intelligence: a report, which opens on the map. Undefined as long as only its message is known. */
  isAutomatedAlert?: boolean;
  /** Is answered through the risk-intelligence check-in. */
  isCheckInRequest?: boolean;
}

/** Enough to tell an alert from all others. */
export type AlertRef = Pick<AlertRecord, 'id' | 'isPushService' | 'isRIFeed'>;

/** Whose alert it is: the one place that reads the services' marks. */
export const sourceOf = ({ isRIFeed, isPushService }: Omit<AlertRef, 'id'>): AlertSourceName => {
  if (isRIFeed) return 'riskIntelligence';
  return isPushService ? 'community' : 'organisation';
};

/** Two services may give the same id. */
export const keyOf = (alert: AlertRef): string => `${sourceOf(alert)} ${alert.id}`;

export const isSameAlert = (one: AlertRef, other: AlertRef): boolean => keyOf(one) === keyOf(other);

/** A row of the inbox. Its texts are there, be they empty; it keeps whatever else its service sends. */
export interface AlertListItem extends AlertRecord {
  title: string;
  message: string;
  initiator: string;
  initiatorInitials: string;
  initiatorColor: string;
  hasVaultelAttachments?: boolean;
  /** True for alerts of the main service. */
  isNorvaneAlert?: boolean;
  expiration?: string;
  latitude?: number;
  longitude?: number;
  itemType?: string;
}

/** An alert as it is shown and answered. */
export interface AlertDetailRecord extends AlertRecord {
  /** The person's entry; goes back with every answer. */
  recipientId?: AlertId;
  /** Goes back with every answer as it came. */
  context?: unknown;
  subtitle?: string;
  vaultelAttachments?: { fileId: string }[] | null;
}

/** What the service gets as the answer to an alert. */
export interface AlertResponseRequest {
  notificationId: AlertId;
  recipientId?: AlertId;
  deviceAddress?: string;
  /** 1 Android, 0 iOS. */
  userAgent: 0 | 1;
  /** The chosen option's `index`; -1 while there is none. */
  response: number;
  context?: unknown;
  chosenResponses: ChosenResponse[];
}

/** An answer without what the service wants to know of the phone. */
export type AlertAnswer = Omit<AlertResponseRequest, 'deviceAddress' | 'userAgent'>;

declare module '../core/sent/types' {
  interface SentContent {
    answer: AlertAnswer & { alert: AlertRef };
  }
}

export interface ChosenResponse {
  response?: number | null;
  freeForm: string | null;
}

/** What is known of an alert that is to be opened. */
export type KnownAlert = Partial<AlertListItem> & Pick<AlertListItem, 'id'>;

/** An alert as the analytics store keeps it. */
export interface ReceivedAlert extends AlertListItem {
  id: string;
  recipientId?: string;
  initiatorFullname: string;
  /** "Emergency", or anything else for a general alert. */
  alertType?: string;
  boundaries: NonNullable<FeedEvent['boundaries']>;
}

/** A received alert as an event of the feed and the map. */
export interface CommunityEvent extends Omit<FeedEvent, 'boundaries'>, ReceivedAlert {
  id: string;
  title: string;
  message: string;
  alertType: 'ArdenixEmergency' | 'ArdenixGeneral';
  isRead?: boolean;
}

/** The push message of an alert of the analytics store. */
export interface PushAlertData {
  AlertDetailId?: string;
  AlertType?: string;
  ExpiresAt?: string;
  /** This delivery to this phone. */
  DeviceId?: string;
  /** The run of the script that sent it. */
  AlertId?: string;
  Title?: string;
  Message?: string;
  AdditionalProperties?: { RI_Notification_Oid?: string };
  Boundaries?: { Shapes?: { Coordinates?: { Latitude: number; Longitude: number }[] }[] }[];
  Weather?: PushWeather;
}

export interface PushWeather {
  CategoryCode?: number | string;
  Phenomena?: string;
  Significance?: string;
}

/** The push message of the mobile service, and what a local notification is made of. */
export interface PushPayload {
  notificationId?: AlertId;
  /** Is shown inside its areas only. */
  isGeofence?: boolean;
  /** The areas as WKT polygons in Web Mercator metres, joined by ";". */
  shapes?: string;
  title?: string;
  message?: string;
  expiration?: string;
  alertType?: string;
  isPushService?: boolean;
  isRIFeed?: boolean;
  deviceHistId?: string | null;
  scriptUUID?: string | null;
}
