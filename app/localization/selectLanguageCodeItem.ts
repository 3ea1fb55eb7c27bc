import { Constants } from '../core/config/Constants';

/** The region code of the row that is marked. */
export const selectLanguageCodeItem = (code?: string): string => code || Constants.DEFAULT_COUNTRY_CODE;
