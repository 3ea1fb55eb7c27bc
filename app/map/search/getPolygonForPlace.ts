import { Constants } from '../../core/config/Constants';
import { getSearchString } from '../../core/places/getSearchString';
import { PlaceTypes } from '../../core/places/PlaceTypes';
import type { AppThunk } from '../../core/store/types';
import { attempt } from '../../core/utils/attempt';
import { findMadeUpPlace } from '../../risk-intelligence/shared/chooseService';
import { addCountryGeometries, addPlaceMarker } from '../../risk-intelligence/shared/riskLineReducer';
import { LocationIqApiService, type OutlinedPlace } from '../api/LocationIqApiService';
import type { LocationSearchResult } from '../types';
import { createCityGeometricData, getGeoDataBasedOnMaping } from './locationIqHelpers';

type Match = OutlinedPlace | 'none' | undefined;

/** "none" when the service knows no border, nothing when it didn't answer. */
const findOutline = async (place: LocationSearchResult, isWanted: () => boolean): Promise<Match> => {
  for (let attempts = 0; attempts < Constants.MAX_API_CALLS; attempts += 1) {
    const name = getSearchString(place.name, attempts);
    const found = await LocationIqApiService.getGeometries(name, place.code, isWanted);
    if (!found) return undefined;
    const match = getGeoDataBasedOnMaping(found, place);
    if (match) return match;
  }
  return 'none';
};

/** Nobody looks for the border of a building. */
const draw = (place: LocationSearchResult, match: Match) => {
  if (match && match !== 'none' && place.type !== PlaceTypes.Poi)
    return addCountryGeometries(createCityGeometricData(match, place));
  return match && addPlaceMarker(place);
};

/** Puts the outline of a picked place on the map, or a pin. What comes after another pick is dropped. */
export const getPolygonForPlace =
  (place: LocationSearchResult, isWanted: () => boolean): AppThunk<Promise<boolean>> =>
  (dispatch) =>
    attempt('SEARCH: outline', async () => {
      const madeUp = await findMadeUpPlace(place.type ?? '');
      const action = madeUp
        ? addCountryGeometries(madeUp.outline)
        : draw(place, await findOutline(place, isWanted));
      if (action && isWanted()) await dispatch(action);
    });
