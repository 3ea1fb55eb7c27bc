import type { RIFlight, RIHotelStay, RIItinerary } from '../types';
import {
  clearRITravelItinerary,
  filterRITravelItineraries,
  setRITravelItineraries,
  setRITravelItinerary,
  travelRIReducer,
} from './travelRIReducer';

const trip = (id: string, parts: { flight?: Partial<RIFlight>; stay?: Partial<RIHotelStay> } = {}) =>
  ({
    id,
    flights: parts.flight ? [parts.flight] : [],
    hotel_stays: parts.stay ? [parts.stay] : [],
  }) as RIItinerary;

const state = travelRIReducer(
  undefined,
  setRITravelItineraries([
    trip('empty'),
    { ...trip('late', { flight: { departure_ts: 300, airline_name: 'Blue Air' } }), name: 'Berlin' },
    trip('hotel only', { stay: { start_ts: 200, address: 'Main Street' } }),
    trip('early', { flight: { departure_ts: 100, flight_number: 'BA 7' }, stay: { start_ts: 400 } }),
  ]),
);

it('orders the trips by their first flight or stay, those without any last', () => {
  expect(state.itineraries.map(({ id }) => id)).toEqual(['early', 'hotel only', 'late', 'empty']);
});

it.each([
  ['ba 7', ['early']],
  ['street', ['hotel only']],
  ['b', ['early', 'late']],
  ['', ['early', 'hotel only', 'late']],
  ['rome', []],
])('finds "%s"', (text, ids) => {
  const { filteredItineraries } = travelRIReducer(state, filterRITravelItineraries(text));
  expect(filteredItineraries.map(({ id }) => id)).toEqual(ids);
});

it('has no current trip for an unknown id', () => {
  const onMap = travelRIReducer(state, setRITravelItinerary('late'));
  expect(onMap.currentItinerary?.name).toBe('Berlin');
  expect(travelRIReducer(onMap, clearRITravelItinerary()).currentItinerary).toBeNull();
  expect(travelRIReducer(state, setRITravelItinerary('gone')).currentItinerary).toBeNull();
});
