import { createReducer, makeActionCreator } from '../../core/store/createReducer';
import type {
  AccommodationUISegment,
  CarUISegment,
  FieldValue,
  FlightUISegment,
  TrainUISegment,
  UISegments,
} from '../types';

/** The segments of the itinerary in the editor, as a part of its slice. */
export const emptySegments: UISegments = {
  flightSegments: [],
  hotelSegments: [],
  trainSegments: [],
  carSegments: [],
};

export const SegmentAction = Object.freeze({
  ADD_FLIGHT_DATA: 'ADD_FLIGHT_DATA',
  ADD_ACCOMMODATION_DATA: 'ADD_ACCOMMODATION_DATA',
  ADD_TRAIN_DATA: 'ADD_TRAIN_DATA',
  UPDATE_FLIGHT_SEGMENT_DATA: 'UPDATE_FLIGHT_SEGMENT_DATA',
  UPDATE_ACCOMMODATION_SEGMENT_DATA: 'UPDATE_ACCOMMODATION_SEGMENT_DATA',
  UPDATE_TRAIN_SEGMENT_DATA: 'UPDATE_TRAIN_SEGMENT_DATA',
  UPDATE_CAR_SEGMENT_DATA: 'UPDATE_CAR_SEGMENT_DATA',
  UPDATE_ALL_SEGMENTS_DATA: 'UPDATE_ALL_SEGMENTS_DATA',
  SET_ERROR_MESSAGES_FLIGHT_SEGMENTS: 'SET_ERROR_MESSAGES_FLIGHT_SEGMENTS',
  SET_ERROR_MESSAGES_HOTEL_SEGMENTS: 'SET_ERROR_MESSAGES_HOTEL_SEGMENTS',
  SET_ERROR_MESSAGES_TRAIN_SEGMENTS: 'SET_ERROR_MESSAGES_TRAIN_SEGMENTS',
  DELETE_FLIGHT_SEGMENT_DATA: 'DELETE_FLIGHT_SEGMENT_DATA',
  DELETE_ACCOMMODATION_SEGMENT_DATA: 'DELETE_ACCOMMODATION_SEGMENT_DATA',
  DELETE_CAR_SEGMENT_DATA: 'DELETE_CAR_SEGMENT_DATA',
  DELETE_TRAIN_SEGMENT_DATA: 'DELETE_TRAIN_SEGMENT_DATA',
});

/** One changed field of the segment with the id `uniqueId`, or whether its card is folded. */
export interface SegmentChange<Field extends PropertyKey> {
  uniqueId: number;
  key: Field;
  value: FieldValue | boolean;
}

type Errors = Record<string, string>;
const withErrors =
  <Type extends string>(type: Type) =>
  (id: number, errors: Errors) => ({ type, payload: { id, errors } });

export interface SegmentsActions {
  ADD_FLIGHT_DATA: { payload: FlightUISegment };
  ADD_ACCOMMODATION_DATA: { payload: AccommodationUISegment };
  ADD_TRAIN_DATA: { payload: TrainUISegment };
  UPDATE_FLIGHT_SEGMENT_DATA: { payload: SegmentChange<keyof FlightUISegment> };
  UPDATE_ACCOMMODATION_SEGMENT_DATA: { payload: SegmentChange<keyof AccommodationUISegment> };
  UPDATE_TRAIN_SEGMENT_DATA: { payload: SegmentChange<keyof TrainUISegment> };
  UPDATE_CAR_SEGMENT_DATA: { payload: SegmentChange<keyof CarUISegment> };
  UPDATE_ALL_SEGMENTS_DATA: { payload: UISegments };
  SET_ERROR_MESSAGES_FLIGHT_SEGMENTS: { payload: { id: number; errors: Errors } };
  SET_ERROR_MESSAGES_HOTEL_SEGMENTS: { payload: { id: number; errors: Errors } };
  SET_ERROR_MESSAGES_TRAIN_SEGMENTS: { payload: { id: number; errors: Errors } };
  DELETE_FLIGHT_SEGMENT_DATA: { payload: number };
  DELETE_ACCOMMODATION_SEGMENT_DATA: { payload: number };
  DELETE_CAR_SEGMENT_DATA: { payload: number };
  DELETE_TRAIN_SEGMENT_DATA: { payload: number };
}

const action = makeActionCreator<SegmentsActions>();

