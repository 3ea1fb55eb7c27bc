import { getArdenixEvents } from '../../alerts/shared/getArdenixEvents';
import { StorageKeys } from '../../core/config/StorageKeys';
import type { GeoLocationState } from '../../core/location/geoLocationReducer';
import { ports } from '../../core/ports';
import { readStoredJson } from '../../core/settings/readStoredJson';
import { featureManager } from '../../core/store/featureManager';
import type { AppThunk } from '../../core/store/types';
import { Time } from '../../core/utils/dayjs';
import { getDistance } from '../../core/utils/geodesy';
import { getDistanceInKm } from '../../core/utils/getDistanceString';
import type { Coordinates } from '../../platform/location/position.types';
import { hasReports, readEvents } from './knownEvents';

/** Kilometres that the person has gone since the service has heard where they are. */
const measureWay = async ({ phone }: GeoLocationState): Promise<number> => {
  const reported = await readStoredJson<Coordinates>(StorageKeys.RI.REPORTED_PLACE);
  return phone && reported ? getDistance(phone, reported, 'km') : 0;
};

/** When a load has ended last. The first one belongs to the start, which has ways of its own. */
let loadedAt: number | undefined;

/** Loads what happens within the chosen distance, from every source that the person has. */
export const loadEvents = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  // Without the account nobody knows whether there are reports.
  if (getState().knownReducer.riskAccount?.load === 'failed') await dispatch(ports.getProfileRI());
  if (featureManager.IsArdenixApp) await dispatch(getArdenixEvents());
  if (hasReports(getState())) {
    const { filters, measurement } = getState().settingsReducer;
    const reachKm = Number(getDistanceInKm(filters.distance, measurement));
    // The service measures from the last report. The phone leaves out what is too far from where it is now.
    const wayKm = reachKm > 0 ? Math.ceil(await measureWay(getState().geoLocationReducer)) : 0;
    const { getProximityFeed } = await import('../events/getProximityFeed');
    await dispatch(getProximityFeed(reachKm + wayKm));
  }
  loadedAt = Date.now();
};

/** The same for a screen that opens: what was loaded for the last one may have changed since, or failed. */
export const refreshEvents = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { value, load } = readEvents(getState());
  const hasStarted = loadedAt !== undefined;
  loadedAt ??= Date.now();
  const isOld = Date.now() - loadedAt > Time.minute;
  const isUnsettled = hasStarted && (load === 'failed' || (load === 'done' && value === undefined));
  if (load === 'running' || !(isOld || isUnsettled)) return;
  // It counts from now on: a return and a timer that has stood still may both ask.
  loadedAt = Date.now();
  await dispatch(loadEvents());
};
