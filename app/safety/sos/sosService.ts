import { Constants } from '../../core/config/Constants';
import { StorageKeys } from '../../core/config/StorageKeys';
import { isRecent, LocationService } from '../../core/location/LocationService';
import { authorizationManager } from '../../core/network/authorizationManager';
import { CheckInApiService } from '../../core/places/CheckInApiService';
import { readStoredJson } from '../../core/settings/readStoredJson';
import type { AppThunk } from '../../core/store/types';
import { attempt } from '../../core/utils/attempt';
import { Time } from '../../core/utils/dayjs';
import { sleep } from '../../core/utils/withTimeout';
import type { Coordinates } from '../../platform/location/position.types';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import {
  getCustomEmergencyNumber,
  getEmergencyNumbersForPlace,
  getStoredCustomEmergencyNumber,
} from '../numbers/findEmergencyNumbers';
import {
  getSOSDataLoading,
  getSOSSuccess,
  setSOSDeviceLocation,
  type SOSData,
  type SOSDeviceLocation,
  type SOSPlace,
  toggleSOSModal,
} from '../state/sosReducer';
import { pauseMs, within } from './patience';

/** Degrees, some 300 metres: an address holds that far until the next one is there. */
const near = 0.003;

const isNear = (first: Coordinates, second: Coordinates): boolean =>
  Math.abs(first.latitude - second.latitude) < near && Math.abs(first.longitude - second.longitude) < near;

/**
 * Finds out where the phone is, and whether it may tell. While it looks, or finds nothing, the last position holds, with
 * the time when it was taken.
 */
export const getSOSDeviceLocation =
  (): AppThunk<Promise<Coordinates | null>> => async (dispatch, getState) => {
    const answer = await within(LocationService.getDevicePositionPermission());
    const { locationPermission, position: last = null, takenAt, location } = getState().sosReducer;
    const isAnswered = answer && (answer.locationPermission !== null || !last);
    const found = isAnswered ? answer : { locationPermission, position: last, takenAt };
    const isStill = !!last && !!found.position && isNear(last, found.position);
    dispatch(setSOSDeviceLocation({ ...found, location: isStill ? location : undefined }));
    return found.position;
  };

const freshMs = Time.minute;

/** Whether the phone has told lately where it is. */
export const isLocated = ({ position, takenAt }: SOSDeviceLocation): boolean =>
  !!position && isRecent(takenAt, freshMs);

/** Whether the phone may find its position yet. */
export const maySearch = ({ locationPermission }: SOSDeviceLocation): boolean =>
  !locationPermission || locationPermission === Constants.ALLOW;

/** Whether the position or its address is still looked for. */
export const isSearching = (sos: SOSDeviceLocation): boolean =>
  maySearch(sos) && !(isLocated(sos) && sos.location !== undefined);

const readLastCountry = (): Promise<SOSPlace | undefined> => readStoredJson(StorageKeys.EMERGENCY_COUNTRY);

/** A phone without a network, or one that is started anew, still offers the numbers of this country. */
const keepLastCountry = ({ countryCode, country }: SOSPlace) =>
  attempt('SOS', () =>
    keyValueStorage.set(StorageKeys.EMERGENCY_COUNTRY, JSON.stringify({ countryCode, country })),
  );

const describeCountry = async (country: SOSPlace | undefined): Promise<SOSData> => ({
  locationBySelectedCountry: country,
  emergencyList: country && (await getEmergencyNumbersForPlace(country)),
});

const describePlace = async (place: SOSDeviceLocation['location']): Promise<SOSData> => {
  if (!place) return { location: place, ...(await describeCountry(await readLastCountry())) };
  void keepLastCountry(place);
  return { location: place, emergencyList: await getEmergencyNumbersForPlace(place) };
};

let loads = 0;
let latestShown = 0;

/**
 * Loads may overlap: none replaces what a later one has found. What was found for a place that the person has left
 * meanwhile is said of no other.
 */