export const addFlightData = action(SegmentAction.ADD_FLIGHT_DATA, 'payload');
export const addAccommodationData = action(SegmentAction.ADD_ACCOMMODATION_DATA, 'payload');
export const addTrainData = action(SegmentAction.ADD_TRAIN_DATA, 'payload');
export const updateFlightSegmentData = action(SegmentAction.UPDATE_FLIGHT_SEGMENT_DATA, 'payload');
export const updateAccommodationSegmentData = action(
  SegmentAction.UPDATE_ACCOMMODATION_SEGMENT_DATA,
  'payload',
);
export const updateTrainSegmentData = action(SegmentAction.UPDATE_TRAIN_SEGMENT_DATA, 'payload');
export const updateCarSegmentData = action(SegmentAction.UPDATE_CAR_SEGMENT_DATA, 'payload');
export const updateAllSegmentsData = action(SegmentAction.UPDATE_ALL_SEGMENTS_DATA, 'payload');
export const setErrorsFlightSegments = withErrors(SegmentAction.SET_ERROR_MESSAGES_FLIGHT_SEGMENTS);
export const setErrorsHotelSegments = withErrors(SegmentAction.SET_ERROR_MESSAGES_HOTEL_SEGMENTS);
export const setErrorsTrainSegments = withErrors(SegmentAction.SET_ERROR_MESSAGES_TRAIN_SEGMENTS);
export const deleteFlightSegmentData = action(SegmentAction.DELETE_FLIGHT_SEGMENT_DATA, 'payload');
export const deleteAccommodationSegmentData = action(
  SegmentAction.DELETE_ACCOMMODATION_SEGMENT_DATA,
  'payload',
);
export const deleteCarSegmentData = action(SegmentAction.DELETE_CAR_SEGMENT_DATA, 'payload');
export const deleteTrainSegmentData = action(SegmentAction.DELETE_TRAIN_SEGMENT_DATA, 'payload');

interface Identified {
  id: number;
}

export const updateSegmentData = <Segment extends Identified>(
  id: number,
  key: PropertyKey,
  value: unknown,
  segments: Segment[],
): Segment[] => segments.map((segment) => (segment.id === id ? { ...segment, [key]: value } : segment));

/** Only the fields that the segment checks take a message; one without a message is cleared. */
export const updateErrorMessagesSegmentData = <Segment extends Identified & { errors: Errors }>(
  id: number,
  errors: Errors,
  segments: Segment[],
): Segment[] =>
  segments.map((segment) => {
    if (segment.id !== id) return segment;
    const messages = Object.keys(segment.errors).map((key) => [key, errors[key] ?? '']);
    return { ...segment, errors: Object.fromEntries(messages) };
  });

export const deleteSegmentData = <Segment extends Identified>(id: number, segments: Segment[]): Segment[] =>
  segments.filter((segment) => segment.id !== id);

type Field = keyof UISegments;

const add =
  (field: Field) =>
  (state: UISegments, { payload }: { payload: Identified }): UISegments => ({
    ...state,
    [field]: [payload, ...state[field]],
  });

const update =
  (field: Field) =>
  (
    state: UISegments,
    { payload }: { payload: { uniqueId: number; key: PropertyKey; value: unknown } },
  ): UISegments => ({
    ...state,
    [field]: updateSegmentData<Identified>(payload.uniqueId, payload.key, payload.value, state[field]),
  });

const setErrors =
  (field: Exclude<Field, 'carSegments'>) =>
  (state: UISegments, { payload }: { payload: { id: number; errors: Errors } }): UISegments => ({
    ...state,
    [field]: updateErrorMessagesSegmentData<Identified & { errors: Errors }>(
      payload.id,
      payload.errors,
      state[field],
    ),
  });

const remove =
  (field: Field) =>
  (state: UISegments, { payload }: { payload: number }): UISegments => ({
    ...state,
    [field]: deleteSegmentData<Identified>(payload, state[field]),
  });

export const segmentsReducer = createReducer<UISegments, SegmentsActions>(emptySegments)({
  [SegmentAction.ADD_FLIGHT_DATA]: add('flightSegments'),
  [SegmentAction.ADD_ACCOMMODATION_DATA]: add('hotelSegments'),
  [SegmentAction.ADD_TRAIN_DATA]: add('trainSegments'),
  [SegmentAction.UPDATE_FLIGHT_SEGMENT_DATA]: update('flightSegments'),
  [SegmentAction.UPDATE_ACCOMMODATION_SEGMENT_DATA]: update('hotelSegments'),
  [SegmentAction.UPDATE_TRAIN_SEGMENT_DATA]: update('trainSegments'),
  [SegmentAction.UPDATE_CAR_SEGMENT_DATA]: update('carSegments'),
  [SegmentAction.UPDATE_ALL_SEGMENTS_DATA]: (state, { payload }) => ({
    ...state,
    ...payload,
  }),
  [SegmentAction.SET_ERROR_MESSAGES_FLIGHT_SEGMENTS]: setErrors('flightSegments'),
  [SegmentAction.SET_ERROR_MESSAGES_HOTEL_SEGMENTS]: setErrors('hotelSegments'),
  [SegmentAction.SET_ERROR_MESSAGES_TRAIN_SEGMENTS]: setErrors('trainSegments'),
  [SegmentAction.DELETE_FLIGHT_SEGMENT_DATA]: remove('flightSegments'),
  [SegmentAction.DELETE_ACCOMMODATION_SEGMENT_DATA]: remove('hotelSegments'),
  [SegmentAction.DELETE_CAR_SEGMENT_DATA]: remove('carSegments'),
  [SegmentAction.DELETE_TRAIN_SEGMENT_DATA]: remove('trainSegments'),
});
