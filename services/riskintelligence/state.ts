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

/** By this service's own names of the people, except for the tokens. */
export const riskState = () => ({
  /** Account to token. */
  rivoTokens: new Map<string, string>(),
  contentKeys: new Map<string, string>(),
  riskSettings: new Map<string, RiskSettings>(),
  locations: new Map<string, ReportedLocation>(),
});
