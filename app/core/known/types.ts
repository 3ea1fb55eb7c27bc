/** How far the last question to a service has got. */
export type LoadState = 'unasked' | 'running' | 'failed' | 'done';

/**
 * What the application knows of something that a service has to tell. "There is none" is a value: null, or an empty list.
 * The counterpart of `core/sent`, which knows what the person has told the services.
 */
export interface Known<Value> {
  /** The last answer. It stays while a newer one is awaited or has failed; absent: nobody knows. */
  readonly value?: Value;
  readonly load: LoadState;
}

/** What several places read, each from one service. The values stand in the slices of the areas. */
export type LoadName =
  | 'organisationAlerts'
  | 'communityAlerts'
  | 'checkInRequests'
  | 'communityEvents'
  | 'eventReports'
  | 'placeReport'
  | 'covidReport'
  | 'recentEvents'
  | 'riskAccount'
  | 'riskSettings'
  | 'senderMenu'
  | 'supportNumber'
  | 'checkIn'
  | 'timers'
  | 'agencyTrips';
