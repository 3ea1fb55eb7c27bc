import { useCallback, useEffect } from 'react';

import { DialCodePage } from '../../components/pickers/DialCodePage';
import { PageHeader } from '../../components/screen/PageHeader';
import { ResultsNotFound } from '../../components/search/ResultsNotFound';
import type { ScreenNavigation, ScreenProps } from '../../core/navigation/ScreenEntry';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { getCountryCodes } from '../shared/getCountryCodes';
import {
  doneCountryCode,
  loadCountryCodes,
  searchCountryCode,
  selectCountryCode,
} from '../state/countryCodeReducer';
import type { DialCodeEntry } from '../types';

/** The list of countries as it is searched, with the country in use marked at first. */
const useCountryCodes = (navigation: ScreenNavigation) => {
  const dispatch = useAppDispatch();
  const slice = useAppSelector((state) => state.countryCodeReducer);
  const { countryCodes, searchQuery, codeToSelect, selectedCode, dialCode } = slice;

  useEffect(() => {
    dispatch(loadCountryCodes(getCountryCodes()));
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
    countries: countryCodes,
    search: searchQuery,
    onSearch: (text: string) => void dispatch(searchCountryCode(text)),
    marked: typeof codeToSelect === 'string' ? codeToSelect : codeToSelect.code,
    onMark: useCallback((country: DialCodeEntry) => void dispatch(selectCountryCode(country)), [dispatch]),
    save,
  };
};

/** The country whose dial code comes before a phone number. Only SAVE changes the one in use. */
export const CountryCodeView = ({ navigation }: ScreenProps<'CountryCode'>) => {
  const { save, ...list } = useCountryCodes(navigation);
  return (
    <DialCodePage
      {...list}
      header={
        <PageHeader
          automationId="CountryCode"
          titleId="HeaderTitleWithSubtitle"
          title={localeStrings.countryCode}
          onBack={navigation.goBack}
        />
      }
      nothingFound={
        <ResultsNotFound
          automationId="CountryCode"
          title={localeStrings.noResultTitleText}
          description={localeStrings.resultNotFoundDescriptionText}
        />
      }
      done={(isNothingFound) => ({
        automationId: 'DoneButton',
        text: localeStrings.saveButtonText,
        isDisabled: isNothingFound,
        handlePress: save,
      })}
    />
  );
};
