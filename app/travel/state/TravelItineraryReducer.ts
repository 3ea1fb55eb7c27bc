import type { UnknownAction } from 'redux';

import { TRAVEL_ITINERARY_OPTIONS, TRAVEL_ITINERARY_TABS } from '../../core/config/Constants';
import { createReducer, makeActionCreator, payloadInto } from '../../core/store/createReducer';
import type { ItineraryPassenger, PortalItinerary, TravelLookupItem, UISegments } from '../types';
import { emptySegments, SegmentAction, segmentsReducer } from './segmentsReducer';

interface CheckedText {
  text: string;
  errorMessage: string;
}

/** The itinerary in the editor, the lookups of its cards and the lists of the portal's itineraries. */
export interface TravelItineraryState extends UISegments {
  activatedItineraryOption: TRAVEL_ITINERARY_OPTIONS;
  /** Empty for a new itinerary. */
  id: string;
  selectedItineraryId?: string;
  /** Counts the itineraries that were begun or opened: a late answer may belong to an earlier one. */
  draft: number;
  recordLocator: CheckedText;
  travelPurpose: CheckedText;
  /** Of a loaded itinerary: they all stay on it when it is changed. */
  passengers: readonly ItineraryPassenger[];
  airportData: TravelLookupItem[];
  airlineData: TravelLookupItem[];
  railwayStationList: TravelLookupItem[];
  railwayTypeList: TravelLookupItem[];
  selectedTabInTravelList: TRAVEL_ITINERARY_TABS;
  upcomingItineraries: PortalItinerary[];
  completedItineraries: PortalItinerary[];
  /** The map shows the itinerary's panel. */
  showViewItineraryDetailCard: boolean;
  showLoader: boolean;
}

const emptyText: CheckedText = { text: '', errorMessage: '' };
const emptyItinerary = {
  ...emptySegments,
  id: '',
  recordLocator: emptyText,
  travelPurpose: emptyText,
  passengers: [],
};

const initialState: TravelItineraryState = {
  ...emptyItinerary,
  draft: 0,
  activatedItineraryOption: TRAVEL_ITINERARY_OPTIONS.TRANSPORTATION,
  airportData: [],
  airlineData: [],
  railwayStationList: [],
  railwayTypeList: [],
  selectedTabInTravelList: TRAVEL_ITINERARY_TABS.UPCOMING,
  upcomingItineraries: [],
  completedItineraries: [],
  showViewItineraryDetailCard: false,
  showLoader: false,
};

export const TravelItineraryAction = Object.freeze({
  ...SegmentAction,
  SET_ACTIVATED_ITINERARY_OPTION: 'SET_ACTIVATED_ITINERARY_OPTION',
  SET_AIRPORT_DATA: 'SET_AIRPORT_DATA',
  SET_AIRLINE_DATA: 'SET_AIRLINE_DATA',
  SET_RAILWAY_STATION_DATA: 'SET_RAILWAY_STATION_DATA',
  SET_RAILWAY_TYPES_DATA: 'SET_RAILWAY_TYPES_DATA',
  SET_TRAVEL_PURPOSE: 'SET_TRAVEL_PURPOSE',
  SET_CONFIRMATION_NUMBER: 'SET_CONFIRMATION_NUMBER',
  SET_SELECTED_TAB: 'SET_SELECTED_TAB',
  SET_UPCOMING_ITINERARIES: 'SET_UPCOMING_ITINERARIES',
  SET_COMPLETED_ITINERARIES: 'SET_COMPLETED_ITINERARIES',
  SET_SELECTED_ITINERARY_DATA: 'SET_SELECTED_ITINERARY_DATA',
  CLEAR_SELECTED_ITINERARY_DATA: 'CLEAR_SELECTED_ITINERARY_DATA',
  CLEAR_CURRENT_ITINERARY_DATA: 'CLEAR_CURRENT_ITINERARY_DATA',
  SET_ITINERARY_ID: 'SET_ITINERARY_ID',
  SET_VIEW_ITINERARY_DETAIL_CARD: 'SET_VIEW_ITINERARY_DETAIL_CARD',
  SET_ERROR_MESSAGES_TRAVEL_PURPOSE_CARD: 'SET_ERROR_MESSAGES_TRAVEL_PURPOSE_CARD',
  SHOW_LOADER: 'SHOW_LOADER',
  RESET_ITINERARIES: 'CLEAR_ITINERARIES',
});

/** An itinerary ready for the editor. */
export interface SelectedItinerary extends UISegments {
  id: string;
  tripName: string;
  recordLocator: string;
  passengers: readonly ItineraryPassenger[];
}

interface TypedText {
  key: string;
  value: string;
}

interface PurposeErrors {
  travelPurpose?: string;
  recordLocator?: string;
}

const types = TravelItineraryAction;

export interface TravelItineraryActions {
  SET_ACTIVATED_ITINERARY_OPTION: { payload: TRAVEL_ITINERARY_OPTIONS };
  SET_AIRPORT_DATA: { payload: TravelLookupItem[] };
  SET_AIRLINE_DATA: { payload: TravelLookupItem[] };
  SET_RAILWAY_STATION_DATA: { payload: TravelLookupItem[] };
  SET_RAILWAY_TYPES_DATA: { payload: TravelLookupItem[] };
  SET_TRAVEL_PURPOSE: { payload: TypedText };
  SET_CONFIRMATION_NUMBER: { payload: TypedText };
  SET_SELECTED_TAB: { payload: TRAVEL_ITINERARY_TABS };
  SET_UPCOMING_ITINERARIES: { payload: PortalItinerary[] };
  SET_COMPLETED_ITINERARIES: { payload: PortalItinerary[] };
  SET_SELECTED_ITINERARY_DATA: { payload: SelectedItinerary };
  CLEAR_SELECTED_ITINERARY_DATA: object;
  CLEAR_CURRENT_ITINERARY_DATA: object;
  SET_ITINERARY_ID: { payload: string };
  SET_VIEW_ITINERARY_DETAIL_CARD: { payload: boolean };
  SET_ERROR_MESSAGES_TRAVEL_PURPOSE_CARD: { payload: PurposeErrors };
  SHOW_LOADER: { payload: boolean };
  CLEAR_ITINERARIES: object;
}

