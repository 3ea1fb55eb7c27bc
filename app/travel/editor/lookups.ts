import { dataOf } from '../../core/network/judgeReply';
import type { AppThunk } from '../../core/store/types';
import { createTurns } from '../../core/utils/createTurns';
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

/** What a search finds is offered until the next one: an answer that comes after that is dropped. */
const startSearch = createTurns();

/** Returns whether the service has. A failed search offers nothing. */
const lookUp =
  (types: LookupType, set: Setter) =>
  (query: string): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const isLatest = startSearch();
    const accountId = await dispatch(findRIAccount());
    const found = accountId
      ? dataOf(await TravelItineraryApiService.getQuerySearch(accountId, types, query))
      : undefined;
    if (isLatest()) dispatch(set(found ?? []));
    return found !== undefined;
  };

export const getAirportList = lookUp('airports', setAirportData);
export const getAirlineList = lookUp('airlines', setAirlineData);
export const getRailwayStationList = lookUp('rail_stations', setRailwayStationData);
export const getRailwayTypes = lookUp('rail_companies', setRailwayTypesData);

export const getPlaces =
  (text: string): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const isLatest = startSearch();
    const found = dataOf(await PlaceAPiService.getAddress(text));
    if (isLatest()) dispatch(setPlacesResult(found?.predictions ?? []));
    return found !== undefined;
  };

/** Empties the suggestions, also of a search that is still under way. */
export const clearLookups = (): AppThunk => (dispatch) => {
  startSearch();
  [setAirportData, setAirlineData, setRailwayStationData, setRailwayTypesData].forEach((set) =>
    dispatch(set([])),
  );
  dispatch(setPlacesResult([]));
};
