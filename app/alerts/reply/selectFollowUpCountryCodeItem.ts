import { Constants } from '../../core/config/Constants';

/** The marked country; the United States while none is. */
export const selectFollowUpCountryCodeItem = (code: string | undefined): string =>
  code || Constants.DEFAULT_COUNTRY_CODE;
