import { useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ProtectedView } from '../../auth/shared/ProtectedView';
import { EmptyView } from '../../components/screen/EmptyView';
import { HeaderLine } from '../../components/screen/HeaderLine';
import { KeptList } from '../../components/screen/KeptList';
import { LoadFailed } from '../../components/screen/LoadFailed';
import { WhenKnown } from '../../components/screen/WhenKnown';
import { CustomSearchBar } from '../../components/search/CustomSearchBar';
import { NoResultFound } from '../../components/search/ResultsNotFound';
import { ButtonWithoutBackground } from '../../components/sheets/CustomModalV2';
import { Colors } from '../../components/styles/Colors';
import { Margin, Padding, spaceBelowPage } from '../../components/styles/sizes';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import { Constants } from '../../core/config/Constants';
import { useKnown } from '../../core/known/useLoaded';
import { useScreenMemory } from '../../core/navigation/screenMemory';
import { screenNames } from '../../core/navigation/screenNames';
import { authorizationManager } from '../../core/network/authorizationManager';
import type { AppThunk } from '../../core/store/types';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { useAfterPause } from '../../core/utils/useAfterPause';
import { localeStrings } from '../../localization/localeStrings';
import { getTravelItineraries } from '../shared/getTravelItineraries';
import { getDisplayValue, type RIItineraryDisplay } from '../shared/itineraryValues';
import { filterRITravelItineraries, setRITravelItineraries } from '../shared/travelRIReducer';
import type { RIItinerary } from '../types';
import { type ChosenDays, FilterCalendarModal } from './FilterCalendarModal';
import { openAgencyTrip } from './openTrip';
import { queryOf, touches } from './rangePicker';
import { showDay, TripRow } from './TripRow';

export const EmptyTravelView = () => (
  <EmptyView
    automationId="EmptyTravel"
    textId="txtEmptyTravel"
    picture={SVGImageAssets.EmptyTravel}
    title={localeStrings.emptyTravelText}
  />
);

const TravelItem = ({ item }: { item: RIItineraryDisplay }) => {
  const dispatch = useAppDispatch();
  return (
    <TripRow
      title={item.name}
      text={item.address}
      days={`${localeStrings.start} ${showDay(item.startClock)}   ${localeStrings.end} ${showDay(item.finishClock)}`}
      onPress={() => dispatch(openAgencyTrip(item.id))}
    />
  );
};

/** Until the first search has run, there is nothing that it could have left out. */
const useTripSearch = () => {
  const dispatch = useAppDispatch();
  const { recall, keep } = useScreenMemory<string>('search');
  const [searchText] = useState(recall);
  const itineraries = useAppSelector((state) => state.travelRIReducer.itineraries);
  const [searched, setSearched] = useState(searchText ?? '');
  // What was found among other trips says nothing of those that have come since.
  useLayoutEffect(
    () => void dispatch(filterRITravelItineraries(searched.trim())),
    [dispatch, itineraries, searched],
  );
  const { later, now } = useAfterPause(Constants.SEARCHBAR_DELAY_TIMEOUT_MILISECOND, (typed: string) => {
    setSearched(typed);
    keep(typed);
  });
  return {
    isSearching: searched !== '',
    change: (typed: string) => (typed ? later(typed) : now('')),
    searchText,
  };
};

/** Puts back what was known of the coming trips, unless the person has signed out meanwhile. */
const putBack =
  (upcoming: RIItinerary[], owner: string): AppThunk =>
  (dispatch, getState) => {
    if (getState().profileRIReducer.accountId !== owner) return;
    dispatch(setRITravelItineraries(upcoming));
    // A late answer for the chosen days counts no more.
    void dispatch(getTravelItineraries(owner));
  };

/** Chosen days take the place of the coming trips, until the person leaves: home and map show the coming ones. */
const useUpcoming = (hasDays: boolean): void => {
  const dispatch = useAppDispatch();
  const itineraries = useAppSelector((state) => state.travelRIReducer.itineraries);
  const accountId = useAppSelector((state) => state.profileRIReducer.accountId);
  const keep = useEffectEvent(() => putBack(itineraries, accountId));
  useEffect(() => {
    if (!hasDays) return undefined;
    const restore = keep();
    return () => void dispatch(restore);
  }, [dispatch, hasDays]);
};

