import { useEffect } from 'react';

import type { ScreenNavigation } from '../../core/navigation/ScreenEntry';
import { useAppDispatch } from '../../core/store/useAppDispatch';
import { useAppSelector } from '../../core/store/useAppSelector';
import { doneCountryCode, searchCountryCode, selectCountryCode } from '../shared/countryCodeReducer';
import { getCountryCodes } from '../shared/getCountryCodes';
import { filteredCountryCode } from './filteredCountryCode';

/** The list of countries as it is searched, with the country in use marked at first. */
export const useCountryCodes = (navigation: ScreenNavigation) => {
  const dispatch = useAppDispatch();
  const slice = useAppSelector((state) => state.countryCodeReducer);
  const { countryCodes, searchQuery, codeToSelect, selectedCode, dialCode } = slice;

  useEffect(() => {
    dispatch(getCountryCodes());
    return () => void dispatch(searchCountryCode(''));
  }, [dispatch]);
  useEffect(() => {
    dispatch(selectCountryCode({ code: selectedCode, dial_code: dialCode }));
  }, [dispatch, selectedCode, dialCode]);

  const save = (): void => {
    if (typeof codeToSelect !== 'string')
      dispatch(doneCountryCode(codeToSelect.code, codeToSelect.dial_code));
    navigation.goBack();
  };
  return {
    countries: filteredCountryCode(Array.isArray(countryCodes) ? countryCodes : [], searchQuery),
    searchQuery,
    search: (text: string) => void dispatch(searchCountryCode(text)),
    save,
  };
};
