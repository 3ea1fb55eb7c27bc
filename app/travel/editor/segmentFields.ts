import type { RootState } from '../../core/store/types';
import type { AccommodationUISegment, FlightUISegment, TrainUISegment } from '../types';
import { getAirlineList, getAirportList, getPlaces, getRailwayStationList, getRailwayTypes } from './lookups';
import type { FieldOf } from './SegmentField';

const nameAndCode = { kind: 'list', displayKey: ['name', 'code'] } as const;
const airport = {
  ...nameAndCode,
  lookUp: getAirportList,
  found: (state: RootState) => state.TravelItineraryReducer.airportData,
};
const station = {
  kind: 'list',
  displayKey: ['name', 'country'],
  displayLabel: ['name'],
  multiLine: true,
  lookUp: getRailwayStationList,
  found: (state: RootState) => state.TravelItineraryReducer.railwayStationList,
} as const;
const direction = {
  kind: 'list',
  displayKey: ['name'],
  key: 'routeDirection',
  label: 'routeDirection',
} as const;
const date = { kind: 'date' } as const;
const time = { kind: 'time' } as const;

type Edited<Segment> = Exclude<Extract<keyof Segment, string>, 'id' | 'errors' | 'shouldCollapse'>;

export const flightFields: readonly FieldOf<Edited<FlightUISegment>>[] = [
  direction,
  {
    ...nameAndCode,
    key: 'airLine',
    label: 'airline',
    lookUp: getAirlineList,
    found: (state) => state.TravelItineraryReducer.airlineData,
  },
  { kind: 'text', key: 'flightNumber', label: 'flightNumber' },
  { ...date, key: 'departureDate', label: 'departureDate', heading: 'departure' },
  { ...time, key: 'departureTime', on: 'departureDate', at: 'start', label: 'departureTime' },
  { ...airport, key: 'departureAirport', label: 'departureAirport' },
  { ...date, key: 'arrivalDate', after: 'departureDate', label: 'arrivalDate', heading: 'arrival' },
  { ...time, key: 'arrivalTime', on: 'arrivalDate', at: 'end', label: 'arrivalTime' },
  { ...airport, key: 'arrivalAirport', label: 'arrivalAirport' },
];

export const trainFields: readonly FieldOf<Edited<TrainUISegment>>[] = [
  direction,
  {
    kind: 'list',
    displayKey: ['name'],
    key: 'railway',
    label: 'railway',
    lookUp: getRailwayTypes,
    found: (state) => state.TravelItineraryReducer.railwayTypeList,
  },
  { kind: 'text', key: 'trainNumber', label: 'trainNumber' },
  { ...date, key: 'departureDate', label: 'departureDate', heading: 'departure' },
  { ...time, key: 'departureTime', on: 'departureDate', at: 'start', label: 'departureTime' },
  { ...station, key: 'departureRailwayStation', label: 'departureRailwayStation' },
  { ...date, key: 'arrivalDate', after: 'departureDate', label: 'arrivalDate', heading: 'arrival' },
  { ...time, key: 'arrivalTime', on: 'arrivalDate', at: 'end', label: 'arrivalTime' },
  { ...station, key: 'arrivalRailwayStation', label: 'arrivalRailwayStation' },
];

export const accommodationFields: readonly FieldOf<Edited<AccommodationUISegment>>[] = [
  { kind: 'text', key: 'accommodationName', label: 'accommodationName' },
  { ...date, key: 'checkInDate', label: 'checkInDate' },
  { ...time, key: 'checkInTime', on: 'checkInDate', at: 'start', label: 'checkInTime' },
  { ...date, key: 'checkOutDate', after: 'checkInDate', label: 'checkOutDate' },
  { ...time, key: 'checkOutTime', on: 'checkOutDate', at: 'end', label: 'checkOutTime' },
  { kind: 'phone', key: 'phoneNumber', label: 'mobilePhoneNumberText', isOptional: true },
  {
    kind: 'list',
    displayKey: ['description'],
    key: 'address',
    label: 'address',
    lookUp: getPlaces,
    isEager: true,
    found: (state) => state.PlacesReducer.addresses,
  },
];
