import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { LocationService } from '../../core/location/LocationService';
import type { ApiResult } from '../../core/network/HttpClient.types';
import { CheckInApiService, geoManager } from '../../core/places/CheckInApiService';
import type { LngLat } from '../../core/utils/geodesy';
import { createObservable } from '../../core/utils/observable';
import { mapManager } from '../../map/shared/map/mapManager';
import type { PlaceDetails } from '../types';

interface FoundPlace {
  position: LngLat;
  address?: string;
  placeId?: string;
}

/** "outdated": the person has picked another place meanwhile, or has left. */
export type PickOutcome = 'picked' | 'failed' | 'outdated';

/**
 * What has become of the latest pick: the screens below the search show it, too. "notFound": the phone doesn't know where
 * it is.
 */
export const pickState = createObservable<'lookingUp' | 'picked' | 'failed' | 'notFound'>('picked');

/** Without an answer the place that was picked before stays. */
const pick = async (lookUp: () => Promise<FoundPlace | 'notFound' | undefined>): Promise<PickOutcome> => {
  const isLatest = mapManager.startPick();
  pickState.set('lookingUp');
  const found = await lookUp().catch(() => undefined);
  if (!isLatest()) return 'outdated';
  if (!found || found === 'notFound') {
    pickState.set(found ?? 'failed');
    return 'failed';
  }
  pickState.set('picked');
  const { position, address = '', placeId } = found;
  mapManager.setPosition(position);
  mapManager.setAddress(address);
  if (placeId !== undefined) mapManager.setPlaceId(placeId);
  return 'picked';
};

/** A hotel's sign-in page and other strangers answer with a success, too. */
const readPlace = (reply?: ApiResult<PlaceDetails>): FoundPlace | undefined => {
  const { location, formattedAddress, place_id } = reply?.data ?? {};
  if (reply?.status !== HttpStatusCode.SUCCESS || !location) return undefined;
  return { position: [location.lng, location.lat], address: formattedAddress, placeId: place_id };
};

/** The point itself is the place; the service only knows its address. */
const lookUpPoint = async ([longitude, latitude]: LngLat): Promise<FoundPlace | undefined> => {
  const place = readPlace(await CheckInApiService.getPlaceReverse(latitude, longitude));
  return place && { ...place, position: [longitude, latitude] };
};

export const setLocationByAddress = (text: string): Promise<PickOutcome> =>
  pick(async () => {
    const place = await geoManager.geocodeAddress(text);
    return place ? { position: [place.lng, place.lat], address: place.formattedAddress } : undefined;
  });

export const setLocationById = (id: string): Promise<PickOutcome> =>
  pick(async () => readPlace(await CheckInApiService.getPlace(id)));

export const setLocationByCoords = (point: LngLat): Promise<PickOutcome> => pick(() => lookUpPoint(point));

/** Where the phone is. `onFound` hears of it before its address is known. */
export const setLocationByDevice = (onFound?: (position: LngLat) => void): Promise<PickOutcome> =>
  pick(async () => {
    const result = await LocationService.getPosition();
    if (!result.success) return 'notFound';
    const { longitude, latitude } = result.data.coords;
    onFound?.([longitude, latitude]);
    return lookUpPoint([longitude, latitude]);
  });
