import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Touchable } from '../../components/buttons/Touchable';
import { EmptyView } from '../../components/screen/EmptyView';
import { HeaderLine } from '../../components/screen/HeaderLine';
import { KeptList } from '../../components/screen/KeptList';
import { LoadFailed } from '../../components/screen/LoadFailed';
import { Loading } from '../../components/screen/Loading';
import { CustomSearchBar } from '../../components/search/CustomSearchBar';
import { NoResultFound } from '../../components/search/ResultsNotFound';
import { Colors } from '../../components/styles/Colors';
import { Margin, Padding, spaceBelowPage } from '../../components/styles/sizes';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import { Constants } from '../../core/config/Constants';
import { useScreenMemory } from '../../core/navigation/screenMemory';
import { authorizationManager } from '../../core/network/authorizationManager';
import type { AppThunk } from '../../core/store/types';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { dayjs, TimeFormat } from '../../core/utils/dayjs';
import { localeStrings } from '../../localization/localeStrings';
import { getTravelItineraries } from '../shared/getTravelItineraries';
import { getDisplayValue, type RIItineraryDisplay } from '../shared/itineraryValues';
import { filterRITravelItineraries, setRITravelItineraries } from '../shared/travelRIReducer';
import { findRIAccount } from '../state/findRIAccount';
import type { RIItinerary } from '../types';
import { type ChosenDays, FilterCalendarModal } from './FilterCalendarModal';
import { openAgencyTrip } from './openTrip';

export const EmptyTravelView = () => (
  <EmptyView
    automationId="EmptyTravel"
    textId="txtEmptyTravel"
    picture={SVGImageAssets.EmptyTravel}
    title={localeStrings.emptyTravelText}
  />
);

/** A trip of which no part is known has no days. */
const showDay = (time: number): string =>
  Number.isFinite(time) ? dayjs(time).format(TimeFormat.LOCALE_DATE_FORMAT) : '---';

const TravelItem = ({ item }: { item: RIItineraryDisplay }) => {
  const dispatch = useAppDispatch();
  return (
    <Touchable role="button" style={tripRow.row} onPress={() => dispatch(openAgencyTrip(item.id))}>
      <Text kind="strong" numberOfLines={1}>
        {item.name}
      </Text>
      <Text kind="detail" numberOfLines={1}>
        {item.address}
      </Text>
      <Text kind="caption" style={tripRow.dates}>
        {`${localeStrings.start} ${showDay(item.start)}   ${localeStrings.end} ${showDay(item.finish)}`}
      </Text>
    </Touchable>
  );
};

/** Until the first search has run, there is nothing that it could have left out. */
const useTripSearch = () => {
  const dispatch = useAppDispatch();
  const { recall, keep } = useScreenMemory<string>('search');
  const [searchText] = useState(recall);
  const [isSearching, setIsSearching] = useState(Boolean(searchText));
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  const change = (typed: string) => {
    clearTimeout(timer.current);
    const search = () => {
      dispatch(filterRITravelItineraries(typed.trim().toLowerCase()));
      setIsSearching(typed !== '');
      keep(typed);
    };
    if (typed) timer.current = setTimeout(search, Constants.SEARCHBAR_DELAY_TIMEOUT_MILISECOND);
    else search();
  };
  return { isSearching, change, searchText };
};

