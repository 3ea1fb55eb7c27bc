import { incidentPhotos } from './incidents.data';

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
  /** The person has said since that they are safe. */
  isOver?: boolean;
}

/** The numbers of one country. */
export interface EmergencyNumbers {
  code: string;
  name: string;
  emergencyNumbers: { name: string; number: string }[];
}

/** What a person has reported. */
export interface Incident {
  id: string;
  accountId: string;
  title: string;
  details: string;
  createdTime: string;
  sentrelAddress: { latitude: number; longitude: number; fullFormattedAddress: string };
  sentrelAddressDetail: string;
}

export interface IncidentPhoto {
  id: string;
  incidentId: string;
  /** Its place among the photos of the report. */
  index: number;
  content: Buffer;
}

export const incidentState = () => ({
  timers: [] as RunningTimer[],
  sosMessages: [] as SosMessage[],
  incidentPhotos: incidentPhotos(),
});
