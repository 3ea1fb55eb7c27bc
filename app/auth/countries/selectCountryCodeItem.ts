import { Constants } from '../../core/config/Constants';
import type { CountryChoice } from '../shared/countryCodeReducer';

/** The ISO code of the marked country. */
export const selectCountryCodeItem = (choice?: CountryChoice): string =>
  (typeof choice === 'string' ? choice : choice?.code) || Constants.DEFAULT_COUNTRY_CODE;
