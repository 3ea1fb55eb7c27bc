import { Constants } from '../config/Constants';
import { readStoredJson } from '../settings/readStoredJson';

/** The risk-intelligence users who report their location from this phone; an id may stand twice. */
export const readReportingUsers = async (): Promise<string[]> =>
  (await readStoredJson<string[]>(Constants.RI.USERS_WITH_LOCATION_REPORTING_ON)) ?? [];
