import type { Feature, FeatureCollection } from 'geojson';
import { useMemo } from 'react';
import { shallowEqual } from 'react-redux';

import { Constants } from '../../core/config/Constants';
import { featureManager } from '../../core/store/featureManager';
import type { RootState } from '../../core/store/types';
import { useAppSelector } from '../../core/store/useAppSelector';
import type { LngLat } from '../../core/utils/geodesy';
import { getShownItinerary } from '../../travel/shared/travelRIReducer';
import { filterFeedEventsByDistance } from '../shared/feedEventLists';
import type { MapFeature, PolygonData } from '../types';
import { itinerariesToMap, itinerariesToMapV2 } from './itinerariesToMap';

/** What the map draws, by source. */
export interface MapLists {
  marker: MapFeature[];
  radius: MapFeature[];
  polygon: MapFeature[];
  lines: Feature[];
}

/** The parts of the state that decide what the map draws; while they stay, the lists stay. */
const readInputs = (state: RootState) => ({
  polygonData: state.mapReducer.polygonData,
  isRecentEventSelected: state.mapReducer.isRecentEventSelected,
  recentEventPlaceMarker: state.mapReducer.recentEventPlaceMarker,
  position: state.geoLocationReducer.position,
  measurement: state.settingsReducer.measurement,
  countryCount: state.eventsRIReducer.countryCount,
  isCountrySelected: Boolean(state.riskLineReducer.selectedCountry),
  isTravelOn: state.permissionsReducer.featurePermissions.isTravelItineraryOn === true,
  itinerary: getShownItinerary(state.travelRIReducer),
  portalItineraryId: state.TravelItineraryReducer.id,
  completedItineraries: state.TravelItineraryReducer.completedItineraries,
  upcomingItineraries: state.TravelItineraryReducer.upcomingItineraries,
  isItineraryCardShown: state.TravelItineraryReducer.showViewItineraryDetailCard,
});
type Inputs = ReturnType<typeof readInputs>;

type Trip = Pick<MapLists, 'marker' | 'lines'>;

const drawTrip = ({ itinerary, ...portal }: Inputs) => {
  if (!featureManager.IsVynApp) return itinerariesToMap(itinerary ? [itinerary] : []);
  const all = [...portal.completedItineraries, ...portal.upcomingItineraries];
  return itinerariesToMapV2(all.filter(({ id }) => id === portal.portalItineraryId));
};

/** The stops and the way of the trip that was opened. */
const getTrip = (inputs: Inputs): Trip => {
  if (!inputs.isTravelOn || inputs.isCountrySelected) return { marker: [], lines: [] };
  const { lines, markersFlight, markersHotel } = drawTrip(inputs);
  const hasWay = !featureManager.IsVynApp || inputs.isItineraryCardShown;
  return {
    marker: [...markersHotel, ...markersFlight],
    lines: hasWay ? lines.features.filter(({ geometry }) => geometry.coordinates.length > 1) : [],
  };
};

/** The searched country or place, its marker with the number of events there. */
const getSearchedPlace = (
  { marker, polygon }: PolygonData,
  countryCount: number,
): Pick<MapLists, 'marker' | 'polygon'> | undefined => {
  const [pin, outline] = [marker[Constants.COUNTRY_MARKER], polygon[Constants.COUNTRY_POLYGON]];
  if (!pin || pin === true || !outline) return undefined;
  const counted = countryCount > 0 ? { ...pin.properties, point_count: countryCount } : pin.properties;
  return { marker: marker.shouldShowMarker ? [{ ...pin, properties: counted }] : [], polygon: [outline] };
};

/** The marker bucket also holds a mark that is no feature. */
const isFeature = (entry: MapFeature | true): entry is MapFeature => entry !== true;

/** A searched place alone, else the events within the distance; and the trip that was opened. */
const getLists = (inputs: Inputs, measurementDistance: string): MapLists => {
  const { polygonData, position, measurement, countryCount } = inputs;
  const trip = getTrip(inputs);
  const place = getSearchedPlace(polygonData, countryCount);
  if (place) return { ...place, radius: [], lines: trip.lines, marker: [...trip.marker, ...place.marker] };
  const near = (bucket: Record<string, MapFeature | true>): MapFeature[] => {
    const features = Object.values(bucket).filter(isFeature);
    if (!position) return features;
    return filterFeedEventsByDistance(features, { measurement, measurementDistance }, position);
  };
  return {
    marker: [...near(polygonData.marker), ...trip.marker],
    radius: near(polygonData.radius),
    polygon: near(polygonData.polygon),
    lines: trip.lines,
  };
};

/**
 * Without a distance there is no limit. Events are measured from where the person checked in, else from `here`; where
 * neither is known, all are near.
 */
export const useMapLists = (here?: LngLat, distance = '0'): MapLists => {
  const inputs = useAppSelector(readInputs, shallowEqual);
  const [longitude, latitude] = here ?? [];
  return useMemo(() => {
    const phone = longitude !== undefined && latitude !== undefined ? { longitude, latitude } : undefined;
    const position = inputs.position ?? phone;
    const lists = getLists({ ...inputs, position }, distance);
    // An event of the past has only its own pin, however many others there are.
    return inputs.isRecentEventSelected ? { ...lists, marker: inputs.recentEventPlaceMarker } : lists;
  }, [inputs, distance, longitude, latitude]);
};

/** A feature without a form only tells the camera where to go. */
export const toCollection = (features: readonly (MapFeature | Feature)[]): FeatureCollection => ({
  type: 'FeatureCollection',
  features: features.flatMap(({ geometry, properties }) =>
    geometry ? [{ type: 'Feature', geometry, properties: { ...properties } } as Feature] : [],
  ),
});
