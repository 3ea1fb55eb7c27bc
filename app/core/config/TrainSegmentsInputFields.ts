/**
 * Frozen field names of a train segment, each text equal to its key, so a value of the type can
 * index the table, too.
 */
export const TrainSegmentsInputFields = Object.freeze({
  railway: 'railway',
  trainNumber: 'trainNumber',
  departureDate: 'departureDate',
  departureTime: 'departureTime',
  arrivalDate: 'arrivalDate',
  arrivalTime: 'arrivalTime',
  departureRailwayStation: 'departureRailwayStation',
  arrivalRailwayStation: 'arrivalRailwayStation',
} as const);
export type TrainSegmentsInputFields =
  (typeof TrainSegmentsInputFields)[keyof typeof TrainSegmentsInputFields];
