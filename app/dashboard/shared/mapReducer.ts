/*
 * Holds what the map draws and which event is selected. Features lie in three buckets, `marker`,
 * `radius` and `polygon`, each keyed by event id, so one event can appear in several. Selecting an
 * event moves the `isSelected` mark from the old feature to the new one, which works only if the
 * selection carries the id and the `collectionType` under which the feature was filed. The
 * remaining actions set flags and the markers of recent events.
 */
import { createReducer, makeActionCreator, payloadInto } from '../../core/store/createReducer';
import type { EventSelection, MapFeature, PolygonData } from '../types';

export interface MapState {
  /** An empty record and null both mean that nothing is selected. */
  eventDetails: EventSelection | null;
  /**
   * Besides features a bucket can hold a plain `true`, such as `shouldShowMarker`, so check an
   * entry before reading its properties.
   */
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

export const MAP_LIST_ITEM_TO_POLYGON = 'MAP_LIST_ITEM_TO_POLYGON';
export const MAP_REMOVE_DATA_TO_POLYGON = 'MAP_REMOVE_DATA_TO_POLYGON';
export const MAP_CLEAN_POLYGON = 'MAP_CLEAN_POLYGON';
export const MAP_SHOW_MORE_DETAILS = 'MAP_SHOW_MORE_DETAILS';
export const MAP_SET_EVENT_DETAILS = 'MAP_SET_EVENT_DETAILS';
export const MAP_EXPAND_ALERT_TITLE = 'MAP_EXPAND_ALERT_TITLE';
export const LOCATION_SHARING_DIALOG = 'LOCATION_SHARING_DIALOG';
export const IS_RECENT_EVENT_SELECTED = 'IS_RECENT_EVENT_SELECTED';
export const RECENT_EVENT_PLACE_MARKER = 'RECENT_EVENT_PLACE_MARKER';
export const CLEAR_RECENT_EVENT_PLACE_MARKER = 'CLEAR_RECENT_EVENT_PLACE_MARKER';

type Flag = [value: boolean];

export const addListToPolygon = makeActionCreator<[data: Partial<PolygonData>]>(
  MAP_LIST_ITEM_TO_POLYGON,
  'payload',
);
export const removeDataToPolygon = makeActionCreator<[ids: string | string[]]>(
  MAP_REMOVE_DATA_TO_POLYGON,
  'payload',
);
export const cleanPolygon = makeActionCreator(MAP_CLEAN_POLYGON);
export const handlerMoreDetails = makeActionCreator<Flag>(MAP_SHOW_MORE_DETAILS, 'payload');
export const selectEventDetails = makeActionCreator<[selection: EventSelection | null]>(
  MAP_SET_EVENT_DETAILS,
  'payload',
);
export const handlerExpandTitle = makeActionCreator<Flag>(MAP_EXPAND_ALERT_TITLE, 'payload');
export const showLocationSharingDialog = makeActionCreator<Flag>(LOCATION_SHARING_DIALOG, 'payload');
export const isRecentEventSelected = makeActionCreator<Flag>(IS_RECENT_EVENT_SELECTED, 'payload');
export const addRecentEventPlaceMarker = makeActionCreator<[markers: MapFeature[]]>(
  RECENT_EVENT_PLACE_MARKER,
  'payload',
);
export const clearRecentEventPlaceMarker = makeActionCreator(CLEAR_RECENT_EVENT_PLACE_MARKER);

/**
 * Ids that aren't in the bucket are ignored.
 */
const without = <Entry>(bucket: Record<string, Entry>, ids: ReadonlySet<string>): Record<string, Entry> =>
  Object.fromEntries(Object.entries(bucket).filter(([id]) => !ids.has(id)));

/**
 * Clears the ids from all three buckets, since an event with a circle and an area has an entry in
 * each.
 */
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
  // Flags and features without properties can't carry the mark, and the data comes back as the
  // same object.
  if (!feature || feature === true || !feature.properties) return data;
  // Copies each level down to the feature instead of writing into it, so that readers comparing
  // references notice the change.
  const changed = { ...feature, properties: { ...feature.properties, isSelected } };
  return { ...data, [collectionType]: { ...data[collectionType], [id]: changed } };
};

const select = (state: MapState, selection: EventSelection | null): MapState => {
  // There is no feature to mark here, so only the details change. For this branch to apply,
  // `isRecentEventSelected` must be dispatched before the selection.
  if (state.isRecentEventSelected) return { ...state, eventDetails: selection };
  // The old mark goes before the new one is set. In this order, selecting the same event again
  // leaves it marked; the other way round it would lose its mark.
  const unmarked = mark(state.polygonData, state.eventDetails, false);
  // The outline of a searched country gets no mark, but the event selected before it still loses
  // its own.
  const isCountry = selection?.id === 'countryPolygon';
  return {
    ...state,
    eventDetails: selection,
    polygonData: isCountry ? unmarked : mark(unmarked, selection, true),
  };
};

const into = payloadInto<MapState>();

export const mapReducer = createReducer(initialState, {
  // Merges by id within each bucket. A bucket missing from the payload stays as it was, and an id
  // that is already there gets the new feature whole.
  [MAP_LIST_ITEM_TO_POLYGON]: (state, { payload }: { payload: Partial<PolygonData> }) => ({
    ...state,
    polygonData: {
      marker: { ...state.polygonData.marker, ...payload.marker },
      radius: { ...state.polygonData.radius, ...payload.radius },
      polygon: { ...state.polygonData.polygon, ...payload.polygon },
    },
  }),
  // Takes one id or a list: `flat` turns both 'a' and ['a'] into ['a'].
  [MAP_REMOVE_DATA_TO_POLYGON]: (state, { payload }: { payload: string | string[] }) => ({
    ...state,
    polygonData: remove(state.polygonData, new Set([payload].flat())),
  }),
  // Empties the buckets only; the selected event and the flags stay.
  [MAP_CLEAN_POLYGON]: (state) => ({ ...state, polygonData: initialState.polygonData }),
  // A missing payload counts as null, which clears the selection and its mark.
  [MAP_SET_EVENT_DETAILS]: (state, { payload }: { payload?: EventSelection | null }) =>
    select(state, payload ?? null),
  [MAP_SHOW_MORE_DETAILS]: into('showMoreDetails'),
  [MAP_EXPAND_ALERT_TITLE]: into('showExpandTitle'),
  [LOCATION_SHARING_DIALOG]: into('showLocationDialog'),
  [IS_RECENT_EVENT_SELECTED]: into('isRecentEventSelected'),
  [RECENT_EVENT_PLACE_MARKER]: into('recentEventPlaceMarker'),
  [CLEAR_RECENT_EVENT_PLACE_MARKER]: (state) => ({ ...state, recentEventPlaceMarker: [] }),
});
