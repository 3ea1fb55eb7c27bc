import { useCallback, useEffect, useRef, useState } from 'react';

import type { PanelMotion } from '../../components/sheets/PanelMotion';
import { Constants } from '../../core/config/Constants';
import { featureManager } from '../../core/store/featureManager';
import type { RootState } from '../../core/store/types';
import { useAppSelector } from '../../core/store/useAppSelector';
import { getDistance, type LngLat } from '../../core/utils/geodesy';
import { useObservable } from '../../core/utils/observable';
import type { CameraHandle } from '../../platform/views/MapView.types';
import type { RIItinerary } from '../../travel/types';
import { isTripStop, type MapLists } from '../markers/useMapLists';
import { BOUND_PADDING, getBound, getBoundTEMP } from '../shared/getBound';
import { mapManager, world } from '../shared/mapManager';
import { useOpenEvent } from '../shared/openEvent';
import { getCanterPosition } from '../shared/toMapFeatures';
import type { EventSelection } from '../types';
import { findFreePart, type Flight, flyTo, flyToBox, flyToOutline, type FreePart, lookAt } from './flights';

/** The box around all areas of a selected event; one point has none. */
const getBox = ({ polygon, boundaries }: EventSelection): [LngLat, LngLat] | undefined => {
  if (!polygon || !boundaries) return undefined;
  const points = boundaries.flatMap(({ shapes }) => shapes).flatMap(({ coordinates }) => coordinates);
  if (polygon.length < 2 && points.length === 0) return undefined;
  const box = points.length > 0 ? getBoundTEMP(points) : getBound(polygon);
  return String(box[0]) === String(box[1]) ? undefined : box;
};

/** Where the map goes for a selected event, country or place. */
const getFlight = (event: EventSelection): Flight | undefined => {
  const { id, centerPoint, zoomLevel, longitude, latitude } = event;
  const box = getBox(event);
  if (box) return flyToBox(box, BOUND_PADDING);
  const fly = id === Constants.COUNTRY_POLYGON ? flyToOutline : flyTo;
  if (centerPoint && zoomLevel !== undefined) return fly(centerPoint, zoomLevel);
  return longitude && latitude ? flyTo([longitude, latitude], Constants.ZOOM_LEVEL_RECENT_EVENT) : undefined;
};

/** Another text for every other selection, and for an event that has moved. */
const keyOf = ({ detailKey, id, centerPoint, zoomLevel, longitude, latitude }: EventSelection): string =>
  detailKey || id ? [detailKey, id, centerPoint, zoomLevel, longitude, latitude].join(' ') : '';

/** What the map was sent to show, and how much the panel covered then. */
interface Shown {
  flight: Flight;
  covered: number;
}

interface Options {
  position?: LngLat;
  panel: PanelMotion;
  hasTrips: boolean;
  /** The map of the home screen shows the surroundings of the person, whatever other maps were sent to. */
  homeZoom?: number;
}

/** Where the map looks before any flight. It stays the same for as long as the map is there. */
const useStart = ({ position, homeZoom }: Options, findFree: () => FreePart) => {
  const selected = useOpenEvent();
  const [start] = useState(() => {
    const center = selected?.centerPoint ?? (selected && getCanterPosition(selected)) ?? mapManager.position;
    const zoomLevel = homeZoom ?? selected?.zoomLevel ?? mapManager.zoom;
    const place = homeZoom ? position : (center ?? position);
    if (!place) return { view: world };
    const free = findFree();
    const shown: Shown = { flight: flyTo(place, zoomLevel), covered: free.bottom };
    return { view: { center: lookAt(place, zoomLevel, free), zoomLevel }, shown };
  });
  return start;
};

/**
 * The camera of the event map. A flight that is asked for before the map is there starts with it. What the map shows
 * stays in sight when the panel comes up higher, until the person moves the map.
 */
export const useMapCamera = (options: Options) => {
  const { panel, hasTrips } = options;
  const findFree = useCallback(() => findFreePart(panel, hasTrips), [panel, hasTrips]);
  const start = useStart(options, findFree);
  const camera = useRef<CameraHandle | null>(null);
  const isWaiting = useRef(false);
  const shown = useRef(start.shown);
  const fly = useCallback(
    (flight: Flight): void => {
      const free = findFree();
      shown.current = { flight, covered: free.bottom };
      isWaiting.current = !camera.current;
      if (camera.current) flight(camera.current, free);
    },
    [findFree],
  );
  const stay = useCallback((): void => {
    shown.current = undefined;
  }, []);
  const onCamera = useCallback(
    (handle: CameraHandle | null): void => {
      if (!handle) return;
      camera.current = handle;
      mapManager.setCameraRef(handle);
      if (isWaiting.current && shown.current) fly(shown.current.flight);
    },
    [fly],
  );
  const panelHeight = useObservable(panel.sentTo);
  useEffect(() => {
    if (shown.current && findFree().bottom > shown.current.covered) fly(shown.current.flight);
  }, [fly, findFree, panelHeight]);
  return { view: start.view, fly, stay, onCamera };
};
export type MapCamera = Pick<ReturnType<typeof useMapCamera>, 'fly' | 'stay'>;

