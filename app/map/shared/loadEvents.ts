import { getArdenixEvents } from '../../alerts/shared/getArdenixEvents';
import { StorageKeys } from '../../core/config/StorageKeys';
import { ports } from '../../core/ports';
import { readStoredJson } from '../../core/settings/readStoredJson';
import { featureManager } from '../../core/store/featureManager';
import type { AppThunk } from '../../core/store/types';
import { Time } from '../../core/utils/dayjs';
import { getDistance } from '../../core/utils/geodesy';
import { getDistanceInKm } from '../../core/utils/getDistanceString';
import type { Coordinates } from '../../platform/location/position.types';
import { hasReports, readEvents } from './knownEvents';

/** Kilometres. Over a longer way the service may measure otherwise than the phone, by more than the chosen distance. */
const longestWay = 300;
const leeway = 1.05;

const everywhere = 0;

/**
 * The radius to ask for. The service measures from where the person has last reported to be; the phone leaves out what is too
 * far from where they are now. Unless that report is known to come from around here, everything is asked for.
 */
const findRadius = async (reachKm: number, places: readonly Coordinates[]): Promise<number> => {
  const reported = await readStoredJson<Coordinates>(StorageKeys.RI.REPORTED_PLACE);
  if (reachKm === everywhere || !reported || places.length === 0) return everywhere;
  const wayKm = Math.max(...places.map((place) => getDistance(place, reported, 'km')));
  return wayKm < longestWay ? reachKm + Math.ceil(wayKm * leeway) : everywhere;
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
    const radiusKm = await findRadius(reachKm, getState().geoLocationReducer.places);
    const { getProximityFeed } = await import('../events/getProximityFeed');
    await dispatch(getProximityFeed(radiusKm));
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
