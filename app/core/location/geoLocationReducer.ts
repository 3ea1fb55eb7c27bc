import type { Coordinates } from '../../platform/location/position.types';
import { Constants } from '../config/Constants';
import { createReducer, makeActionCreator, payloadInto } from '../store/createReducer';
import { Time } from '../utils/dayjs';
import { getDistance } from '../utils/geodesy';

/** Null when no answer could be read, false when location is not allowed. */
export type LocationPermission = 'ALLOW' | 'DENY' | 'DISABLE' | false | null;

/** Where the phone was. */
export interface PhonePosition extends Coordinates {
  takenAt: number;
}

/** Where the address of a check-in lies. */
export interface CheckInPlace extends Coordinates {
  address: string;
}

/** Where the person is: the one record of it. `LocationService` writes it at each reading. */
export interface GeoLocationState {
  isLoading: boolean;
  locationPermission?: LocationPermission;
  /** The newest reading that is any good. */
  phone?: PhonePosition;
  /** Where the person has checked in; null when they haven't, nothing while nobody knows. */
  checkedIn?: CheckInPlace | null;
  /** The search for the phone has gone on for too long: the person may be far from all that is known. */
  isLost?: boolean;
  /** Both: what happens near either of them happens near the person. Help goes to the phone alone. */
  places: readonly Coordinates[];
}

const initialState: GeoLocationState = {
  isLoading: true,
  places: [],
};

export const GeoLocationAction = Object.freeze({
  GET_LOCATION_PERMISSION: 'GET_LOCATION_PERMISSION',
  SET_LOCATION_PERMISSION: 'SET_LOCATION_PERMISSION',
  SET_PHONE_POSITION: 'SET_PHONE_POSITION',
  LOSE_PHONE: 'LOSE_PHONE',
});

export interface GeoLocationActions {
  GET_LOCATION_PERMISSION: { payload: Partial<GeoLocationState>; isLoading: boolean };
  SET_LOCATION_PERMISSION: { payload: LocationPermission };
  SET_PHONE_POSITION: { payload: PhonePosition };
  LOSE_PHONE: object;
}

const action = makeActionCreator<GeoLocationActions>();

export const getLocationPermission = (payload: Partial<GeoLocationState>) => ({
  type: GeoLocationAction.GET_LOCATION_PERMISSION,
  payload,
  isLoading: false,
});

export const setLocationPermission = action(GeoLocationAction.SET_LOCATION_PERMISSION, 'payload');

export const setPhonePosition = action(GeoLocationAction.SET_PHONE_POSITION, 'payload');

export const losePhone = action(GeoLocationAction.LOSE_PHONE);

/** The application may not know where the person is. An answer that could not be read refuses nothing. */
export const isLocationRefused = ({ locationPermission: answer }: GeoLocationState): boolean =>
  answer !== undefined && answer !== null && answer !== Constants.ALLOW;

/** Metres. Beyond it a position names a district and no address: it comes from a radio mast, or was given roughly. */
const roughFrom = 200;

export const isRough = ({ accuracy }: Coordinates): boolean => Number(accuracy) > roughFrom;

/** A reading doesn't rule out that the phone is still at the former place. */
export const mayBeAt = (former: Coordinates, found: Coordinates): boolean =>
  getDistance(former, found, 'km') * 1000 < Number(found.accuracy);

/**
 * A rough reading doesn't take the place of a good one of the same minute. In a house or a cellar
 * the good one holds for some minutes more, unless the rough one contradicts it.
 */
export const chooseBetter = (former: PhonePosition | undefined, found: PhonePosition): PhonePosition => {
  if (!former || isRough(former) || !isRough(found)) return found;
  const holdsFor = (mayBeAt(former, found) ? 5 : 1) * Time.minute;
  return Math.abs(found.takenAt - former.takenAt) < holdsFor ? former : found;
};

/** Kilometres. For what happens around somebody, a shorter way is none. */
const shortestWay = 0.05;

const isStill = (former: readonly Coordinates[], next: readonly Coordinates[]): boolean =>
  former.length === next.length &&
  next.every((place, index) => getDistance(place, former[index] ?? place, 'km') < shortestWay);

/** Each reading of the phone differs a little: the places stay the same until the person has gone some way. */
const locate = (state: GeoLocationState): GeoLocationState => {
  const places = state.isLost ? [] : [state.phone, state.checkedIn].flatMap((place) => place ?? []);
  return isStill(state.places, places) ? state : { ...state, places };
};

const into = payloadInto<GeoLocationState>();

export const geoLocationReducer = createReducer<
  GeoLocationState,
  GeoLocationActions & { LOGOUT_SUCCESS: object }
>(initialState)({
  GET_LOCATION_PERMISSION: (state, { payload }) => locate({ ...state, ...payload }),
  SET_LOCATION_PERMISSION: into('locationPermission'),
  SET_PHONE_POSITION: (state, { payload }) =>
    locate({
      ...state,
      locationPermission: Constants.ALLOW,
      phone: chooseBetter(state.phone, payload),
      isLost: false,
    }),
  LOSE_PHONE: (state) => locate({ ...state, isLost: true }),
  // The phone stays where it is; whose check-in it was is over.
  LOGOUT_SUCCESS: (state) => locate({ ...state, checkedIn: undefined }),
});