const load =
  (describe: () => Promise<SOSData>, place?: Coordinates): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    loads += 1;
    const number = loads;
    const session = authorizationManager.sessionNumber;
    dispatch(getSOSDataLoading());
    const asking = getCustomEmergencyNumber();
    const data = await describe().catch((): SOSData => ({}));
    const show = (customEmergencyNumber?: string | null) => {
      if (number < latestShown || session !== authorizationManager.sessionNumber) return;
      latestShown = number;
      const { sosReducer: present } = getState();
      const isLeft = place && present.position && !isNear(place, present.position);
      dispatch(getSOSSuccess({ ...(isLeft ? present : data), customEmergencyNumber }));
    };
    // The country's numbers don't wait for the organisation's, which seldom changes.
    show(getState().sosReducer.customEmergencyNumber);
    show(await asking);
  };

/** The place at a position; null where there is no address, and nothing without an answer. */
const getSOSPlace = async ({ latitude, longitude }: Coordinates): Promise<SOSDeviceLocation['location']> => {
  const place = (await CheckInApiService.getPlaceReverse(latitude, longitude))?.data;
  return place && (place.country ? place : null);
};

/** Loads the numbers that apply at a position. A service that answers late is heard all the same. */
export const dispatchLoadSOSData =
  (position: Coordinates): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const asking = getSOSPlace(position);
    const showLate = async () => {
      const place = await asking;
      const { location, position: present } = getState().sosReducer;
      const isWanted = location === undefined && !!present && isNear(present, position);
      if (place && isWanted) await dispatch(load(() => describePlace(place)));
    };
    await dispatch(
      load(async () => {
        const place = await within(asking);
        return describePlace(place === undefined ? getState().sosReducer.location : place);
      }, position),
    );
    if (getState().sosReducer.location === undefined) void attempt('SOS', showLate);
  };

/** Loads the numbers of a country that the person has chosen. They aren't where they were hours ago. */
export const getEmergencyNumbersByCountryCode =
  (country: SOSPlace): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { locationPermission, takenAt } = getState().sosReducer;
    if (!isRecent(takenAt)) dispatch(setSOSDeviceLocation({ locationPermission, position: null }));
    void keepLastCountry(country);
    await dispatch(load(() => describeCountry(country)));
  };

/** What the phone itself knows, before any service has said a word. */
const offerKnownNumbers = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { emergencyList, customEmergencyNumber } = getState().sosReducer;
  if (emergencyList || customEmergencyNumber) return;
  const country = await readLastCountry();
  const known = { ...(country && (await describeCountry(country))) };
  dispatch(getSOSSuccess({ ...known, customEmergencyNumber: await getStoredCustomEmergencyNumber() }));
};

/** Loads all that the SOS dialog shows. Never rejects. */
export const loadSOS =
  (onLocated?: () => unknown): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await attempt('SOS', () => dispatch(offerKnownNumbers()));
    await attempt('SOS', async () => {
      const position = await dispatch(getSOSDeviceLocation());
      onLocated?.();
      await dispatch(
        position ? dispatchLoadSOSData(position) : load(async () => describeCountry(await readLastCountry())),
      );
    });
  };

/**
 * Loads what the dialog shows, but lets nobody wait for it: it opens with what is known by then. Whoever hasn't moved
 * since the last load has their numbers already.
 */
export const prepareSOS = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { position: before } = getState().sosReducer;
  const isKnown = (): boolean => {
    const { location, position, isLoading, emergencyList, customEmergencyNumber } = getState().sosReducer;
    const isStill = !position || (!!before && isNear(before, position));
    return !!location || (isStill && !isLoading && !!(emergencyList || customEmergencyNumber));
  };
  const ready = new Promise<void>((resolve) => {
    void dispatch(loadSOS(() => isKnown() && resolve())).then(resolve);
  });
  await within(ready);
};

export const showSOSModal =
  (isVisible: boolean): AppThunk =>
  (dispatch) =>
    void dispatch(toggleSOSModal(isVisible));

/**
 * A cold receiver takes half a minute, and a service may be late: what the dialog lacks is looked for as long as it is
 * open.
 */
export const keepLooking =
  (isOpen: () => boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    while (isOpen()) {
      const { sosReducer: sos } = getState();
      if (!sos.isLoading && isSearching(sos)) {
        const position = await dispatch(getSOSDeviceLocation());
        if (position && getState().sosReducer.location === undefined)
          await dispatch(dispatchLoadSOSData(position));
      }
      await sleep(pauseMs);
    }
  };
