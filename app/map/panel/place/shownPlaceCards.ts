import { readKnown } from '../../../core/known/known';
import { authorizationManager } from '../../../core/network/authorizationManager';
import { PlaceTypes } from '../../../core/places/PlaceTypes';
import type { RootState } from '../../../core/store/types';
import type { CovidReport } from '../../../risk-intelligence/shared/riskReports.types';

const typeOf = ({ riskLineReducer: { selectedCountry } }: RootState): string | undefined =>
  selectedCountry ? selectedCountry.type || PlaceTypes.Country : undefined;

const permissionsOf = (state: RootState) => state.permissionsReducer.featurePermissions;

/** The organisation has subscribed to reports on such a place. */
export const mayReport = (state: RootState): boolean => {
  const { isTravelCountryIntelOn, isTravelCityIntelOn } = permissionsOf(state);
  const type = typeOf(state);
  const isOn = type === PlaceTypes.Country ? isTravelCountryIntelOn : isTravelCityIntelOn;
  return type !== undefined && isOn === true;
};

/** Null when the service has none, or hasn't answered yet: `core/known` knows which. */
export const readCovidReport = ({ riskLineReducer: { covidReport } }: RootState): CovidReport | null =>
  Object.keys(covidReport).length > 0 ? covidReport : null;

/** Whom risk intelligence no longer knows finds the way to the sign-in in the first card. */
const isRatedCountry = (state: RootState): boolean =>
  typeOf(state) === PlaceTypes.Country && mayReport(state) && authorizationManager.hasRiskAccess;

/** Which cards tell of the searched place. */
export const shownPlaceCards = {
  intel: (state: RootState): boolean => {
    const type = typeOf(state);
    return type !== undefined && type !== PlaceTypes.Poi;
  },
  risks: (state: RootState): boolean => {
    const { countryReport, cityReport } = state.riskLineReducer;
    const type = typeOf(state);
    if (!mayReport(state)) return false;
    if (type === PlaceTypes.Country) return !!countryReport?.length;
    return type === PlaceTypes.City && Object.keys(cityReport).length > 0;
  },
  recentEvents: isRatedCountry,
  covid: (state: RootState): boolean => {
    const { value: report } = readKnown(state, 'covidReport', readCovidReport(state));
    return report !== null && isRatedCountry(state) && permissionsOf(state).isTravelCovidIntelOn === true;
  },
};
