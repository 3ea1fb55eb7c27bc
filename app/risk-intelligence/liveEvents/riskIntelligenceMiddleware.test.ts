import { addListToPolygon } from '../../map/shared/mapReducer';
import { joinFeatures } from '../../start/joinFeatures';
import { setRITravelItineraries } from '../../travel/shared/travelRIReducer';
import type { RIItinerary } from '../../travel/types';
import { addEventsRI, clearEventsRI, createEventRI } from '../shared/eventsRIReducer';
import { clearRIUserProfile } from '../state/profileRIReducer';
import type { RIRealtimeEvent } from '../types';

const event = (id: string, ts?: number, severity = 'low'): RIRealtimeEvent => ({
  id,
  severity,
  location: { lat: 1, lon: 2 },
  event_ts_details: { ts },
});

it('keeps the newest thousand events, and of two states of one event the newer', () => {
  const { dispatch, getState } = joinFeatures();
  const many = Array.from({ length: 1500 }, (_, index) => event(`e${index}`, index));
  dispatch(addEventsRI([event('e1499', 5000, 'high'), ...many, event('undated')]));
  const { events } = getState().eventsRIReducer;
  expect(Object.keys(events)).toHaveLength(999);
  expect(events).not.toHaveProperty('e500');
  expect(events).not.toHaveProperty('undated');
  expect(events.e1499).toMatchObject({ severity: 'high', latitude: 1, longitude: 2, isRIEvent: true });
});

it('takes only its own features off the map', () => {
  const { dispatch, getState } = joinFeatures();
  dispatch(createEventRI(event('ours')));
  dispatch(addListToPolygon({ marker: { ours: { type: 'Feature' }, flood: { type: 'Feature' } } }));
  dispatch(clearEventsRI());
  expect(getState().eventsRIReducer.events).toEqual({});
  expect(Object.keys(getState().mapReducer.polygonData.marker)).toEqual(['flood']);
});

it('empties the other slices with the profile', () => {
  const { dispatch, getState } = joinFeatures();
  dispatch(createEventRI(event('ours')));
  dispatch(setRITravelItineraries([{ id: 'trip' } as RIItinerary]));
  dispatch(clearRIUserProfile());
  expect(getState()).toMatchObject({
    eventsRIReducer: { events: {} },
    travelRIReducer: { itineraries: [] },
  });
});
