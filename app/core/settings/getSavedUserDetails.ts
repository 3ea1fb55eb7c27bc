import { Constants } from '../config/Constants';
import { readStoredJson } from './readStoredJson';

/** The stored profile as JSON text; the text "null" when there is none that can be read. */
export const getSavedUserDetails = async (): Promise<string> =>
  JSON.stringify((await readStoredJson(Constants.USER_DETAILS)) ?? null);
