import { createReducer, makeActionCreator, payloadInto } from '../../core/store/createReducer';
import { searchFor } from '../../core/utils/plainText';
import type { RIItinerary } from '../types';

export interface TravelRIState {
  /** Ordered by the first departure or check-in. */
  itineraries: RIItinerary[];
  isItineraryDetailsShown: boolean;
  /** The trip that the map shows. */
  currentItinerary: RIItinerary | null;
  filteredItineraries: RIItinerary[];
  /** The options menu of the itinerary on the map is open. */
  showPopup: boolean;
}

const initialState: TravelRIState = {
  itineraries: [],
  isItineraryDetailsShown: false,
  currentItinerary: null,
  filteredItineraries: [],
  showPopup: false,
};

export interface TravelRIActions {
  SET_RI_TRAVEL_ITINERARIES: { payload: RIItinerary[] };
  CLEAR_RI_TRAVEL_ITINERARIES: object;
  SET_RI_TRAVEL_ITINERARY: { payload: string };
  CLEAR_RI_TRAVEL_ITINERARY: object;
  FILTER_RI_TRAVEL_ITINERARIES: { payload: string };
  SET_SHOWN_ITINERARY_DETAILS: { payload: boolean };
  TOGGLE_ITINERARY_POPUP: { payload: boolean };
}

const action = makeActionCreator<TravelRIActions>();

export const setRITravelItineraries = action('SET_RI_TRAVEL_ITINERARIES', 'payload');
export const clearRITravelItineraries = action('CLEAR_RI_TRAVEL_ITINERARIES');
export const setRITravelItinerary = action('SET_RI_TRAVEL_ITINERARY', 'payload');
export const clearRITravelItinerary = action('CLEAR_RI_TRAVEL_ITINERARY');
export const filterRITravelItineraries = action('FILTER_RI_TRAVEL_ITINERARIES', 'payload');
export const setShowItineraryDetails = action('SET_SHOWN_ITINERARY_DETAILS', 'payload');
export const toggleItinerary = action('TOGGLE_ITINERARY_POPUP', 'payload');

/** Infinity for a trip without any segment, which so goes last. */
const startOf = ({ flights, hotel_stays }: RIItinerary): number =>
  Math.min(
    ...(flights ?? []).map(({ departure_ts }) => departure_ts),
    ...(hotel_stays ?? []).map(({ start_ts }) => start_ts),
  );

const byStart = (a: RIItinerary, b: RIItinerary): number => {
  const [first, second] = [startOf(a), startOf(b)];
  return first === second ? 0 : first - second;
};

const matches = (text: string) => {
  const isMeant = searchFor(text);
  return ({ name, flights, hotel_stays }: RIItinerary): boolean =>
    isMeant(
      name,
      ...(flights ?? []).flatMap(({ airline_name, flight_number }) => [airline_name, flight_number]),
      ...(hotel_stays ?? []).flatMap((stay) => [stay.address, stay.name]),
    );
};

const into = payloadInto<TravelRIState>();

export const travelRIReducer = createReducer<TravelRIState, TravelRIActions>(initialState)({
  SET_RI_TRAVEL_ITINERARIES: (state, { payload }) => ({
    ...state,
    itineraries: [...payload].sort(byStart),
  }),
  CLEAR_RI_TRAVEL_ITINERARIES: (state) => ({ ...state, itineraries: [] }),
  SET_RI_TRAVEL_ITINERARY: (state, { payload }) => ({
    ...state,
    currentItinerary: state.itineraries.find(({ id }) => id === payload) ?? null,
  }),
  CLEAR_RI_TRAVEL_ITINERARY: (state) => ({ ...state, currentItinerary: null }),
  FILTER_RI_TRAVEL_ITINERARIES: (state, { payload }) => ({
    ...state,
    filteredItineraries: state.itineraries.filter(matches(payload)),
  }),
  SET_SHOWN_ITINERARY_DETAILS: into('isItineraryDetailsShown'),
  TOGGLE_ITINERARY_POPUP: into('showPopup'),
});

/** The trip on the map as the last load knows it. One that lies outside the loaded time stays as it was opened. */
export const getShownItinerary = ({ itineraries, currentItinerary }: TravelRIState): RIItinerary | null =>
  itineraries.find(({ id }) => id === currentItinerary?.id) ?? currentItinerary;
