import { localeStrings } from '../../localization/localeStrings';
import type { PickedItem, RailSegment, TrainUISegment } from '../types';
import { flightCardTitle } from './flightCardTitle';
import { noErrors } from './noErrors';
import { readJourney } from './readJourney';

const readStation = (code?: string, name = '', code_type?: string): PickedItem | '' =>
  code ? { name, code, code_type } : '';

/** A train of the portal for the editor; without one an empty train. */
export const getTrainSegment = (segment: RailSegment = {}): Omit<TrainUISegment, 'id'> => {
  const { startLocationCode: from, stopLocationCode: to, trainNumber = '', operator } = segment;
  return {
    ...readJourney(segment),
    expanderLabel: flightCardTitle(from, to, trainNumber, localeStrings.defaultTrainTitle),
    railway: operator ? { name: operator } : '',
    trainNumber,
    departureRailwayStation: readStation(from, segment.startLocationName, segment.startLocationCodeType),
    arrivalRailwayStation: readStation(to, segment.stopLocationName, segment.stopLocationCodeType),
    shouldCollapse: false,
    errors: noErrors(
      'railway',
      'trainNumber',
      'departureDate',
      'departureTime',
      'arrivalDate',
      'arrivalTime',
      'departureRailwayStation',
      'arrivalRailwayStation',
    ),
  };
};