/** The coming trips, or those of the days that the person has chosen. */
const useTrips = () => {
  const dispatch = useAppDispatch();
  const { itineraries } = useAppSelector((state) => state.travelRIReducer);
  const accountId = useAppSelector((state) => state.profileRIReducer.accountId);
  const { recall, keep } = useScreenMemory<ChosenDays>('days');
  const [days, setDays] = useState(recall);
  const known = useKnown('agencyTrips', itineraries);
  useUpcoming(days !== undefined);
  const load = (wanted?: ChosenDays) => dispatch(getTravelItineraries(accountId, wanted && queryOf(wanted)));
  const begin = useEffectEvent(() => load(days));
  useEffect(() => void begin(), []);
  const choose = (wanted?: ChosenDays) => {
    setDays(wanted);
    keep(wanted);
    void load(wanted);
  };
  // What is known of the coming trips says nothing of other days.
  const trips = days && known.load !== 'done' ? { load: known.load } : known;
  const isProtected = useAppSelector(() => !authorizationManager.hasRiskAccess);
  return { trips, days, isProtected, load: () => load(days), choose };
};

const NothingFound = () => <NoResultFound description={localeStrings.inboxNoResultDescriptionText} />;

interface BodyProps extends Pick<ReturnType<typeof useTrips>, 'trips' | 'days' | 'load'> {
  isSearching: boolean;
}

/** What is known of the coming trips shows while they load, and when they can't be. */
const Body = ({ trips, days, load, isSearching }: BodyProps) => {
  const { filteredItineraries } = useAppSelector((root) => root.travelRIReducer);
  return (
    // Of days that were chosen, and of a search, it isn't said that there are no trips.
    <WhenKnown of={trips} none={days ? <NothingFound /> : <EmptyTravelView />} onRetry={load}>
      {(itineraries) => (
        <KeptList
          {...testProperties('conAlertList', true)}
          data={(isSearching ? filteredItineraries : itineraries)
            .map(getDisplayValue)
            .filter(({ startClock, finishClock }) => !days || touches(days, startClock, finishClock))
            .sort((a, b) => a.start - b.start)}
          keyExtractor={({ id }) => id}
          contentContainerStyle={styles.list}
          ListHeaderComponent={
            <>
              {trips.load === 'failed' && <LoadFailed isInCard onRetry={load} />}
              {!days && (
                <Text kind="label" role="heading" style={styles.title}>
                  {localeStrings.upcomingTravel}
                </Text>
              )}
            </>
          }
          ListEmptyComponent={NothingFound}
          renderItem={({ item }) => <TravelItem item={item} />}
        />
      )}
    </WhenKnown>
  );
};

/** Stands there also when there are no trips in them: it is the way back to the coming ones. */
const DaysInForce = ({ days, onClear }: { days: string; onClear: () => void }) => (
  <View style={styles.days}>
    <Text kind="label" role="heading" style={styles.daysText}>
      {days}
    </Text>
    <ButtonWithoutBackground label={localeStrings.clearText} color="primary" onPress={onClear} />
  </View>
);

/** Trips that the organisation's travel agency has booked: to be read, searched and seen on the map. */
export const AgencyTrips = () => {
  const { isSearching, change, searchText } = useTripSearch();
  const { choose, isProtected, ...trips } = useTrips();
  const [isFilterOpen, setIsFilterOpen] = useState(false);
  return (
    <View style={styles.page}>
      <HeaderLine title={localeStrings.TravelTitle} isShowBntBack={false}>
        {!isProtected && (
          <CustomSearchBar
            automationId="TravelSearchBar"
            searchText={searchText}
            placeholder={localeStrings.alertListSearchPlaceholderText}
            placeholderTextColor={Colors.hint}
            outerColor="transparent"
            showMyCurrentLocationButton={false}
            showFilterIcon={false}
            showSquareFilterIcon
            onChangeSearchText={change}
            onClear={() => change('')}
            onFilterButtonPress={() => setIsFilterOpen(true)}
          />
        )}
      </HeaderLine>
      {!isProtected && trips.days && <DaysInForce days={trips.days.text} onClear={() => choose()} />}
      {isProtected ? (
        <ProtectedView
          automationId="ProtectedTravel"
          picture={SVGImageAssets.EmptyTravel}
          screenName={screenNames.Travel}
        />
      ) : (
        <Body {...trips} isSearching={isSearching} />
      )}
      {isFilterOpen && <FilterCalendarModal close={() => setIsFilterOpen(false)} onFinish={choose} />}
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.dashboardBackground },
  list: { flexGrow: 1, padding: Padding.Medium, paddingBottom: spaceBelowPage },
  title: { marginBottom: Margin.Small },
  days: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingTop: Padding.Medium,
    paddingHorizontal: Padding.Medium,
  },
  daysText: { flex: 1 },
});
