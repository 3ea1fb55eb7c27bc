import { isRecent, LocationService } from '../../core/location/LocationService';
import { inTurn } from '../../core/network/inTurn';
import { loadPlaceReverse } from '../../core/places/CheckInApiService';
import { hasOrganisationGot } from '../../core/sent/conclude';
import type { AppThunk, RootState } from '../../core/store/types';
import { attempt } from '../../core/utils/attempt';
import { sleep, within } from '../../core/utils/withTimeout';
import type { Coordinates } from '../../platform/location/position.types';
import {
  getCustomEmergencyNumber,
  getEmergencyNumbersForPlace,
  getStoredCustomEmergencyNumber,
} from '../numbers/findEmergencyNumbers';
import {
  beginSOS,
  doneSOSCountryCode,
  getSOSDataLoading,
  getSOSSuccess,
  type SOSData,
  toggleSOSModal,
} from '../state/sosReducer';
import type { SOSPlace } from '../types';
import { findLastCountry, hasLeftZone, keepLastCountry } from './lastCountry';
import { addressAt, findCall, isLocated, isNear } from './readSOS';

const noCountry: SOSData = {
  locationBySelectedCountry: undefined,
  sosSelectedCode: undefined,
  sosSelectedName: undefined,
};

const describeCountry = async (country: SOSPlace | undefined): Promise<SOSData> => ({
  ...(country ? { locationBySelectedCountry: country } : noCountry),
  emergencyList: await getEmergencyNumbersForPlace(country ?? {}),
});

let loads = 0;
let latestShown = 0;

/** Loads may overlap: none replaces what a later one has found. */
const load =
  (describe: () => Promise<SOSData>): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    loads += 1;
    const number = loads;
    dispatch(getSOSDataLoading());
    const asking = getCustomEmergencyNumber();
    const data = await describe().catch((): SOSData => ({}));
    const show = (customEmergencyNumber?: string | null) => {
      if (number < latestShown) return;
      latestShown = number;
      dispatch(getSOSSuccess({ ...data, customEmergencyNumber }));
    };
    // The country's numbers don't wait for the organisation's, which seldom changes.
    show(getState().sosReducer.customEmergencyNumber);
    show(await asking);
  };

const askForPlace = inTurn(async (position: Coordinates) => ({
  askedFor: position,
  place: await loadPlaceReverse(position.latitude, position.longitude),
}));

/** The place at a position; null where there is no address, and nothing without an answer. */
export const getSOSPlace = async (position: Coordinates): Promise<SOSData['location']> => {
  const { askedFor, place } = await askForPlace(position);
  if (!place || !isNear(askedFor, position)) return undefined;
  return place.country ? place : null;
};

/** The numbers that hold at a place; or where the person is since, by their choice or by the phone's time zone. */
const findNumbersAt = async (
  { geoLocationReducer, sosReducer }: RootState,
  locatedAt: Coordinates,
  location: SOSData['location'],
): Promise<SOSData> => {
  const isOld = !isRecent(geoLocationReducer.phone?.takenAt);
  const isElsewhere = isOld && (!!sosReducer.sosSelectedCode || (await hasLeftZone()));
  const found = { location, locatedAt };
  if (!location || isElsewhere)
    return { ...found, ...(await describeCountry(await findLastCountry(locatedAt))) };
  void keepLastCountry(location, locatedAt);
  const emergencyList = await getEmergencyNumbersForPlace(location);
  return { ...found, ...noCountry, emergencyList };
};

/** Loads the numbers that apply at a position. A service that answers late is heard all the same. */
export const dispatchLoadSOSData =
  (position: Coordinates): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const asking = getSOSPlace(position);
    const findKnown = () => addressAt(getState().sosReducer, position);
    await dispatch(
      load(async () => {
        const place = await within(asking);
        return findNumbersAt(getState(), position, place === undefined ? findKnown() : place);
      }),
    );
    const showLate = async () => {
      const place = await asking;
      const isWanted = isLocated(getState().sosReducer, position) && findKnown() === undefined;
      if (place && isWanted) await dispatch(load(() => findNumbersAt(getState(), position, place)));
    };
    if (findKnown() === undefined) void attempt('SOS', showLate);
  };

/** Loads the numbers of a country that the person has chosen. Help still goes to where the phone is. */
export const getEmergencyNumbersByCountryCode =
  (country: SOSPlace): AppThunk<Promise<void>> =>
  async (dispatch) => {
    void keepLastCountry(country);
    dispatch(doneSOSCountryCode(country.countryCode, country.country));
    await dispatch(load(() => describeCountry(country)));
  };

/** What the phone itself knows, before any service has said a word. */
const offerKnownNumbers = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { sosReducer, geoLocationReducer } = getState();
  if (sosReducer.emergencyList || sosReducer.customEmergencyNumber) return;
  const country = await findLastCountry(geoLocationReducer.phone);
  const known = { ...(country && (await describeCountry(country))) };
  dispatch(getSOSSuccess({ ...known, customEmergencyNumber: await getStoredCustomEmergencyNumber() }));
};

/** Loads all that the SOS dialog shows. Never rejects. */
export const loadSOS =
  (onLocated?: () => unknown): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    await attempt('SOS', () => dispatch(offerKnownNumbers()));
    await attempt('SOS', async () => {
      await within(LocationService.getPosition());
      onLocated?.();
      const { phone } = getState().geoLocationReducer;
      await dispatch(
        phone
          ? dispatchLoadSOSData(phone)
          : load(async () => describeCountry(await findLastCountry(undefined))),
      );
    });
  };

/**
 * There is something to call, and it belongs to where the phone is. The last known country will do when the phone has just
 * been asked, and doesn't know.
 */
const isReady = (
  { sosReducer: sos, geoLocationReducer: { phone } }: RootState,
  { isAsked }: { isAsked: boolean },
): boolean => {
  const isHere = phone && isRecent(phone.takenAt) ? isLocated(sos, phone) : isAsked;
  return isHere && !!(sos.emergencyList || sos.customEmergencyNumber);
};

/**
 * Loads what the dialog shows, but lets nobody wait for it: it opens with what is known by then. Without a
 * move since the last load, the numbers are there already.
 */
export const prepareSOS = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const ready = new Promise<void>((resolve) => {
    if (isReady(getState(), { isAsked: false })) resolve();
    void dispatch(loadSOS(() => isReady(getState(), { isAsked: true }) && resolve())).then(resolve);
  });
  await within(ready);
};

/** The dialog opens for a new call, unless the last one is still on its way. */
export const beginCall = (): AppThunk => (dispatch, getState) => {
  const call = findCall(getState(), 'sos') ?? findCall(getState(), 'panic');
  const { mine } = getState().sentReducer;
  if (call?.fate !== 'underWay')
    dispatch(beginSOS(mine.filter(hasOrganisationGot).map(({ sentAt }) => sentAt)));
};

export const showSOSModal =
  (isVisible: boolean): AppThunk =>
  (dispatch) =>
    void dispatch(toggleSOSModal(isVisible));

/** Between two looks for what is still missing. */
const pauseMs = 2000;

/** The phone is followed, and its address and numbers are looked for, for as long as the dialog is open. */
export const keepLooking =
  (isOpen: () => boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    while (isOpen()) {
      const { sosReducer: sos, geoLocationReducer } = getState();
      const { phone } = geoLocationReducer;
      if (phone && !sos.isLoading && addressAt(sos, phone) === undefined)
        await dispatch(dispatchLoadSOSData(phone));
      await sleep(pauseMs);
    }
  };
