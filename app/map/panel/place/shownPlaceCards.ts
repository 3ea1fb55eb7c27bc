import { PlaceTypes } from '../../../core/places/PlaceTypes';
import type { RootState } from '../../../core/store/types';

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

const isRatedCountry = (state: RootState): boolean =>
  typeOf(state) === PlaceTypes.Country && mayReport(state);

/** Which cards tell of the searched place. */
export const shownPlaceCards = {
  intel: (state: RootState): boolean => {
    const type = typeOf(state);
    return type !== undefined && type !== PlaceTypes.Poi;
  },
  risks: (state: RootState): boolean => {
    const { countryReport, cityReport } = state.riskLineReducer;
    if (!mayReport(state)) return false;
    return typeOf(state) === PlaceTypes.Country ? !!countryReport?.length : cityReport.id !== undefined;
  },
  recentEvents: isRatedCountry,
  covid: (state: RootState): boolean => {
    const { covidReport, isLoadingCovidCard, hasCovidFailed } = state.riskLineReducer;
    const hasNews = isLoadingCovidCard || hasCovidFailed || Object.keys(covidReport).length > 0;
    return hasNews && isRatedCountry(state) && permissionsOf(state).isTravelCovidIntelOn === true;
  },
};
