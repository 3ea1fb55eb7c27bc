import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { CustomSearchBar } from '../../components/search/CustomSearchBar';
import { CustomModalV2 } from '../../components/sheets/CustomModalV2';
import { Height } from '../../components/styles/sizes';
import type { LoadState } from '../../core/known/types';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { plainText } from '../../core/utils/plainText';
import { localeStrings } from '../../localization/localeStrings';
import { clearMapDetails } from '../panel/clearMapDetails';
import type { LocationSearchResult, PlaceOfInterest } from '../types';
import { filterLocationSearchString, shouldOpenSearchList } from './locationSearchReducer';
import {
  filterCountryNames,
  getPlaces,
  type SearchThunk,
  selectItemHandler,
  updateRecentSearches,
} from './locationSearchService';
import { SavedPlaces } from './SavedPlaces';
import { SearchResults } from './SearchResults';

interface Props {
  /** The sheet asks to be taken away. */
  handleLocationSearchClose: () => void;
  /** A place was picked, and is drawn as soon as its outline has come. Returns false where no map can open for it. */
  onPressCountryPolygon: () => boolean;
}

const useSearch = () => {
  const dispatch = useAppDispatch();
  const { isTravelCityIntelOn } = useAppSelector((state) => state.permissionsReducer.featurePermissions);
  const [load, setLoad] = useState<LoadState>('done');
  const run = async (lookUp: SearchThunk): Promise<void> => {
    setLoad('running');
    const isAnswered = await dispatch(lookUp);
    if (isAnswered !== undefined) setLoad(isAnswered ? 'done' : 'failed');
  };
  /** Where there are only countries, people can pick one without typing. */
  const listCountries = async (text: string): Promise<void> => {
    if (!isTravelCityIntelOn) await run(filterCountryNames(text));
  };
  const search = async (text: string): Promise<void> => {
    dispatch(filterLocationSearchString(text));
    const wanted = text.trim();
    await Promise.all([run(getPlaces(wanted)), wanted === '' && listCountries(wanted)]);
  };
  return { search, listCountries, load, hasCountryList: isTravelCityIntelOn !== true };
};

const usePicks = ({ handleLocationSearchClose, onPressCountryPolygon }: Props) => {
  const dispatch = useAppDispatch();
  const close = (): void => {
    Keyboard.dismiss();
    dispatch(shouldOpenSearchList(false));
    dispatch(filterLocationSearchString(''));
    void dispatch(getPlaces(''));
    handleLocationSearchClose();
  };
  /** The place takes the whole map. */
  const leave = (): boolean => {
    close();
    dispatch(clearMapDetails());
    return onPressCountryPolygon();
  };
  const pick = async (place: LocationSearchResult): Promise<void> => {
    const hasMap = leave();
    await dispatch(updateRecentSearches(place));
    if (hasMap) await dispatch(selectItemHandler(place));
  };
  /** The person has these at hand anyway. */
  const pickPlaceOfInterest = async ({ center, ...place }: PlaceOfInterest): Promise<void> => {
    if (!center) return close();
    if (leave()) await dispatch(selectItemHandler({ ...place, centerPoint: center, zoomLevel: 1 }));
  };
  return { close, pick, pickPlaceOfInterest };
};

/** Finds a country, a city or an address, and shows it on the map. */
export const LocationSearch = (props: Props) => {
  const dispatch = useAppDispatch();
  const { searchString, showResultList, filteredCountries } = useAppSelector(
    (state) => state.locationSearchReducer,
  );
  const { search, listCountries, load, hasCountryList } = useSearch();
  const { close, pick, pickPlaceOfInterest } = usePicks(props);
  const openResults = () => {
    void listCountries(searchString.trim());
    dispatch(shouldOpenSearchList(true));
  };
  const type = (text: string) => {
    // People who came here with the keyboard haven't touched the field.
    if (!showResultList) dispatch(shouldOpenSearchList(true));
    void search(text);
  };
  const closeResults = () => {
    Keyboard.dismiss();
    dispatch(shouldOpenSearchList(false));
  };
  const submit = () => {
    const [only, ...others] = filteredCountries;
    const isNamed = only && plainText(only.name) === plainText(searchString.trim());
    if (isNamed && others.length === 0) void pick(only);
  };
  return (
    <CustomModalV2
      headerTitle={localeStrings.locationSearchText}
      isCancelVisible
      handlerClose={close}
      onPressHeader={closeResults}
      flyUpHeight={Height.flyUpHeight}
      flyUpBody={
        <View style={styles.body}>
          <CustomSearchBar
            automationId="LocationSearchBar"
            placeholder={localeStrings.searchPlaceholderText}
            searchText={searchString}
            showMyCurrentLocationButton={false}
            showFilterIcon={false}
            showDivider={false}
            onPressIn={openResults}
            onChangeSearchText={type}
            onSubmitEditing={submit}
            onClear={() => void search('')}
          />
          {showResultList && (searchString.trim() !== '' || hasCountryList) ? (
            <SearchResults
              load={load}
              onRetry={() => search(searchString)}
              onPick={(place) => void pick(place)}
            />
          ) : (
            <SavedPlaces
              onPickRecent={(place) => void pick(place)}
              onPickPlaceOfInterest={(place) => void pickPlaceOfInterest(place)}
            />
          )}
        </View>
      }
    />
  );
};

const styles = StyleSheet.create({ body: { flex: 1, paddingTop: 6 } });
