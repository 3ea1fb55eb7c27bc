import { currentStore } from '../../core/store/currentStore';
import { joinFeatures } from '../../start/joinFeatures';
import { addFlightData, addTrainData } from '../state/segmentsReducer';
import type { JourneyTimes } from '../types';
import { checkItinerary } from './checkItinerary';
import { getAirUISegment, getTrainSegment } from './setSelectedItineraryData';

const times = (departure: string, arrival: string): JourneyTimes => ({
  departureDate: Date.parse(`${departure.slice(0, 10)}T00:00`),
  departureTime: Date.parse(departure),
  arrivalDate: Date.parse(`${arrival.slice(0, 10)}T00:00`),
  arrivalTime: Date.parse(arrival),
});

const check = (departure: string, arrival: string, from: string, to: string) => {
  const store = joinFeatures();
  const journey = times(departure, arrival);
  const airports = { departureAirport: { country: from }, arrivalAirport: { country: to } };
  store.dispatch(addFlightData({ ...getAirUISegment(), ...journey, ...airports, id: 1 }));
  store.dispatch(addTrainData({ ...getTrainSegment(), ...journey, id: 2 }));
  currentStore.dispatch(checkItinerary());
  const { flightSegments, trainSegments } = store.getState().TravelItineraryReducer;
  return [...flightSegments, ...trainSegments].map(({ errors }) => errors.arrivalDate + errors.arrivalTime);
};

const [wrongDay, wrongTime] = [
  'Departure date should be before the arrival date',
  'Departure time should be before the arrival time',
];

test.each([
  ['2026-12-30T18:00', '2026-12-30T19:00', '', ''],
  ['2026-12-30T18:00', '2026-12-30T09:00', '', wrongTime],
  ['2026-12-30T00:30', '2026-12-29T10:00', '', wrongDay],
  ['2026-12-30T10:00', '2026-12-29T09:00', wrongTime, wrongDay],
  ['2026-12-30T10:00', '2026-12-28T23:00', wrongDay, wrongDay],
])('of %s to %s', (departure, arrival, overThePacific, ofTrain) => {
  expect(check(departure, arrival, 'New Zealand', 'United States')).toEqual([overThePacific, ofTrain]);
  expect(check(departure, arrival, 'Nowhere', 'United States')).toEqual([overThePacific, ofTrain]);
  expect(check(departure, arrival, 'United States', 'New Zealand')).toEqual([ofTrain, ofTrain]);
  expect(check(departure, arrival, 'United Kingdom', 'Germany')).toEqual([ofTrain, ofTrain]);
});
