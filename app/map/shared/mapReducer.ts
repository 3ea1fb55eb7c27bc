import { createReducer, makeActionCreator, payloadInto } from '../../core/store/createReducer';
import type { EventSelection, PolygonData } from '../types';

export interface MapState {
  /**
   * An empty record and null both mean that nothing is selected. An event is as it was when it was opened: how it is now,
   * `findOpenEvent` reads from its list.
   */
  eventDetails: EventSelection | null;
  polygonData: PolygonData;
  showMoreDetails: boolean;
  showLocationDialog: boolean;
}

const initialState: MapState = {
  eventDetails: {},
  polygonData: { marker: {}, radius: {}, polygon: {} },
  showMoreDetails: false,
  showLocationDialog: false,
};

export interface MapActions {
  MAP_LIST_ITEM_TO_POLYGON: { payload: Partial<PolygonData> };
  MAP_REMOVE_DATA_TO_POLYGON: { payload: string | string[] };
  MAP_SHOW_MORE_DETAILS: { payload: boolean };
  MAP_SET_EVENT_DETAILS: { payload: EventSelection | null };
  LOCATION_SHARING_DIALOG: { payload: boolean };
}

const action = makeActionCreator<MapActions>();

export const addListToPolygon = action('MAP_LIST_ITEM_TO_POLYGON', 'payload');
export const removeDataToPolygon = action('MAP_REMOVE_DATA_TO_POLYGON', 'payload');
export const handlerMoreDetails = action('MAP_SHOW_MORE_DETAILS', 'payload');
export const selectEventDetails = action('MAP_SET_EVENT_DETAILS', 'payload');
export const showLocationSharingDialog = action('LOCATION_SHARING_DIALOG', 'payload');

const without = <Entry>(bucket: Record<string, Entry>, ids: ReadonlySet<string>): Record<string, Entry> =>
  Object.fromEntries(Object.entries(bucket).filter(([id]) => !ids.has(id)));

const remove = ({ marker, radius, polygon }: PolygonData, ids: ReadonlySet<string>): PolygonData => ({
  marker: without(marker, ids),
  radius: without(radius, ids),
  polygon: without(polygon, ids),
});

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
  MAP_SET_EVENT_DETAILS: (state, { payload }) => ({ ...state, eventDetails: payload ?? null }),
  MAP_SHOW_MORE_DETAILS: into('showMoreDetails'),
  LOCATION_SHARING_DIALOG: into('showLocationDialog'),
});