/** Flies to whatever is selected elsewhere: in the feed, by a push message, in the search. */
export const useFlightToSelection = ({ fly, stay }: MapCamera, isOn: boolean) => {
  const selected = useOpenEvent();
  const seen = useRef('');
  const own = useRef<{ event?: string; flight?: Flight }>(undefined);
  const key = selected ? keyOf(selected) : '';
  useEffect(() => {
    if (!isOn || key === seen.current) return;
    seen.current = key;
    const mine = own.current?.event === selected?.detailKey ? own.current : undefined;
    const flight = mine ? mine.flight : selected && getFlight(selected);
    own.current = undefined;
    if (flight) fly(flight);
    else stay();
  }, [fly, stay, isOn, key, selected]);
  /** An event that was opened on the map itself is in sight already: the camera makes no other move than this one. */
  return useCallback((event?: string, flight?: Flight): void => {
    own.current = { event, flight };
  }, []);
};

const isTripOpen = ({ travelRIReducer, TravelItineraryReducer }: RootState): boolean =>
  travelRIReducer.isItineraryDetailsShown || TravelItineraryReducer.showViewItineraryDetailCard;

/** The map shows an event, a searched place or a trip: the camera doesn't leave it by itself. */
export const hasSubject = (state: RootState): boolean => {
  const { detailKey, id } = state.mapReducer.eventDetails ?? {};
  return Boolean(detailKey || id || state.riskLineReducer.selectedCountry) || isTripOpen(state);
};

/** Kilometres. After such a way the person would leave the part of the map that is to be seen. */
const longWay = 2;

const isFar = ([longitude, latitude]: LngLat, [toLongitude, toLatitude]: LngLat): boolean =>
  getDistance({ longitude, latitude }, { longitude: toLongitude, latitude: toLatitude }, 'km') > longWay;

/**
 * Goes to the person when their position comes late, and at home goes along with them. Returns what to call
 * when the person has moved the map: they look around by themselves then, and a late position leaves them there.
 */
export const useFlightToPerson = (
  fly: (flight: Flight) => void,
  position: LngLat | undefined,
  isHome: boolean,
): (() => void) => {
  const isBusy = useAppSelector(hasSubject);
  const shown = useRef(position);
  const isMoved = useRef(false);
  useEffect(() => {
    if (!position || (shown.current && !(isHome && isFar(shown.current, position)))) return;
    const isLeftAlone = isBusy || (!shown.current && isMoved.current);
    shown.current = position;
    if (!isLeftAlone) fly(flyTo(position, Constants.ZOOM_LEVEL_CITY));
  }, [fly, isHome, position, isBusy]);
  return useCallback(() => {
    isMoved.current = true;
  }, []);
};

const stopsOf = ({ marker }: MapLists) =>
  marker
    .filter(isTripStop)
    .flatMap(({ longitude: lon, latitude: lat }) =>
      lon !== undefined && lat !== undefined ? [{ lon, lat }] : [],
    );

/** The markers of a trip stand above their places. */
const tripRoom = 44;

/** Shows the whole of a trip when it is opened. */
export const useFlightToTrip = (fly: (flight: Flight) => void, lists: MapLists, isOn: boolean): void => {
  const isOpen = useAppSelector(isTripOpen);
  const stops = isOn && isOpen ? stopsOf(lists) : [];
  const box = stops.length > 0 ? JSON.stringify(getBound(stops)) : undefined;
  useEffect(() => {
    if (box) fly(flyToBox(JSON.parse(box) as [LngLat, LngLat], tripRoom));
  }, [fly, box]);
};

/** There are trips that the person can leaf through over the map. */
export const hasTripCarousel = ({ permissionsReducer, travelRIReducer }: RootState): boolean =>
  featureManager.IsHVApp &&
  permissionsReducer.featurePermissions.isTravelItineraryOn === true &&
  travelRIReducer.itineraries.length > 0;

/** Shows the trip to which the person has turned. */
export const useFlightToBounds = (fly: (flight: Flight) => void) =>
  useCallback(
    ({ n, e, s, w }: NonNullable<RIItinerary['bounds']>) =>
      fly(
        flyToBox(
          [
            [w, s],
            [e, n],
          ],
          tripRoom,
        ),
      ),
    [fly],
  );
