import type { AppThunk } from '../core/store/types';
import { loadLanguageCodes } from './languageCodeReducer';
import { languageList } from './languageList';

export const getLanguageCodes = (): AppThunk => (dispatch) => {
  dispatch(loadLanguageCodes(languageList));
};
