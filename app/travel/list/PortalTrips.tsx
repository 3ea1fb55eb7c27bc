import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Touchable } from '../../components/buttons/Touchable';
import { EmptyView } from '../../components/screen/EmptyView';
import { HeaderLine } from '../../components/screen/HeaderLine';
import { KeptList } from '../../components/screen/KeptList';
import { LoadFailed } from '../../components/screen/LoadFailed';
import { Loader, Loading } from '../../components/screen/Loading';
import { ButtonWithoutBackground } from '../../components/sheets/CustomModalV2';
import { Colors } from '../../components/styles/Colors';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import { showToast } from '../../components/toast/toasts';
import { TRAVEL_ITINERARY_TABS } from '../../core/config/Constants';
import { useScreenMemory } from '../../core/navigation/screenMemory';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { dayjs, TimeFormat } from '../../core/utils/dayjs';
import { localeStrings } from '../../localization/localeStrings';
import { ItineraryOptions, TravelTab } from '../editor/ItinerarySegments';
import { TravelMethods } from '../editor/TravelMethods';
import { getItineraries } from '../state/itineraryService';
import { clearAllPresentTravelData, resetItineraries, setSelectedTab } from '../state/TravelItineraryReducer';
import type { PortalItinerary } from '../types';
import { tripRow } from './AgencyTrips';
import { openPortalTrip } from './openTrip';
import { type PortalRow, retrieveTravelItemData } from './portalRows';

const { UPCOMING, COMPLETED } = TRAVEL_ITINERARY_TABS;

const showDay = (time?: number): string =>
  time === undefined ? '---' : dayjs(time).format(TimeFormat.LOCALE_DATE_FORMAT);

const TravelItem = ({ item }: { item: PortalRow }) => {
  const dispatch = useAppDispatch();
  return (
    <Touchable
      {...testProperties('handleItemPressTravelItem', true)}
      role="button"
      style={tripRow.row}
      onPress={() => dispatch(openPortalTrip(item.itinerary))}
    >
      <Text kind="strong" numberOfLines={1}>
        {item.itinerary.recordLocator}
      </Text>
      <Text kind="detail" numberOfLines={1}>
        {item.tripName}
      </Text>
      <Text kind="caption" style={tripRow.dates}>
        {`${localeStrings.depart} ${showDay(item.startTime)}   ${localeStrings.return} ${showDay(item.endTime)}`}
      </Text>
    </Touchable>
  );
};

const EmptyList = ({ tab }: { tab: TRAVEL_ITINERARY_TABS }) => (
  <EmptyView
    automationId="EmptyTravel"
    textId="txtEmptyTravel"
    picture={SVGImageAssets.EmptyTravel}
    text={localeStrings.inCapitals(
      tab === UPCOMING
        ? localeStrings.emptyStateTextUpcomingItinerary
        : localeStrings.emptyStateTextCompletedItinerary,
    )}
  />
);

type Outcome = 'loading' | 'loaded' | 'failed';

/** The tab in view, and what has become of its last load. */
const useTabs = () => {
  const dispatch = useAppDispatch();
  const { recall, keep } = useScreenMemory<TRAVEL_ITINERARY_TABS>('tab');
  const [tab, setTab] = useState(() => recall() ?? UPCOMING);
  const [outcome, setOutcome] = useState<Outcome>('loading');
  const turn = useRef(0);
  const load = async (wanted: TRAVEL_ITINERARY_TABS): Promise<string | undefined> => {
    turn.current += 1;
    const own = turn.current;
    const problem = await dispatch(getItineraries(wanted));
    if (own === turn.current) setOutcome(problem === undefined ? 'loaded' : 'failed');
    return problem;
  };
  const loadAloud = async (wanted: TRAVEL_ITINERARY_TABS): Promise<void> => {
    setOutcome('loading');
    const problem = await load(wanted);
    if (problem) showToast('error', problem, 2000);
  };
  const choose = (wanted: TRAVEL_ITINERARY_TABS) => {
    keep(wanted);
    setTab(wanted);
    void loadAloud(wanted);
  };
  useEffect(() => void dispatch(setSelectedTab(tab)), [dispatch, tab]);
  const begin = useEffectEvent(() => load(tab));
  useEffect(() => {
    void begin();
    return () => void dispatch(resetItineraries());
  }, [dispatch]);
  return { tab, choose, outcome, reload: () => loadAloud(tab) };
};

interface ListProps {
  tab: TRAVEL_ITINERARY_TABS;
  itineraries: PortalItinerary[];
  outcome: Outcome;
  /** By the sign that the portal is being asked. */
  isCovered: boolean;
  onRetry: () => unknown;
}

/** That there are no trips is said only when it is known. */
const TripList = ({ tab, itineraries, outcome, isCovered, onRetry }: ListProps) => {
  if (itineraries.length === 0 && outcome === 'loading') return isCovered ? null : <Loading />;
  if (itineraries.length === 0 && outcome === 'failed') return <LoadFailed onRetry={onRetry} />;
  return (
    <KeptList
      data={retrieveTravelItemData(itineraries, tab)}
      keyExtractor={({ itinerary }) => itinerary.id}
      contentContainerStyle={tripRow.list}
      ListEmptyComponent={<EmptyList tab={tab} />}
      renderItem={({ item }) => <TravelItem item={item} />}
    />
  );
};

/** Trips that the traveller has entered: those to come, and those of the last month. */
export const PortalTrips = () => {
  const dispatch = useAppDispatch();
  const { tab, choose, outcome, reload } = useTabs();
  const { upcomingItineraries, completedItineraries, showLoader } = useAppSelector(
    (state) => state.TravelItineraryReducer,
  );
  const [isStarting, setIsStarting] = useState(false);
  const startTrip = () => {
    dispatch(clearAllPresentTravelData());
    setIsStarting(true);
  };
  return (
    <View style={styles.page}>
      <HeaderLine
        title={localeStrings.TravelTitle}
        isShowBntBack={false}
        rightItem={<ButtonWithoutBackground label={localeStrings.newTrip} onPress={startTrip} />}
      />
      <ItineraryOptions>
        <TravelTab
          id="UPCOMING"
          text={localeStrings.upcoming}
          isActive={tab === UPCOMING}
          onPress={() => choose(UPCOMING)}
        />
        <TravelTab
          id="COMPLETED"
          text={localeStrings.completed}
          isActive={tab === COMPLETED}
          onPress={() => choose(COMPLETED)}
        />
      </ItineraryOptions>
      <TripList
        key={tab}
        tab={tab}
        itineraries={tab === UPCOMING ? upcomingItineraries : completedItineraries}
        outcome={outcome}
        isCovered={showLoader}
        onRetry={reload}
      />
      {isStarting && <TravelMethods closeNewTripFlyUp={() => setIsStarting(false)} />}
      <Loader visible={showLoader} />
    </View>
  );
};

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.dashboardBackground } });