/** Without an account nothing has been booked. One that is found now brings its trips by itself. */
const hasNoTrips = (): AppThunk<Promise<boolean>> => async (dispatch) => {
  await dispatch(findRIAccount());
  return !authorizationManager.jwtToken;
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

const useTrips = () => {
  const dispatch = useAppDispatch();
  const accountId = useAppSelector((state) => state.profileRIReducer.accountId);
  const { recall, keep } = useScreenMemory<ChosenDays>('days');
  /** Of the last load, and whose it was: the account can become known after this screen has opened. */
  const [outcome, setOutcome] = useState<{ accountId: string; isLoaded: boolean }>();
  /** Absent until the person has chosen days. */
  const [range, setRange] = useState(recall);
  useUpcoming(range !== undefined);
  const turn = useRef(0);
  const load = async (wanted = range): Promise<void> => {
    turn.current += 1;
    const own = turn.current;
    const isLoaded = await dispatch(
      accountId ? getTravelItineraries(accountId, wanted?.query) : hasNoTrips(),
    );
    if (own === turn.current) setOutcome({ accountId, isLoaded });
  };
  const begin = useEffectEvent(() => load());
  useEffect(() => void begin(), [accountId]);
  const loadAgain = (wanted = range) => {
    setOutcome(undefined);
    setRange(wanted);
    keep(wanted);
    void load(wanted);
  };
  const isLoading = outcome?.accountId !== accountId;
  return { isLoading, hasFailed: !isLoading && !outcome.isLoaded, days: range?.text, loadAgain };
};

const NothingFound = () => <NoResultFound description={localeStrings.inboxNoResultDescriptionText} />;

interface BodyProps {
  trips: ReturnType<typeof useTrips>;
  isSearching: boolean;
}

/** What is known of the coming trips shows while they load, and when they can't be. Other days need their answer. */
const Body = ({ trips, isSearching }: BodyProps) => {
  const { itineraries, filteredItineraries } = useAppSelector((root) => root.travelRIReducer);
  const { isLoading, hasFailed, days, loadAgain } = trips;
  const isKnown = itineraries.length > 0 && !days;
  if (isLoading && !isKnown) return <Loading />;
  if (hasFailed && !isKnown) return <LoadFailed onRetry={() => loadAgain()} />;
  // Of days that were chosen, and of a search, it isn't said that there are no trips.
  if (itineraries.length === 0) return days ? <NothingFound /> : <EmptyTravelView />;
  const rows = (isSearching ? filteredItineraries : itineraries).map(getDisplayValue);
  return (
    <KeptList
      {...testProperties('conAlertList', true)}
      data={rows.sort((a, b) => a.start - b.start)}
      keyExtractor={({ id }) => id}
      contentContainerStyle={tripRow.list}
      ListHeaderComponent={
        <>
          {hasFailed && <LoadFailed isInCard onRetry={() => loadAgain()} />}
          <Text kind="label" role="heading" style={tripRow.title}>
            {days ?? localeStrings.upcomingTravel}
          </Text>
        </>
      }
      ListEmptyComponent={NothingFound}
      renderItem={({ item }) => <TravelItem item={item} />}
    />
  );
};

/** Trips that the organisation's travel agency has booked: to be read, searched and seen on the map. */
export const AgencyTrips = () => {
  const { isSearching, change, searchText } = useTripSearch();
  const trips = useTrips();
  const [isFilterOpen, setIsFilterOpen] = useState(false);
  return (
    <View style={styles.page}>
      <HeaderLine title={localeStrings.TravelTitle} isShowBntBack={false}>
        <CustomSearchBar
          automationId="TravelSearchBar"
          searchText={searchText}
          placeholder={localeStrings.alertListSearchPlaceholderText}
          placeholderTextColor={Colors.entryPlaceHolder}
          outerColor="transparent"
          showMyCurrentLocationButton={false}
          showFilterIcon={false}
          showSquareFilterIcon
          onChangeSearchText={change}
          onClear={() => change('')}
          onFilterButtonPress={() => setIsFilterOpen(true)}
        />
      </HeaderLine>
      <Body trips={trips} isSearching={isSearching} />
      {isFilterOpen && (
        <FilterCalendarModal close={() => setIsFilterOpen(false)} onFinish={trips.loadAgain} />
      )}
    </View>
  );
};

/** A trip in a list, booked by the agency or by the person. */
export const tripRow = StyleSheet.create({
  list: { flexGrow: 1, padding: Padding.Medium, paddingBottom: spaceBelowPage },
  title: { marginBottom: Margin.Small },
  row: {
    marginBottom: Margin.Small,
    padding: Padding.Medium,
    borderRadius: 10,
    backgroundColor: Colors.white,
    boxShadow: '0px 2px 5px rgba(0,0,0,0.18)',
  },
  dates: { marginTop: Margin.Tiny },
});

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.dashboardBackground } });
