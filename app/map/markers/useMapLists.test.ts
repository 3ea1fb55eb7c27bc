import { act, renderHook } from '@testing-library/react-native';

import { WithStore } from '../../../test/render';
import { getLocationPermission } from '../../core/location/geoLocationReducer';
import { currentStore } from '../../core/store/currentStore';
import { setFeaturePermissions } from '../../core/store/permissionsReducer';
import { followZone } from '../../core/utils/clock';
import { Time } from '../../core/utils/dayjs';
import { setCountryEventsCountRI, setRecentEventsRI } from '../../risk-intelligence/shared/eventsRIReducer';
import { joinFeatures } from '../../start/joinFeatures';
import { setRITravelItineraries, setRITravelItinerary } from '../../travel/shared/travelRIReducer';
import type { RIItinerary } from '../../travel/types';
import { getFeedEventsSuccess } from '../shared/eventFeedReducer';
import { addListToPolygon, removeDataToPolygon, selectEventDetails } from '../shared/mapReducer';
import { lists, openEvent } from '../shared/openEvent';
import type { FeedEvent } from '../types';
import { makeDataToDraw } from './mapGeometryToPolygon';
import { useMapLists } from './useMapLists';

const storm = (id: string, latitude: number): FeedEvent => ({
  detailKey: id,
  severity: 'Severe',
  phenomena: 'FL',
  latitude,
  longitude: 0,
  polygon: [0, 0.01, 0.02].map((step) => ({ lat: latitude + step, lon: step * step })),
});
const stay = { id: 'hotel', location: { n: '2', t: '51' } };
const trip = { id: 'trip', hotel_stays: [stay], flights: [] } as unknown as RIItinerary;

const open = () => {
  joinFeatures();
  const { dispatch } = currentStore;
  dispatch(getLocationPermission({ phone: { latitude: 51, longitude: 0, takenAt: 0 } }));
  dispatch(getFeedEventsSuccess([storm('near', 51.1), storm('far', 53)]));
  const draw = (distance?: string) => {
    const { result, unmount } = renderHook(() => useMapLists(distance), { wrapper: WithStore });
    const ids = (features: { properties?: object | null }[]) =>
      features.map(({ properties }) => (properties as { id?: string }).id);
    unmount();
    return {
      marker: ids(result.current.marker),
      polygon: ids(result.current.polygon),
      lists: result.current,
    };
  };
  return { dispatch, draw };
};

it('draws every event without a limit, and the near ones within it', () => {
  const { draw } = open();
  expect(draw()).toMatchObject({ marker: ['near', 'far'], polygon: ['near', 'far'] });
  expect(draw('50')).toMatchObject({ marker: ['near'], polygon: ['near'] });
});

it('draws the worst area last, so that no other one covers it', () => {
  const { dispatch, draw } = open();
  dispatch(getFeedEventsSuccess([{ ...storm('near', 51.1), severity: 'Extreme' }, storm('far', 53)]));
  expect(draw().polygon).toEqual(['far', 'near']);
});

it('draws no area for what is over', () => {
  const { dispatch, draw } = open();
  dispatch(getFeedEventsSuccess([{ ...storm('near', 51.1), expireTimeLocal: '2026-01-01T00:00:00Z' }]));
  expect(draw()).toMatchObject({ marker: ['near', 'far'], polygon: ['far'] });
});

it('takes an area away that has ended while nobody looked', () => {
  const { dispatch } = open();
  const expireTimeLocal = new Date(Date.now() + Time.hour).toISOString();
  dispatch(getFeedEventsSuccess([{ ...storm('near', 51.1), expireTimeLocal }]));
  const { result } = renderHook(() => useMapLists(), { wrapper: WithStore });
  expect(result.current.polygon).toHaveLength(2);
  const later = Date.now() + 2 * Time.hour;
  jest.spyOn(Date, 'now').mockReturnValue(later);
  act(followZone);
  jest.restoreAllMocks();
  expect(result.current.polygon).toHaveLength(1);
});

it('sets off the open event, also when it changes, and nothing afterwards', () => {
  const { dispatch, draw } = open();
  const marks = () =>
    draw().lists.marker.flatMap(({ properties }) => (properties?.isSelected ? [properties.id] : []));
  dispatch(openEvent({ ...storm('near', 51.1), list: 'feed' }));
  dispatch(getFeedEventsSuccess([{ ...storm('near', 51.1), severity: 'Extreme' }]));
  expect(marks()).toEqual(['near']);
  dispatch(selectEventDetails(null));
  expect(marks()).toEqual([]);
});

it('draws an event of the past alone, and all the others again when it is closed', () => {
  const { dispatch, draw } = open();
  const quake = { id: 0, title: 'Quake', sentOn: 0, riskCategory: 'quake', latitude: 35.6, longitude: 139.7 };
  dispatch(setRecentEventsRI([quake]));
  dispatch(openEvent({ ...lists.recent(currentStore.getState(), '0'), list: 'recent' }));
  expect(draw().lists.marker).toMatchObject([{ geometry: { coordinates: [139.7, 35.6] } }]);
  dispatch(selectEventDetails(null));
  expect(draw().marker).toEqual(['near', 'far']);
});

it('draws a trip only for people who have them, beside the events', () => {
  const { dispatch, draw } = open();
  dispatch(setRITravelItineraries([trip]));
  dispatch(setRITravelItinerary('trip'));
  expect(draw().marker).toEqual(['near', 'far']);
  dispatch(setFeaturePermissions({ isTravelItineraryOn: true }));
  expect(draw().marker).toEqual(['near', 'far', 'hotel']);
});

it('draws a searched place alone, and the events again when it is closed', () => {
  const { dispatch, draw } = open();
  dispatch(addListToPolygon({ radius: {}, ...makeDataToDraw({ name: 'Tower', centerPoint: [1, 2] }) }));
  dispatch(setCountryEventsCountRI(3));
  expect(draw().lists.marker).toMatchObject([{ properties: { icon: 'placeMarker', point_count: 3 } }]);
  dispatch(removeDataToPolygon(['countryMarker', 'countryPolygon']));
  expect(draw().marker).toEqual(['near', 'far']);
});
