import { useCallback, useEffect, useRef, useState } from 'react';

import { ScreenDimension } from '../../components/styles/sizes';
import { Constants } from '../../core/config/Constants';
import { featureManager } from '../../core/store/featureManager';
import type { RootState } from '../../core/store/types';
import { useAppSelector } from '../../core/store/useAppSelector';
import { getDistance, type LngLat, lookBelow } from '../../core/utils/geodesy';
import type { CameraHandle } from '../../platform/views/MapView.types';
import type { RIItinerary } from '../../travel/types';
import type { MapLists } from '../markers/useMapLists';
import { BOUND_PADDING, getBound, getBoundTEMP, getCountryPolygonPadding } from '../shared/getBound';
import { mapManager, world } from '../shared/mapManager';
import { useOpenEvent } from '../shared/openEvent';
import { homePanelHeight, mapPanelHeight } from '../shared/panelHeights';
import { getCanterPosition } from '../shared/toMapFeatures';
import type { EventSelection } from '../types';

type Flight = (camera: CameraHandle) => void;

const tabBarHeight = 55;
const middle = (ScreenDimension.ScreenHeight - tabBarHeight) / 2;
/** So much is to be seen below a place. */
const roomBelow = 96;

/** Where the map looks to show a place above its cards. Only on a small phone do they reach the middle of the map. */
const lookAt = (place: LngLat, zoom: number, cardsHeight: number): LngLat =>
  lookBelow(place, zoom, Math.max(0, cardsHeight + roomBelow - middle));

const fitDuration = 2000;

export const flyTo =
  (center: LngLat, zoom?: number, durationMs: number = Constants.ANIMATION_VALUE): Flight =>
  (camera) =>
    camera.flyTo({ center, zoom, durationMs });

/** To a place that is to be seen above cards of this height; without a zoom the map keeps its own. */
export const flyAbove = (cardsHeight: number, place: LngLat, zoom?: number, durationMs?: number): Flight =>
  flyTo(lookAt(place, zoom ?? mapManager.zoom, cardsHeight), zoom, durationMs);

/** The box around a selected event's area; one point has none. */
const getBox = ({ polygon, boundaries }: EventSelection): [LngLat, LngLat] | undefined => {
  if (!polygon || !boundaries) return undefined;
  const points = boundaries[0]?.shapes.flatMap(({ coordinates }) => coordinates) ?? [];
  if (polygon.length < 2 && points.length === 0) return undefined;
  const box = polygon.length > 1 ? getBound(polygon) : getBoundTEMP(points);
  return String(box[0]) === String(box[1]) ? undefined : box;
};

/** The panel that tells of the event covers the lower part of the map. */
const padding = {
  top: BOUND_PADDING,
  right: BOUND_PADDING,
  bottom: BOUND_PADDING + mapPanelHeight,
  left: BOUND_PADDING,
};

const flyToEvent = (place: LngLat): Flight =>
  flyAbove(mapPanelHeight, place, Constants.ZOOM_LEVEL_RECENT_EVENT);

/** Where the map goes for a selected event, country or place. */
const getFlight = (event: EventSelection): Flight | undefined => {
  const { centerPoint, zoomLevel, longitude, latitude } = event;
  const box = getBox(event);
  if (box) return (camera) => camera.fitBox(box, padding, fitDuration);
  if (centerPoint && zoomLevel) return flyAbove(mapPanelHeight, centerPoint, zoomLevel);
  return longitude && latitude ? flyToEvent([longitude, latitude]) : undefined;
};

/** Another text for every other selection, and for an event that has moved. */
const keyOf = ({ detailKey, id, centerPoint, zoomLevel, longitude, latitude }: EventSelection): string =>
  detailKey || id ? [detailKey, id, centerPoint, zoomLevel, longitude, latitude].join(' ') : '';

/** The camera of the event map. A flight that is asked for before the map is there starts with it. */
export const useMapCamera = () => {
  const camera = useRef<CameraHandle | null>(null);
  const waiting = useRef<Flight>(undefined);
  const fly = useCallback((flight: Flight): void => {
    if (camera.current) flight(camera.current);
    else waiting.current = flight;
  }, []);
  const onCamera = useCallback((handle: CameraHandle | null): void => {
    if (!handle) return;
    camera.current = handle;
    mapManager.setCameraRef(handle);
    waiting.current?.(handle);
    waiting.current = undefined;
  }, []);
  return { fly, onCamera };
};

