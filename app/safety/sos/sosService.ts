import { Constants } from '../../core/config/Constants';
import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { StorageKeys } from '../../core/config/StorageKeys';
import { isPresent, LocationService } from '../../core/location/LocationService';
import { authorizationManager } from '../../core/network/authorizationManager';
import { CheckInApiService } from '../../core/places/CheckInApiService';
import { readStoredJson } from '../../core/settings/readStoredJson';
import type { AppThunk } from '../../core/store/types';
import { attempt } from '../../core/utils/attempt';
import { Time } from '../../core/utils/dayjs';
import { sleep, withTimeout } from '../../core/utils/withTimeout';
import type { Coordinates } from '../../platform/location/position.types';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import { SOSServiceApi } from '../api/SOSServiceApi';
import { builtInEmergencyNumbers } from '../numbers/builtInEmergencyNumbers.data';
import { refreshList } from '../shared/updateEmergencyList';
import {
  getSOSDataLoading,
  getSOSSuccess,
  setSOSDeviceLocation,
  type SOSData,
  type SOSDeviceLocation,
  type SOSPlace,
  toggleSOSModal,
} from '../state/sosReducer';
import type { EmergencyNumberEntry } from '../types';

/** Nobody who needs help waits any longer for one answer. What comes later shows in the open dialog. */
export const patienceMs = 5000;

const within = <Result>(work: Promise<Result>): Promise<Result | undefined> =>
  withTimeout(work, patienceMs).catch(() => undefined);

const isSame = (first?: string, second?: string): boolean =>
  !!first && !!second && first.toUpperCase() === second.toUpperCase();

const readList = async (): Promise<EmergencyNumberEntry[]> => {
  const list = await readStoredJson<EmergencyNumberEntry[]>(StorageKeys.EMERGENCY_NUMBER_LIST);
  return Array.isArray(list) ? list : [];
};

/** The list on the phone; the service's, when it lacks one; and the built-in table when there is neither. */
const findList = async (): Promise<readonly EmergencyNumberEntry[]> => {
  const stored = await readList();
  if (stored.length > 0) return stored;
  await within(refreshList());
  const fetched = await readList();
  return fetched.length > 0 ? fetched : builtInEmergencyNumbers;
};

/** The rows of a country. Names count only beside a code: some are spelled differently. */
const getEmergencyNumbersForPlace = async ({ countryCode, country }: SOSPlace) =>
  countryCode
    ? (await findList()).filter(({ code, name }) => isSame(code, countryCode) || isSame(name, country))
    : [];

const getStoredCustomEmergencyNumber = async (): Promise<string | undefined> =>
  (await readStoredJson<{ result?: string | null }>(StorageKeys.CUSTOM_EMERGENCY_NUMBER))?.result ||
  undefined;

/** The organisation's own number, as last known when the service doesn't say. */
const getCustomEmergencyNumber = async (): Promise<string | null | undefined> => {
  const reply = await within(SOSServiceApi.getCustomEmergencyNumberApi());
  if (reply?.status !== HttpStatusCode.SUCCESS || !reply.data) return getStoredCustomEmergencyNumber();
  const text = JSON.stringify(reply.data);
  void attempt('SOS', () => keyValueStorage.set(StorageKeys.CUSTOM_EMERGENCY_NUMBER, text));
  return reply.data.result;
};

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

const describePosition = async ({ latitude, longitude }: Coordinates): Promise<SOSData> => {
  const place = (await within(CheckInApiService.getPlaceReverse(latitude, longitude)))?.data;
  if (!place?.country) return describeCountry(await readLastCountry());
  void keepLastCountry(place);
  return { location: place, emergencyList: await getEmergencyNumbersForPlace(place) };
};

let loads = 0;
let latestShown = 0;

/** Loads may overlap: none replaces what a later one has found. */
const load =
  (describe: () => Promise<SOSData>): AppThunk<Promise<void>> =>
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
      dispatch(getSOSSuccess({ ...data, customEmergencyNumber }));
    };
    // The country's numbers don't wait for the organisation's, which seldom changes.
    show(getState().sosReducer.customEmergencyNumber);
    show(await asking);
  };

/** Loads the numbers that apply at a position. */
export const dispatchLoadSOSData = (position: Coordinates) => load(() => describePosition(position));

/** Loads the numbers of a country that the person has chosen. They aren't where they were hours ago. */
export const getEmergencyNumbersByCountryCode =
  (country: SOSPlace): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { locationPermission, takenAt } = getState().sosReducer;
    if (!isPresent(takenAt)) dispatch(setSOSDeviceLocation({ locationPermission, position: null }));
    void keepLastCountry(country);
    await dispatch(load(() => describeCountry(country)));
  };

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
    dispatch(setSOSDeviceLocation({ ...found, location: isStill ? location : null }));
    return found.position;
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

const freshMs = Time.minute;

/** Whether the phone has told lately where it is. */
export const isLocated = ({ position, takenAt }: SOSDeviceLocation): boolean =>
  !!position && isPresent(takenAt, freshMs);

/** Whether the phone may find its position yet. */
export const maySearch = ({ locationPermission }: SOSDeviceLocation): boolean =>
  !locationPermission || locationPermission === Constants.ALLOW;

export const pauseMs = 2000;

/**
 * A cold receiver takes half a minute, and a service may be late: what the dialog lacks is looked for as long as it is
 * open.
 */
export const keepLooking =
  (isOpen: () => boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    while (isOpen()) {
      const { sosReducer: sos } = getState();
      if (!sos.isLoading && maySearch(sos) && !(sos.location && isLocated(sos))) {
        const position = await dispatch(getSOSDeviceLocation());
        if (position && !getState().sosReducer.location) await dispatch(dispatchLoadSOSData(position));
      }
      await sleep(pauseMs);
    }
  };

export const showSOSModal =
  (isVisible: boolean): AppThunk =>
  (dispatch) =>
    void dispatch(toggleSOSModal(isVisible));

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
