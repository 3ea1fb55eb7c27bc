import { Constants } from '../../core/config/Constants';
import { StorageKeys } from '../../core/config/StorageKeys';
import { PlaceTypes } from '../../core/places/PlaceTypes';
import { readStoredJson } from '../../core/settings/readStoredJson';
import type { AppThunk } from '../../core/store/types';
import { attempt } from '../../core/utils/attempt';
import { createTurns } from '../../core/utils/createTurns';
import { searchFor } from '../../core/utils/plainText';
import { namesOf } from '../../localization/countryNames';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import { findMadeUpPlace } from '../../risk-intelligence/shared/chooseService';
import { loadPlaceReports, selectPlace } from '../../risk-intelligence/shared/loadPlaceReports';
import { removeLocationGeometries } from '../../risk-intelligence/shared/riskLineReducer';
import { type GeocoderFeature, MapboxApiService } from '../api/MapboxApiService';
import { removeDataToPolygon, selectEventDetails } from '../shared/mapReducer';
import type { LocationSearchResult } from '../types';
import { getPolygonForPlace } from './getPolygonForPlace';
import { getPlaceType } from './locationIqHelpers';
import { filterLocationSearchResults, updateRecentSearchesList } from './locationSearchReducer';

const loadCountries = () =>
  import('../../core/places/countryList.data').then(({ countryList }) => countryList);

/** An older answer never replaces a newer one. */
const startSearch = createTurns();

/**
 * Returns false when nothing could be looked up; what was listed before stays then. Returns nothing when another search
 * has begun since: it has the last word.
 */
export type SearchThunk = AppThunk<Promise<boolean | undefined>>;

/** Lists the countries whose names contain the text: all of them without one. */
export const filterCountryNames =
  (text: string): SearchThunk =>
  async (dispatch) => {
    const isNewest = startSearch();
    const countries = await loadCountries().catch(() => undefined);
    if (!isNewest()) return undefined;
    const isMeant = searchFor(text);
    const found = countries?.filter(({ name, code }) => isMeant(name, namesOf(code.toUpperCase())));
    if (found) dispatch(filterLocationSearchResults(found));
    return countries !== undefined;
  };

const countryOf = ({ properties, context = [] }: GeocoderFeature, type: string): string | undefined =>
  type === PlaceTypes.Country
    ? properties?.short_code
    : context.find(({ id }) => id.includes(PlaceTypes.Country))?.short_code;

/** A place at sea lies in no country, and nothing is known of it here. */
const toResult = (feature: GeocoderFeature): LocationSearchResult[] => {
  const type = getPlaceType(feature.place_type);
  const code = countryOf(feature, type);
  return code ? [{ name: feature.place_name, code, centerPoint: feature.center, zoomLevel: 1, type }] : [];
};

/** Lists the places that fit the text. */
export const getPlaces =
  (text: string): SearchThunk =>
  async (dispatch) => {
    const isNewest = startSearch();
    const features = await MapboxApiService.getMatchingPlaces(text, isNewest);
    if (!isNewest()) return undefined;
    if (features) dispatch(filterLocationSearchResults(features.flatMap(toResult)));
    return features !== undefined;
  };

const isPlace = (entry: Partial<LocationSearchResult> | null): entry is LocationSearchResult =>
  typeof entry?.name === 'string' && typeof entry.code === 'string' && Array.isArray(entry.centerPoint);

export const loadRecentSearchesFromAsync = (): AppThunk<Promise<void>> => async (dispatch) => {
  const stored = await readStoredJson<unknown>(StorageKeys.RECENT_SEARCHES);
  if (Array.isArray(stored)) dispatch(updateRecentSearchesList(stored.filter(isPlace)));
};

const mostRecent = 3;

/** Puts a picked place first. When it can't be kept on the phone, it is there until the application closes. */
export const updateRecentSearches =
  (place: LocationSearchResult): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { recentSearches } = getState().locationSearchReducer;
    const others = recentSearches.filter(({ name }) => name !== place.name);
    const searches = [place, ...others].slice(0, mostRecent);
    dispatch(updateRecentSearchesList(searches));
    await attempt('SEARCH: recent searches', () =>
      keyValueStorage.set(StorageKeys.RECENT_SEARCHES, JSON.stringify(searches)),
    );
  };

/** An address is shown as its country. */
const findWhatIsShown = async (place: LocationSearchResult): Promise<LocationSearchResult> => {
  const type = place.type || PlaceTypes.Country;
  if (type !== PlaceTypes.Country) return place;
  const country = (await loadCountries()).find(({ code }) => code === place.code);
  return { ...(country ?? place), type };
};

/** So long the map waits for an outline that tells where to look. */
const outlinePatienceMs = 1500;

type Target = Pick<LocationSearchResult, 'centerPoint' | 'zoomLevel'>;

interface Journey {
  outline?: Promise<unknown>;
  /** Where the map waits for a late outline, and stays when there is none. */
  meanwhile: Target;
  isWanted: () => boolean;
}

/** Takes the map to the outline of a place. A late one finds the map there. */
const goToPlace =
  ({ outline, meanwhile, isWanted }: Journey): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    let isThere = false;
    const look = ({ centerPoint, zoomLevel }: Target): void => {
      if (!isWanted()) return;
      isThere = true;
      const { COUNTRY_POLYGON: id } = Constants;
      dispatch(selectEventDetails({ id, collectionType: 'polygon', centerPoint, zoomLevel }));
    };
    const timer = setTimeout(() => look(meanwhile), outlinePatienceMs);
    await outline;
    clearTimeout(timer);
    const drawn = getState().riskLineReducer.geometries.polygon?.[Constants.COUNTRY_POLYGON]?.properties;
    if (drawn?.centerPoint && drawn.zoomLevel !== undefined) look(drawn as Target);
    else if (!isThere) look(meanwhile);
  };

/** Makes a place the selected one and draws it; the map flies there, unless another one was picked meanwhile. */
export const selectItemHandler =
  (picked: LocationSearchResult): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const madeUp = await findMadeUpPlace(picked.type || PlaceTypes.Country);
    const selected = { ...picked, ...madeUp?.place };
    dispatch(removeLocationGeometries());
    // The former place's outline must not stand under the name of the new one.
    dispatch(removeDataToPolygon([Constants.COUNTRY_MARKER, Constants.COUNTRY_POLYGON]));
    dispatch(selectPlace(selected));
    const isWanted = () => getState().riskLineReducer.selectedCountry === selected;
    const place = await findWhatIsShown(selected);
    // A country's report has its outline.
    const isCountry = place.type === PlaceTypes.Country;
    const ownOutline = isCountry ? undefined : dispatch(getPolygonForPlace(place, isWanted));
    const reports = dispatch(loadPlaceReports(ownOutline));
    const outline = isCountry ? reports : ownOutline;
    const meanwhile = isCountry ? place : { ...place, zoomLevel: Constants.ZOOM_LEVEL_CITY };
    await dispatch(goToPlace({ outline, meanwhile, isWanted }));
    await reports;
  };