/** Flies to whatever is selected elsewhere: in the feed, by a push message, in the search. */
export const useFlightToSelection = (fly: (flight: Flight) => void, isOn: boolean) => {
  const selected = useOpenEvent();
  const seen = useRef('');
  const isSeen = useRef(false);
  const key = selected ? keyOf(selected) : '';
  useEffect(() => {
    if (!isOn || key === seen.current) return;
    seen.current = key;
    const flight = selected && !isSeen.current && getFlight(selected);
    if (key) isSeen.current = false;
    if (flight) fly(flight);
  }, [fly, isOn, key, selected]);
  /** Who opens an event on the map itself sees it already. */
  return useCallback((): void => {
    isSeen.current = true;
  }, []);
};

const isTripOpen = ({ travelRIReducer, TravelItineraryReducer }: RootState): boolean =>
  travelRIReducer.isItineraryDetailsShown || TravelItineraryReducer.showViewItineraryDetailCard;

/** The map shows an event, a searched place or a trip: whoever looks at it isn't taken elsewhere. */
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
    if (!isLeftAlone) fly(flyAbove(isHome ? homePanelHeight : 0, position, Constants.ZOOM_LEVEL_CITY));
  }, [fly, isHome, position, isBusy]);
  return useCallback(() => {
    isMoved.current = true;
  }, []);
};

const stopsOf = ({ marker }: MapLists) =>
  marker.flatMap(({ properties, longitude: lon, latitude: lat }) =>
    properties?.severity === 'travel' && lon !== undefined && lat !== undefined ? [{ lon, lat }] : [],
  );

/** Shows the whole of a trip. One that stays in a single place has no extent. */
const frameTrip = (corners: [LngLat, LngLat]): Flight =>
  String(corners[0]) === String(corners[1])
    ? flyTo(corners[0], Constants.ZOOM_LEVEL_CITY, fitDuration)
    : (camera) => camera.fitBox(corners, getCountryPolygonPadding(corners), fitDuration);

/** Shows the whole of a trip when it is opened, unless whoever opened it has said where to look. */
export const useFlightToTrip = (fly: (flight: Flight) => void, lists: MapLists, isOn: boolean): void => {
  const isOpen = useAppSelector(isTripOpen);
  const stops = isOn && isOpen ? stopsOf(lists) : [];
  const box = stops.length > 0 && !mapManager.position ? JSON.stringify(getBound(stops)) : undefined;
  useEffect(() => {
    if (box) fly(frameTrip(JSON.parse(box) as [LngLat, LngLat]));
  }, [fly, box]);
};

/** Trips that the person can leaf through over the map. */
export const useTripCarousel = (fly: (flight: Flight) => void, isDashboardScreen: boolean) => {
  const hasTrips = useAppSelector(
    ({ permissionsReducer, travelRIReducer }) =>
      permissionsReducer.featurePermissions.isTravelItineraryOn === true &&
      travelRIReducer.itineraries.length > 0,
  );
  const onFrame = useCallback(
    ({ n, e, s, w }: NonNullable<RIItinerary['bounds']>) =>
      fly(
        frameTrip([
          [w, s],
          [e, n],
        ]),
      ),
    [fly],
  );
  return featureManager.IsHVApp && hasTrips && !isDashboardScreen ? onFrame : undefined;
};

/** Where the map looks before any flight. It stays the same for as long as the map is there. */
export const useStartCamera = (position: LngLat | undefined, isDashboardScreen: boolean) => {
  const selected = useOpenEvent();
  const [start] = useState(() => {
    const center = selected?.centerPoint ?? (selected && getCanterPosition(selected)) ?? mapManager.position;
    const zoomLevel = selected?.zoomLevel ?? mapManager.zoom;
    const place = center ?? position;
    if (!place) return world;
    return { center: isDashboardScreen ? lookAt(place, zoomLevel, homePanelHeight) : place, zoomLevel };
  });
  return start;
};
