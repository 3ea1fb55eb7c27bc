import { isAction, type Middleware, type UnknownAction } from 'redux';

import { Constants } from '../../core/config/Constants';
import type { RiskLineActions } from '../../risk-intelligence/shared/riskLineReducer';
import type { PlaceGeometry } from '../../risk-intelligence/types';
import { addListToPolygon } from '../shared/mapReducer';
import type { LocationSearchResult, PolygonData } from '../types';

const placeActions: readonly (keyof RiskLineActions)[] = ['ADD_COUNTRY_GEOMETRIES', 'ADD_PLACE_MARKER'];

const isPlace = (action: unknown): action is UnknownAction =>
  isAction(action) && (placeActions as readonly string[]).includes(action.type);

/** Drawing needs the table of countries, which the start doesn't load. */
const draw = async ({ type, payload }: UnknownAction): Promise<PolygonData> => {
  const { makeDataToDraw, mapGeometryToPolygon } = await import('./mapGeometryToPolygon');
  if (type === 'ADD_PLACE_MARKER') return { radius: {}, ...makeDataToDraw(payload as LocationSearchResult) };
  const { countryList } = await import('../../core/places/countryList.data');
  const place = payload as PlaceGeometry;
  const country = countryList.find(({ code }) => code === place.code);
  if (!country) throw new Error('The table lacks the country');
  const { marker, polygon } = mapGeometryToPolygon(place, country);
  return {
    marker: { [Constants.COUNTRY_MARKER]: marker },
    radius: {},
    polygon: { [Constants.COUNTRY_POLYGON]: polygon },
  };
};

/**
 * Turns a searched place into what the map shows of it, and puts that on the map first. The dispatch
 * returns a promise: it resolves when the place is drawn, and rejects for an unknown country.
 */
export const riskLineMiddleware: Middleware =
  ({ dispatch }) =>
  (next) =>
  (action) => {
    if (!isPlace(action)) return next(action);
    return draw(action).then((data) => {
      dispatch(addListToPolygon(data));
      return next({ ...action, payload: data });
    });
  };
