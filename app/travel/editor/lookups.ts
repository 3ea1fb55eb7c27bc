import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import type { AppThunk } from '../../core/store/types';
import {
  type LookupType,
  PlaceAPiService,
  TravelItineraryApiService,
} from '../api/TravelItineraryApiService';
import { findRIAccount } from '../state/findRIAccount';
import { setPlacesResult } from '../state/PlacesReducer';
import {
  setAirlineData,
  setAirportData,
  setRailwayStationData,
  setRailwayTypesData,
} from '../state/TravelItineraryReducer';
import type { TravelLookupItem } from '../types';

type Setter = (items: TravelLookupItem[]) => { type: string };

const searches = { count: 0 };

/** What a search finds is offered until the next one: an answer that comes after that is dropped. */
const startSearch = (): (() => boolean) => {
  searches.count += 1;
  const turn = searches.count;
  return () => turn === searches.count;
};

/** Returns whether the service has. A failed search offers nothing. */
const lookUp =
  (types: LookupType, set: Setter, isOffered: (item: TravelLookupItem) => boolean = () => true) =>
  (query: string): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const isLatest = startSearch();
    const accountId = await dispatch(findRIAccount());
    const reply = accountId
      ? await TravelItineraryApiService.getQuerySearch(accountId, types, query)
      : undefined;
    if (isLatest()) dispatch(set((reply?.data ?? []).filter(isOffered)));
    return reply?.status === HttpStatusCode.SUCCESS;
  };

/** An airfield without a code can't be named in a request. */
export const getAirportList = lookUp('airports', setAirportData, ({ code }) => code !== null);
export const getAirlineList = lookUp('airlines', setAirlineData);
export const getRailwayStationList = lookUp('rail_stations', setRailwayStationData);
export const getRailwayTypes = lookUp('rail_companies', setRailwayTypesData);

export const getPlaces =
  (text: string): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const isLatest = startSearch();
    const reply = await PlaceAPiService.getAddress(text);
    const predictions = reply?.status === HttpStatusCode.SUCCESS ? reply.data?.predictions : undefined;
    if (isLatest()) dispatch(setPlacesResult(predictions ?? []));
    return predictions !== undefined;
  };

/** Empties the suggestions, also of a search that is still under way. */
export const clearLookups = (): AppThunk => (dispatch) => {
  startSearch();
  [setAirportData, setAirlineData, setRailwayStationData, setRailwayTypesData].forEach((set) =>
    dispatch(set([])),
  );
  dispatch(setPlacesResult([]));
};
