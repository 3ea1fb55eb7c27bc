import type { AppThunk } from '../../core/store/types';
import { loadCountryCodes } from './countryCodeReducer';
import { listDialCodes } from './listDialCodes';

export const getCountryCodes = (): AppThunk => (dispatch) => {
  dispatch(loadCountryCodes(listDialCodes()));
};