const action = makeActionCreator<TravelItineraryActions>();

export const setActivatedItineraryOption = action(types.SET_ACTIVATED_ITINERARY_OPTION, 'payload');
export const setAirportData = action(types.SET_AIRPORT_DATA, 'payload');
export const setAirlineData = action(types.SET_AIRLINE_DATA, 'payload');
export const setRailwayStationData = action(types.SET_RAILWAY_STATION_DATA, 'payload');
export const setRailwayTypesData = action(types.SET_RAILWAY_TYPES_DATA, 'payload');
export const setTravelPurpose = action(types.SET_TRAVEL_PURPOSE, 'payload');
export const setConfirmationNumber = action(types.SET_CONFIRMATION_NUMBER, 'payload');
export const setSelectedTab = action(types.SET_SELECTED_TAB, 'payload');
export const setUpcomingItineraries = action(types.SET_UPCOMING_ITINERARIES, 'payload');
export const setCompletedItineraries = action(types.SET_COMPLETED_ITINERARIES, 'payload');
export const clearAllPresentTravelData = action(types.CLEAR_SELECTED_ITINERARY_DATA);
export const resetTravelItineraryData = action(types.CLEAR_CURRENT_ITINERARY_DATA);
/** The portal has taken the itinerary while the person was typing on: from now on it is changed, not made anew. */
export const setItineraryId = action(types.SET_ITINERARY_ID, 'payload');
export const setViewItineraryDetailCard = action(types.SET_VIEW_ITINERARY_DETAIL_CARD, 'payload');
export const setErrorsTravelPurpose = action(types.SET_ERROR_MESSAGES_TRAVEL_PURPOSE_CARD, 'payload');
export const showLoader = action(types.SHOW_LOADER, 'payload');
export const resetItineraries = action(types.RESET_ITINERARIES);

/** Of two entries with one id the later one stays. */
const onePerId = (items: TravelLookupItem[]): TravelLookupItem[] =>
  Object.values(Object.fromEntries(items.map((item) => [item.id, item])));

const into = payloadInto<TravelItineraryState>();

const typeInto =
  (field: 'travelPurpose' | 'recordLocator') =>
  (state: TravelItineraryState, { payload }: { payload: TypedText }): TravelItineraryState => ({
    ...state,
    [field]: { ...state[field], text: payload.value },
  });

const open = (state: TravelItineraryState, { payload }: { payload: SelectedItinerary }) => {
  const { id, tripName, recordLocator, ...segments } = payload;
  return {
    ...state,
    ...segments,
    id,
    draft: state.draft + 1,
    selectedItineraryId: id,
    travelPurpose: { ...state.travelPurpose, text: tripName },
    recordLocator: { ...state.recordLocator, text: recordLocator },
  };
};

const reduceItinerary = createReducer<TravelItineraryState, TravelItineraryActions>(initialState)({
  [types.SET_ACTIVATED_ITINERARY_OPTION]: into('activatedItineraryOption'),
  [types.SET_AIRPORT_DATA]: into('airportData'),
  [types.SET_AIRLINE_DATA]: into('airlineData'),
  [types.SET_RAILWAY_STATION_DATA]: into('railwayStationList'),
  [types.SET_RAILWAY_TYPES_DATA]: (state, { payload }) => ({
    ...state,
    railwayTypeList: onePerId(payload),
  }),
  [types.SET_TRAVEL_PURPOSE]: typeInto('travelPurpose'),
  [types.SET_CONFIRMATION_NUMBER]: typeInto('recordLocator'),
  [types.SET_SELECTED_TAB]: into('selectedTabInTravelList'),
  [types.SET_UPCOMING_ITINERARIES]: into('upcomingItineraries'),
  [types.SET_COMPLETED_ITINERARIES]: into('completedItineraries'),
  [types.SET_SELECTED_ITINERARY_DATA]: open,
  [types.CLEAR_SELECTED_ITINERARY_DATA]: (state) => ({
    ...state,
    ...emptyItinerary,
    draft: state.draft + 1,
  }),
  [types.CLEAR_CURRENT_ITINERARY_DATA]: (state) => ({ ...initialState, draft: state.draft + 1 }),
  [types.SET_ITINERARY_ID]: into('id'),
  [types.SET_VIEW_ITINERARY_DETAIL_CARD]: into('showViewItineraryDetailCard'),
  [types.SET_ERROR_MESSAGES_TRAVEL_PURPOSE_CARD]: (state, { payload }) => ({
    ...state,
    travelPurpose: { ...state.travelPurpose, errorMessage: payload.travelPurpose ?? '' },
    recordLocator: { ...state.recordLocator, errorMessage: payload.recordLocator ?? '' },
  }),
  [types.SHOW_LOADER]: into('showLoader'),
  [types.RESET_ITINERARIES]: (state) => ({
    ...state,
    selectedTabInTravelList: initialState.selectedTabInTravelList,
  }),
});

const isOfSegments = (type: string): boolean => Object.hasOwn(SegmentAction, type);

export const TravelItineraryReducer = (
  state: TravelItineraryState = initialState,
  action: UnknownAction = { type: '' },
): TravelItineraryState =>
  isOfSegments(action.type)
    ? { ...state, ...segmentsReducer(state, action) }
    : reduceItinerary(state, action);
