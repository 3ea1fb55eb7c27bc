import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { Touchable } from '../../components/buttons/Touchable';
import { EmptyView } from '../../components/screen/EmptyView';
import { HeaderLine } from '../../components/screen/HeaderLine';
import { LoadFailed } from '../../components/screen/LoadFailed';
import { Loading } from '../../components/screen/Loading';
import { CustomSearchBar } from '../../components/search/CustomSearchBar';
import { Colors } from '../../components/styles/Colors';
import { Margin, Padding } from '../../components/styles/sizes';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import { Constants } from '../../core/config/Constants';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { dayjs, TimeFormat } from '../../core/utils/dayjs';
import { localeStrings } from '../../localization/localeStrings';
import { getDefaultParams, getTravelItineraries } from '../shared/getTravelItineraries';
import { getDisplayValue, type RIItineraryDisplay } from '../shared/itineraryValues';
import { filterRITravelItineraries } from '../shared/travelRIReducer';
import { FilterCalendarModal } from './FilterCalendarModal';
import { openAgencyTrip } from './openTrip';

export const EmptyTravelView = () => (
  <EmptyView
    automationId="EmptyTravel"
    picture={SVGImageAssets.EmptyTravel}
    title={localeStrings.emptyTravelText}
  />
);

const showDay = (time: number): string => dayjs(time).format(TimeFormat.SHORT_DATE);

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

const useTripSearch = () => {
  const dispatch = useAppDispatch();
  const [text, setText] = useState('');
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  const change = (typed: string) => {
    clearTimeout(timer.current);
    setText(typed);
    const search = () => dispatch(filterRITravelItineraries(typed.trim().toLowerCase()));
    if (typed) timer.current = setTimeout(search, Constants.SEARCHBAR_DELAY_TIMEOUT_MILISECOND);
    else search();
  };
  return { text, change };
};

/** The trips of the last range that was asked for. */
const useTrips = () => {
  const dispatch = useAppDispatch();
  const accountId = useAppSelector((state) => state.profileRIReducer.accountId);
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');
  const query = useRef<string>(undefined);
  const load = useEffectEvent(() => dispatch(getTravelItineraries(accountId, query.current)));
  const show = (isLoaded: boolean) => setState(isLoaded ? 'loaded' : 'failed');
  useEffect(() => void load().then(show), [accountId]);
  const loadRange = (range = query.current ?? getDefaultParams()) => {
    query.current = range;
    return dispatch(getTravelItineraries(accountId, range)).then(show);
  };
  return { state, loadRange };
};

interface BodyProps {
  state: 'loading' | 'loaded' | 'failed';
  isSearching: boolean;
  onRetry: () => unknown;
}

const Body = ({ state, isSearching, onRetry }: BodyProps) => {
  const { itineraries, filteredItineraries } = useAppSelector((root) => root.travelRIReducer);
  if (state === 'failed') return <LoadFailed onRetry={onRetry} />;
  if (itineraries.length === 0) return state === 'loading' ? <Loading /> : <EmptyTravelView />;
  const rows = (isSearching ? filteredItineraries : itineraries).map(getDisplayValue);
  return (
    <FlatList
      {...testProperties('conAlertList', true)}
      data={rows.sort((a, b) => a.start - b.start)}
      keyExtractor={({ id }) => id}
      contentContainerStyle={tripRow.list}
      ListHeaderComponent={
        <Text kind="label" role="heading" style={tripRow.title}>
          {localeStrings.upcomingTravel}
        </Text>
      }
      ListEmptyComponent={EmptyTravelView}
      renderItem={({ item }) => <TravelItem item={item} />}
    />
  );
};

/** Trips that the organisation's travel agency has booked: to be read, searched and seen on the map. */
export const AgencyTrips = () => {
  const { text, change } = useTripSearch();
  const { state, loadRange } = useTrips();
  const [isFilterOpen, setIsFilterOpen] = useState(false);
  return (
    <View style={styles.page}>
      <HeaderLine title={localeStrings.TravelTitle} isShowBntBack={false}>
        <CustomSearchBar
          automationId="TravelSearchBar"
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
      <Body state={state} isSearching={text !== ''} onRetry={() => loadRange()} />
      {isFilterOpen && (
        <FilterCalendarModal
          close={() => setIsFilterOpen(false)}
          onFinish={(range) => void loadRange(range)}
        />
      )}
    </View>
  );
};

/** A trip in a list, whoever has booked it. */
export const tripRow = StyleSheet.create({
  list: { flexGrow: 1, padding: Padding.Medium, paddingBottom: 100 },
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
