import type { Feature, FeatureCollection } from 'geojson';
import { useMemo } from 'react';
import { shallowEqual } from 'react-redux';

import { Constants } from '../../core/config/Constants';
import { featureManager } from '../../core/store/featureManager';
import type { RootState } from '../../core/store/types';
import { useAppSelector } from '../../core/store/useAppSelector';
import { useClock } from '../../core/utils/clock';
import { getShownItinerary } from '../../travel/shared/travelRIReducer';
import { isWithinReach } from '../shared/eventDistance';
import { isOver } from '../shared/feedEventLists';
import type { EventSelection, MapFeature, PolygonData } from '../types';
import { itinerariesToMap, itinerariesToMapV2 } from './itinerariesToMap';
import { severities } from './SeverityColors';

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
  open: state.mapReducer.eventDetails,
  places: state.geoLocationReducer.places,
  feedEvents: state.eventFeedReducer.feedEvents,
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

/** The marker layer draws a white base under the open event. */
const markOpen =
  (open: EventSelection | null) =>
  (feature: MapFeature): MapFeature => {
    const isOpen = !!open?.list && feature.properties?.id === (open.detailKey || open.id);
    return isOpen ? { ...feature, properties: { ...feature.properties, isSelected: true } } : feature;
  };

/** What is drawn later lies above. */
const worstLast = (features: MapFeature[]): MapFeature[] => {
  const rankOf = ({ properties }: MapFeature): number =>
    severities.findIndex((one) => one === properties?.severity);
  return features.sort((one, other) => rankOf(one) - rankOf(other));
};

/** A searched place alone, else the events within the distance; and the trip that was opened. */
const getLists = (inputs: Inputs, measurementDistance: string): MapLists => {
  const { polygonData, places, feedEvents, measurement, countryCount } = inputs;
  const trip = getTrip(inputs);
  const place = getSearchedPlace(polygonData, countryCount);
  if (place) return { ...place, radius: [], lines: trip.lines, marker: [...trip.marker, ...place.marker] };
  // The event itself knows its whole area. Risk intelligence has no such filter.
  const isNear = (feature: MapFeature): boolean =>
    feature.isRIEvent === true ||
    isWithinReach(
      feedEvents[feature.properties?.id ?? ''] ?? feature,
      { measurement, measurementDistance },
      places,
    );
  const near = (bucket: Record<string, MapFeature | true>): MapFeature[] =>
    Object.values(bucket).filter(isFeature).filter(isNear);
  // What is over keeps its marker, which says so when it is tapped. Its area would be taken for a danger.
  const isOn = ({ properties }: MapFeature): boolean => !isOver(feedEvents[properties?.id ?? ''] ?? {});
  return {
    marker: [...near(polygonData.marker).map(markOpen(inputs.open)), ...trip.marker],
    radius: worstLast(near(polygonData.radius).filter(isOn)),
    polygon: worstLast(near(polygonData.polygon).filter(isOn)).map(markOpen(inputs.open)),
    lines: trip.lines,
  };
};

/** An event of the past has only its own pin, however many others there are. */
const drawRecentEvent = ({ longitude, latitude }: EventSelection): MapFeature[] =>
  longitude && latitude
    ? [
        {
          type: 'Feature',
          geometry: { type: 'Point', coordinates: [longitude, latitude] },
          properties: { icon: 'placeMarker', title: 'poi', description: '', collectionType: 'marker' },
        },
      ]
    : [];

/** Without a distance there is no limit. */
export const useMapLists = (distance = '0'): MapLists => {
  // Since the last look at the clock something may have ended.
  const look = useClock();
  const inputs = useAppSelector((state) => ({ ...readInputs(state), look }), shallowEqual);
  return useMemo(() => {
    const lists = getLists(inputs, distance);
    return inputs.open?.list === 'recent' ? { ...lists, marker: drawRecentEvent(inputs.open) } : lists;
  }, [inputs, distance]);
};

export const isTripStop = ({ properties }: MapFeature): boolean => properties?.severity === 'travel';

/** A feature without a form only tells the camera where to go. */
export const toCollection = (features: readonly (MapFeature | Feature)[]): FeatureCollection => ({
  type: 'FeatureCollection',
  features: features.flatMap(({ geometry, properties }) =>
    geometry ? [{ type: 'Feature', geometry, properties: { ...properties } } as Feature] : [],
  ),
});
