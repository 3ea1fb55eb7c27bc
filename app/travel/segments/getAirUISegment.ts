import { localeStrings } from '../../localization/localeStrings';
import type { AirSegment, FlightUISegment, PickedItem } from '../types';
import { flightCardTitle } from './flightCardTitle';
import { noErrors } from './noErrors';
import { readJourney } from './readJourney';

const readAirport = (code?: string, name = ''): PickedItem | '' => (code ? { name, code } : '');

/** A flight of the portal for the editor; without one an empty flight. */
export const getAirUISegment = (segment: AirSegment = {}): Omit<FlightUISegment, 'id'> => {
  const { startLocationCode, stopLocationCode, flightNumber = '', carrier, carrierCode } = segment;
  const fallback = localeStrings.defaultFlightTitle;
  return {
    ...readJourney(segment),
    expanderLabel: flightCardTitle(startLocationCode, stopLocationCode, flightNumber, fallback),
    confirmationNumber: '',
    airLine: carrier ? { name: carrier, code: carrierCode } : {},
    flightNumber,
    departureAirport: readAirport(startLocationCode, segment.startLocationName),
    arrivalAirport: readAirport(stopLocationCode, segment.stopLocationName),
    shouldCollapse: false,
    errors: noErrors(
      'confirmationNumber',
      'airLine',
      'flightNumber',
      'departureDate',
      'departureTime',
      'arrivalDate',
      'arrivalTime',
      'departureAirport',
      'arrivalAirport',
    ),
  };
};
