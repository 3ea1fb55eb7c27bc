import { createReducer, makeActionCreator } from '../../core/store/createReducer';
import type {
  AccommodationUISegment,
  CarUISegment,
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

/** One changed field of the segment with the id `uniqueId`. */
type SegmentChange<Segment> = {
  [Key in keyof Segment]-?: { uniqueId: number; key: Key; value: Segment[Key] };
}[keyof Segment];

type Errors = Record<string, string>;

const withPayload = <Payload>(type: string) => makeActionCreator<[payload: Payload]>(type, 'payload');
const withErrors = (type: string) => (id: number, errors: Errors) => ({ type, payload: { id, errors } });

export const addFlightData = withPayload<FlightUISegment>(SegmentAction.ADD_FLIGHT_DATA);
export const addAccommodationData = withPayload<AccommodationUISegment>(SegmentAction.ADD_ACCOMMODATION_DATA);
export const addTrainData = withPayload<TrainUISegment>(SegmentAction.ADD_TRAIN_DATA);
export const updateFlightSegmentData = withPayload<SegmentChange<FlightUISegment>>(
  SegmentAction.UPDATE_FLIGHT_SEGMENT_DATA,
);
export const updateAccommodationSegmentData = withPayload<SegmentChange<AccommodationUISegment>>(
  SegmentAction.UPDATE_ACCOMMODATION_SEGMENT_DATA,
);
export const updateTrainSegmentData = withPayload<SegmentChange<TrainUISegment>>(
  SegmentAction.UPDATE_TRAIN_SEGMENT_DATA,
);
export const updateCarSegmentData = withPayload<SegmentChange<CarUISegment>>(
  SegmentAction.UPDATE_CAR_SEGMENT_DATA,
);
export const updateAllSegmentsData = withPayload<UISegments>(SegmentAction.UPDATE_ALL_SEGMENTS_DATA);
export const setErrorsFlightSegments = withErrors(SegmentAction.SET_ERROR_MESSAGES_FLIGHT_SEGMENTS);
export const setErrorsHotelSegments = withErrors(SegmentAction.SET_ERROR_MESSAGES_HOTEL_SEGMENTS);
export const setErrorsTrainSegments = withErrors(SegmentAction.SET_ERROR_MESSAGES_TRAIN_SEGMENTS);
export const deleteFlightSegmentData = withPayload<number>(SegmentAction.DELETE_FLIGHT_SEGMENT_DATA);
export const deleteAccommodationSegmentData = withPayload<number>(
  SegmentAction.DELETE_ACCOMMODATION_SEGMENT_DATA,
);
export const deleteCarSegmentData = withPayload<number>(SegmentAction.DELETE_CAR_SEGMENT_DATA);
export const deleteTrainSegmentData = withPayload<number>(SegmentAction.DELETE_TRAIN_SEGMENT_DATA);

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
  (state: UISegments, { payload }: { payload: SegmentChange<Identified> }): UISegments => ({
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

export const segmentsReducer = createReducer(emptySegments, {
  [SegmentAction.ADD_FLIGHT_DATA]: add('flightSegments'),
  [SegmentAction.ADD_ACCOMMODATION_DATA]: add('hotelSegments'),
  [SegmentAction.ADD_TRAIN_DATA]: add('trainSegments'),
  [SegmentAction.UPDATE_FLIGHT_SEGMENT_DATA]: update('flightSegments'),
  [SegmentAction.UPDATE_ACCOMMODATION_SEGMENT_DATA]: update('hotelSegments'),
  [SegmentAction.UPDATE_TRAIN_SEGMENT_DATA]: update('trainSegments'),
  [SegmentAction.UPDATE_CAR_SEGMENT_DATA]: update('carSegments'),
  [SegmentAction.UPDATE_ALL_SEGMENTS_DATA]: (state, { payload }: { payload: UISegments }) => ({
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
