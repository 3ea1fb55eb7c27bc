import { useEffect, useEffectEvent, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { Touchable } from '../../components/buttons/Touchable';
import { AboveKeyboard } from '../../components/screen/AboveKeyboard';
import { PageHeader } from '../../components/screen/PageHeader';
import { Spinner } from '../../components/screen/Spinner';
import { WhenKnown } from '../../components/screen/WhenKnown';
import { CustomSearchBar } from '../../components/search/CustomSearchBar';
import { NoResultFound } from '../../components/search/ResultsNotFound';
import { Colors } from '../../components/styles/Colors';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import { showToast } from '../../components/toast/toasts';
import type { Known } from '../../core/known/types';
import { navigation } from '../../core/navigation/navigation';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { useAfterPause } from '../../core/utils/useAfterPause';
import { localeStrings } from '../../localization/localeStrings';
import { mapManager } from '../../map/shared/mapManager';
import { setLocationById } from '../place/pickPlace';
import { loadLocationPending, loadLocations } from '../shared/checkInActions';
import type { PlaceSuggestion } from '../types';

const pauseMs = 300;

/** Asks the service once the person pauses. The text is there again at the next visit. */
const useSearch = () => {
  const dispatch = useAppDispatch();
  const [searchString, setSearchString] = useState(mapManager.searchLocationString);
  const { later } = useAfterPause(pauseMs, (text: string) => void dispatch(loadLocations(text)));
  const filterLocations = (text: string): void => {
    dispatch(loadLocationPending());
    later(text);
  };
  const searchAgain = (): void => filterLocations(searchString);
  const begin = useEffectEvent(searchAgain);
  useEffect(() => begin(), []);
  const search = (text: string): void => {
    mapManager.setSearchLocationString(text);
    setSearchString(text);
    filterLocations(text);
  };
  return { searchString, search, searchAgain };
};

/** Makes a row the picked place and returns to the map. Only one that was found counts: else it can be tried again. */
const useChoice = () => {
  const [chosenId, setChosenId] = useState<string>();
  const choose = async ({ id, description }: PlaceSuggestion): Promise<void> => {
    if (id === chosenId) return;
    setChosenId(id);
    const outcome = await setLocationById(id);
    if (outcome === 'outdated') return;
    setChosenId(undefined);
    if (outcome === 'failed') return showToast('error', localeStrings.genericErrorMessage);
    mapManager.setSearchLocationString(description);
    // The person may have gone back by themselves.
    if (navigation.currentScreen === 'SearchLocation') navigation.goBack();
  };
  return { chosenId, choose };
};

interface RowProps {
  place: PlaceSuggestion;
  position: number;
  isChosen: boolean;
  onPress: () => void;
}

const PlaceRow = ({ place, position, isChosen, onPress }: RowProps) => (
  <Touchable
    {...testProperties(`btnLocation${position}`, true)}
    role="button"
    aria-busy={isChosen}
    style={styles.row}
    onPress={onPress}
  >
    <Text kind="label" id={`txtLocation${position}`} style={styles.text}>
      {place.description}
    </Text>
    {isChosen && <Spinner aria-hidden color={Colors.primary} />}
  </Touchable>
);

const Line = () => <View style={styles.line} />;

const Places = ({ places }: { places: readonly PlaceSuggestion[] }) => {
  const { chosenId, choose } = useChoice();
  return (
    <FlatList
      data={places}
      keyExtractor={({ id }) => id}
      keyboardShouldPersistTaps="handled"
      ItemSeparatorComponent={Line}
      renderItem={({ item, index }) => (
        <PlaceRow
          place={item}
          position={index}
          isChosen={item.id === chosenId}
          onPress={() => void choose(item)}
        />
      )}
    />
  );
};

/** The places for the text that stands there; those of the text before it have gone. */
const usePlaces = (): Known<readonly PlaceSuggestion[]> => {
  const { isLoading, error, locations } = useAppSelector((state) => state.checkInReducer);
  if (isLoading) return { load: 'running' };
  return error ? { load: 'failed' } : { load: 'done', value: locations };
};

/** A place by its name or address. The chosen one is picked on the map of the screen below. */
export const SearchLocationScreen = () => {
  const { searchString, search, searchAgain } = useSearch();
  return (
    <AboveKeyboard style={styles.page}>
      <PageHeader
        title={localeStrings.searchLocationsHeaderTitle}
        titleId="HeaderTitle"
        onBack={navigation.goBack}
      />
      <CustomSearchBar
        automationId="SearchLocationBar"
        placeholder={localeStrings.locationSearchBarPlaceholderText}
        searchText={searchString}
        searchAutoFocus
        showMyCurrentLocationButton={false}
        showFilterIcon={false}
        onChangeSearchText={search}
        onSearchPress={searchAgain}
        onSubmitEditing={searchAgain}
        onClear={() => search('')}
      />
      <WhenKnown goesOn of={usePlaces()} none={searchString ? <NoResultFound /> : null} onRetry={searchAgain}>
        {(places) => <Places places={places} />}
      </WhenKnown>
    </AboveKeyboard>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.white },
  row: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16 },
  text: { flex: 1 },
  line: { height: 1, marginHorizontal: 16, backgroundColor: Colors.dividerGray },
});
