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

export const incidentState = () => ({
  timers: [] as RunningTimer[],
  sosMessages: [] as SosMessage[],
});
