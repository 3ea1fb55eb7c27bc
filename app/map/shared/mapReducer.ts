import { createReducer, makeActionCreator, payloadInto } from '../../core/store/createReducer';
import type { EventSelection, MapFeature, PolygonData } from '../types';

export interface MapState {
  /** An empty record and null both mean that nothing is selected. */
  eventDetails: EventSelection | null;
  polygonData: PolygonData;
  showMoreDetails: boolean;
  showExpandTitle: boolean;
  showLocationDialog: boolean;
  /** A recent event has no feature in `polygonData`; the map draws `recentEventPlaceMarker` for it. */
  isRecentEventSelected: boolean;
  recentEventPlaceMarker: MapFeature[];
}

const initialState: MapState = {
  eventDetails: {},
  polygonData: { marker: {}, radius: {}, polygon: {} },
  showMoreDetails: false,
  showExpandTitle: false,
  showLocationDialog: false,
  isRecentEventSelected: false,
  recentEventPlaceMarker: [],
};

export interface MapActions {
  MAP_LIST_ITEM_TO_POLYGON: { payload: Partial<PolygonData> };
  MAP_REMOVE_DATA_TO_POLYGON: { payload: string | string[] };
  MAP_CLEAN_POLYGON: object;
  MAP_SHOW_MORE_DETAILS: { payload: boolean };
  MAP_SET_EVENT_DETAILS: { payload: EventSelection | null };
  MAP_EXPAND_ALERT_TITLE: { payload: boolean };
  LOCATION_SHARING_DIALOG: { payload: boolean };
  IS_RECENT_EVENT_SELECTED: { payload: boolean };
  RECENT_EVENT_PLACE_MARKER: { payload: MapFeature[] };
  CLEAR_RECENT_EVENT_PLACE_MARKER: object;
}

const action = makeActionCreator<MapActions>();

export const addListToPolygon = action('MAP_LIST_ITEM_TO_POLYGON', 'payload');
export const removeDataToPolygon = action('MAP_REMOVE_DATA_TO_POLYGON', 'payload');
export const cleanPolygon = action('MAP_CLEAN_POLYGON');
export const handlerMoreDetails = action('MAP_SHOW_MORE_DETAILS', 'payload');
export const selectEventDetails = action('MAP_SET_EVENT_DETAILS', 'payload');
export const handlerExpandTitle = action('MAP_EXPAND_ALERT_TITLE', 'payload');
export const showLocationSharingDialog = action('LOCATION_SHARING_DIALOG', 'payload');
export const isRecentEventSelected = action('IS_RECENT_EVENT_SELECTED', 'payload');
export const addRecentEventPlaceMarker = action('RECENT_EVENT_PLACE_MARKER', 'payload');
export const clearRecentEventPlaceMarker = action('CLEAR_RECENT_EVENT_PLACE_MARKER');

const without = <Entry>(bucket: Record<string, Entry>, ids: ReadonlySet<string>): Record<string, Entry> =>
  Object.fromEntries(Object.entries(bucket).filter(([id]) => !ids.has(id)));

const remove = ({ marker, radius, polygon }: PolygonData, ids: ReadonlySet<string>): PolygonData => ({
  marker: without(marker, ids),
  radius: without(radius, ids),
  polygon: without(polygon, ids),
});

/** The marker layer draws a white base under a feature that is marked as selected. */
const mark = (data: PolygonData, selection: EventSelection | null, isSelected: boolean): PolygonData => {
  const { id, collectionType } = selection ?? {};
  if (!id || !collectionType) return data;
  const feature = data[collectionType]?.[id];
  if (!feature || feature === true || !feature.properties) return data;
  const changed = { ...feature, properties: { ...feature.properties, isSelected } };
  return { ...data, [collectionType]: { ...data[collectionType], [id]: changed } };
};

const select = (state: MapState, selection: EventSelection | null): MapState => {
  if (state.isRecentEventSelected) return { ...state, eventDetails: selection };
  const unmarked = mark(state.polygonData, state.eventDetails, false);
  const isCountry = selection?.id === 'countryPolygon';
  return {
    ...state,
    eventDetails: selection,
    polygonData: isCountry ? unmarked : mark(unmarked, selection, true),
  };
};

const into = payloadInto<MapState>();

export const mapReducer = createReducer<MapState, MapActions>(initialState)({
  MAP_LIST_ITEM_TO_POLYGON: (state, { payload }) => ({
    ...state,
    polygonData: {
      marker: { ...state.polygonData.marker, ...payload.marker },
      radius: { ...state.polygonData.radius, ...payload.radius },
      polygon: { ...state.polygonData.polygon, ...payload.polygon },
    },
  }),
  MAP_REMOVE_DATA_TO_POLYGON: (state, { payload }) => ({
    ...state,
    polygonData: remove(state.polygonData, new Set([payload].flat())),
  }),
  MAP_CLEAN_POLYGON: (state) => ({ ...state, polygonData: initialState.polygonData }),
  MAP_SET_EVENT_DETAILS: (state, { payload }) => select(state, payload ?? null),
  MAP_SHOW_MORE_DETAILS: into('showMoreDetails'),
  MAP_EXPAND_ALERT_TITLE: into('showExpandTitle'),
  LOCATION_SHARING_DIALOG: into('showLocationDialog'),
  IS_RECENT_EVENT_SELECTED: into('isRecentEventSelected'),
  RECENT_EVENT_PLACE_MARKER: into('recentEventPlaceMarker'),
  CLEAR_RECENT_EVENT_PLACE_MARKER: (state) => ({ ...state, recentEventPlaceMarker: [] }),
});
