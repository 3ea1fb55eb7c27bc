import type { PlaceDetails } from '../checkin/types';
import type { Sent } from '../core/sent/types';
import type { Coordinates } from '../platform/location/position.types';
import type { RIEmergencyContact } from '../risk-intelligence/types';
import type { HelpPlace } from './sos/helpPlace';

export interface EmergencyNumber {
  /** "emergency", "Ambulance", "Fire" or "Police" */
  name?: string;
  /** As it is dialled: leading zeros count. */
  number: string;
}

/** The emergency numbers of one country. */
export interface EmergencyNumberEntry {
  /** Upper-case country code. */
  code: string;
  name?: string;
  emergencyNumbers: EmergencyNumber[];
}

/** As much of a place as the emergency numbers hang on. */
export type SOSPlace = Pick<PlaceDetails, 'countryCode' | 'country'>;

/** Where help is wanted: all that the phone knows of its position, or the middle of a country. */
export interface SOSLocationRequest {
  latitude: number;
  longitude: number;
}

/** The running timer, as the phone keeps it for the background. */
export interface StoredTimer extends EventTimer {
  /** Names the alert. A timer that began elsewhere lacks it until the service has told it. */
  notificationUUID?: string;
  /** Where help would go to. */
  place?: TimerPlace;
  /** What the person was told to do since the service has last heard of a place. */
  advice?: readonly string[];
}

interface TimerPlace extends Coordinates {
  /** The service has it. */
  isTold: boolean;
}

interface Placed {
  place?: HelpPlace;
  /** So many better ones have got no reply since. Each may have arrived as one more alarm. */
  unanswered?: number;
}

declare module '../core/sent/types' {
  interface SentContent {
    /** Without a place nobody can be sent. */
    sos: Placed;
    /** The people who are told of it, once they are loaded; and whether the same press has sent an SOS, too. */
    panic: { contacts?: readonly RIEmergencyContact[]; isBesideSOS?: boolean };
    /** Where the person is in a panic. */
    panicPlace: Placed;
    /** The end of a panic, or the answer that there is none. */
    safe: null;
    /** Its length, and the end that the service was told. */
    startTimer: RecentTimer & { end?: string };
    stopTimer: EventTimer;
  }
}

/** A call for help that was sent, to the organisation or by way of risk intelligence. */
export type Call = Sent<'sos' | 'panic'>;

export const isCall = (sent: Sent): sent is Call => sent.kind === 'sos' || sent.kind === 'panic';

/** A length of time for an SOS timer. */
export interface RecentTimer {
  hour: number;
  minute: number;
}

/** A running SOS timer as the incident service keeps it. */
export interface EventTimer {
  eventTimerId: string;
  timeStampStart: string;
  timeStampEnd: string;
  /** IANA name of a time zone. */
  timeZoneStr: string;
  eventTimerType: number;
}
