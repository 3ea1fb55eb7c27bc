/*
 * Drives the search sheet: typed text goes into the search slice and on to a query, and a picked
 * place goes to the map through `onPressCountryPolygon`. `useSearch` runs the queries and
 * remembers a failure, while `usePicks` closes the sheet and hands over the choice. The slice's
 * `showResultList` decides whether the results or the saved places are on view. Each way of
 * picking closes and resets the sheet first, then selects the place.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { CustomSearchBar } from '../../components/search/CustomSearchBar';
import { CustomModalV2 } from '../../components/sheets/CustomModalV2';
import { FILTER_HEIGHT } from '../../components/styles/sizes';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import type { PlaceOfInterest } from '../../risk-intelligence/types';
import { filterLocationSearchString, shouldOpenSearchList } from '../shared/locationSearchReducer';
import type { LocationSearchResult } from '../types';
import {
  filterCountryNames,
  type FlyToPlace,
  getPlaces,
  selectItemHandler,
  updateRecentSearches,
} from './locationSearchService';
import { SavedPlaces } from './SavedPlaces';
import { SearchResults } from './SearchResults';

interface Props {
  /** The sheet asks to be taken away. */
  handleLocationSearchClose: () => void;
  /** A place was picked and stands ready: the map goes there. */
  onPressCountryPolygon: FlyToPlace;
}

const useSearch = () => {
  const dispatch = useAppDispatch();
  const [hasFailed, setHasFailed] = useState(false);
  // Clears the old failure before it asks, so a retry doesn't show the last error while it waits.
  const search = async (text: string): Promise<void> => {
    setHasFailed(false);
    dispatch(filterLocationSearchString(text));
    const isAnswered = await dispatch(getPlaces(text));
    // A falsy answer from `getPlaces` counts as a failure, except for the empty text, which only
    // resets the search.
    setHasFailed(!isAnswered && text !== '');
  };
  return { search, hasFailed };
};

const usePicks = ({ handleLocationSearchClose, onPressCountryPolygon }: Props) => {
  const dispatch = useAppDispatch();
  // Leaves the slice ready for the next opening: list shut, text empty. The empty query isn't
  // awaited, so the sheet closes without waiting for it.
  const close = (): void => {
    Keyboard.dismiss();
    dispatch(shouldOpenSearchList(false));
    dispatch(filterLocationSearchString(''));
    void dispatch(getPlaces(''));
    handleLocationSearchClose();
  };
  // The sheet goes first, so the person doesn't wait for the two steps below. The selection starts
  // only once the recent searches are updated.
  const pick = async (place: LocationSearchResult): Promise<void> => {
    close();
    await dispatch(updateRecentSearches(place));
    await dispatch(selectItemHandler(place, onPressCountryPolygon));
  };
  /** The person has these at hand anyway. */
  const pickPlaceOfInterest = async ({ center, ...place }: PlaceOfInterest): Promise<void> => {
    close();
    // Without a centre there is nowhere to fly to: the sheet has closed and the map stays where it
    // is.
    if (!center) return;
    // The selection expects the shape of a search result, so `center` becomes `centerPoint` and a
    // zoom level of 1 is added.
    await dispatch(selectItemHandler({ ...place, centerPoint: center, zoomLevel: 1 }, onPressCountryPolygon));
  };
  return { close, pick, pickPlaceOfInterest };
};

/** Finds a country, a city or an address, and shows it on the map. */
export const LocationSearch = (props: Props) => {
  const dispatch = useAppDispatch();
  const { searchString, showResultList, filteredCountries } = useAppSelector(
    (state) => state.locationSearchReducer,
  );
  const { isTravelCityIntelOn } = useAppSelector((state) => state.permissionsReducer.featurePermissions);
  const { search, hasFailed } = useSearch();
  const { close, pick, pickPlaceOfInterest } = usePicks(props);
  const openResults = () => {
    // Without this permission the country names are filtered by the current text as soon as the
    // field is pressed, so the list doesn't wait for typing.
    if (!isTravelCityIntelOn) void dispatch(filterCountryNames(searchString));
    dispatch(shouldOpenSearchList(true));
  };
  const type = (text: string) => {
    // Who came here with the keyboard hasn't touched the field.
    if (!showResultList) dispatch(shouldOpenSearchList(true));
    void search(text.trim());
  };
  // Goes back to the saved places but keeps the sheet and the typed text, unlike `close`.
  const closeResults = () => {
    Keyboard.dismiss();
    dispatch(shouldOpenSearchList(false));
  };
  // The keyboard's submit picks a place only when there is no doubt: "france" picks a lone
  // "France", but "fran" doesn't, nor does "france" while a second result is listed.
  const submit = () => {
    const [only, ...others] = filteredCountries;
    // With an empty list `only` is undefined, and the comparison is simply false.
    const isNamed = only?.name.toLowerCase() === searchString.toLowerCase();
    if (only && others.length === 0 && isNamed) void pick(only);
  };
  return (
    <CustomModalV2
      headerTitle={localeStrings.locationSearchText}
      isCancelVisible
      handlerClose={close}
      onPressHeader={closeResults}
      flyUpHeight={FILTER_HEIGHT}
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
          {showResultList ? (
            <SearchResults
              hasFailed={hasFailed}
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
