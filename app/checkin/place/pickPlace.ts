import { isRecent, LocationService } from '../../core/location/LocationService';
import { geoManager, loadPlace, loadPlaceReverse } from '../../core/places/CheckInApiService';
import { Time } from '../../core/utils/dayjs';
import { formatCoordinates } from '../../core/utils/formatCoordinates';
import type { LngLat } from '../../core/utils/geodesy';
import { createObservable } from '../../core/utils/observable';
import { withTimeout } from '../../core/utils/withTimeout';
import { mapManager } from '../../map/shared/mapManager';
import type { PlaceDetails } from '../types';

interface FoundPlace {
  position: LngLat;
  address: string;
  placeId: string;
}

/** "outdated": the person has picked another place meanwhile, or has left. */
export type PickOutcome = 'picked' | 'failed' | 'outdated';

interface PickState {
  /** "notFound": the phone doesn't know where it is. */
  step: 'lookingUp' | 'picked' | 'failed' | 'notFound';
  /** Known before its address is: it already shows on the map. */
  point?: LngLat;
}

/** What has become of the latest pick: the screens below the search show it, too. */
export const pickState = createObservable<PickState>({ step: 'picked' });

/** Where the phone was when its place was picked last. */
let phone: { position: LngLat; foundAt: number } | undefined;

/** The place is where the phone was some time ago, and the person hasn't picked it: they may be elsewhere by now. */
export const isFormerPlace = (sinceMs: number = Time.minute): boolean =>
  phone !== undefined && phone.position === mapManager.position && !isRecent(phone.foundAt, sinceMs);

/** The person has gone on with this place: it stays, wherever the phone is when they come back. */
export const settlePlace = (): void => {
  phone = undefined;
};

type ShowPoint = (point: LngLat) => void;

/** Without an answer the place that was picked before stays. */
const pick = async (
  lookUp: (show: ShowPoint) => Promise<FoundPlace | 'notFound' | undefined>,
): Promise<PickOutcome> => {
  const isLatest = mapManager.startPick();
  pickState.set({ step: 'lookingUp' });
  const show: ShowPoint = (point) => {
    if (isLatest()) pickState.set({ step: 'lookingUp', point });
  };
  const found = await lookUp(show).catch(() => undefined);
  if (!isLatest()) return 'outdated';
  if (!found || found === 'notFound') {
    pickState.set({ step: found ?? 'failed' });
    return 'failed';
  }
  mapManager.setPosition(found.position);
  mapManager.setAddress(found.address);
  mapManager.setPlaceId(found.placeId);
  pickState.set({ step: 'picked' });
  return 'picked';
};

const toFoundPlace = (place: PlaceDetails = {}): FoundPlace | undefined => {
  const { location, formattedAddress: address, place_id: placeId = '' } = place;
  return location && address ? { position: [location.lng, location.lat], address, placeId } : undefined;
};

const patienceMs = 10_000;

/** What a pick of a point is for. An incident needs no address: its place can be told in numbers. */
export interface Purpose {
  needsAddress: boolean;
}

/** The point itself is the place; the service only knows its address. */
const lookUpPoint = async (
  position: LngLat,
  show: ShowPoint,
  { needsAddress }: Purpose,
): Promise<FoundPlace | undefined> => {
  const [longitude, latitude] = position;
  show(position);
  const asking = loadPlaceReverse(latitude, longitude);
  const place = toFoundPlace(await withTimeout(asking, patienceMs).catch(() => undefined));
  if (place) return { ...place, position };
  // Numbers are better than a place that the person may have left.
  if (needsAddress || (mapManager.position && !isFormerPlace())) return undefined;
  return { position, address: formatCoordinates(latitude, longitude), placeId: '' };
};

/** A look-up by text brings no id. The id that is known stays with its address, and goes with another one. */
export const setLocationByAddress = (text: string): Promise<PickOutcome> =>
  pick(async () => {
    const place = await geoManager.geocodeAddress(text);
    if (!place) return undefined;
    const { lng, lat, formattedAddress: address = '' } = place;
    return {
      position: [lng, lat],
      address,
      placeId: address === mapManager.address ? mapManager.placeId : '',
    };
  });

export const setLocationById = (id: string): Promise<PickOutcome> =>
  pick(async () => toFoundPlace(await loadPlace(id)));

const usually: Purpose = { needsAddress: true };

export const setLocationByCoords = (point: LngLat, purpose = usually): Promise<PickOutcome> =>
  pick((show) => lookUpPoint(point, show, purpose));

/** Where the phone is. `onFound` hears of it before its address is known. */
export const setLocationByDevice = async (
  onFound?: (position: LngLat) => void,
  purpose = usually,
): Promise<PickOutcome> => {
  const outcome = await pick(async (show) => {
    const result = await LocationService.getPosition();
    if (!result.success) return 'notFound';
    const { longitude, latitude } = result.data.coords;
    const position: LngLat = [longitude, latitude];
    onFound?.(position);
    return lookUpPoint(position, show, purpose);
  });
  if (outcome === 'picked' && mapManager.position)
    phone = { position: mapManager.position, foundAt: Date.now() };
  return outcome;
};
