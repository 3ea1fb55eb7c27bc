import { useEffect, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { Touchable } from '../../components/buttons/Touchable';
import { EmptyView } from '../../components/screen/EmptyView';
import { HeaderLine } from '../../components/screen/HeaderLine';
import { LoadFailed } from '../../components/screen/LoadFailed';
import { Loader } from '../../components/screen/Loading';
import { ButtonWithoutBackground } from '../../components/sheets/CustomModalV2';
import { Colors } from '../../components/styles/Colors';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import { showToast } from '../../components/toast/toasts';
import { TRAVEL_ITINERARY_TABS } from '../../core/config/Constants';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { dateOrder } from '../../core/utils/dateOrder';
import { dayjs } from '../../core/utils/dayjs';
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

const showDay = (time?: number): string => (time === undefined ? '---' : dayjs(time).format(dateOrder()));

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
    picture={SVGImageAssets.EmptyTravel}
    text={(tab === UPCOMING
      ? localeStrings.emptyStateTextUpcomingItinerary
      : localeStrings.emptyStateTextCompletedItinerary
    ).toUpperCase()}
  />
);

/** The tab in view, and whether its last load has brought anything. */
const useTabs = () => {
  const dispatch = useAppDispatch();
  const tab = useAppSelector((state) => state.TravelItineraryReducer.selectedTabInTravelList);
  const [hasFailed, setHasFailed] = useState(false);
  const load = async (wanted: TRAVEL_ITINERARY_TABS): Promise<void> => {
    const problem = await dispatch(getItineraries(wanted));
    setHasFailed(problem !== undefined);
    if (problem) showToast('error', problem, 2000);
  };
  const choose = (wanted: TRAVEL_ITINERARY_TABS) => {
    dispatch(setSelectedTab(wanted));
    void load(wanted);
  };
  useEffect(() => {
    void dispatch(getItineraries(UPCOMING)).then((problem) => setHasFailed(problem !== undefined));
    return () => void dispatch(resetItineraries());
  }, [dispatch]);
  return { tab, choose, hasFailed, reload: () => load(tab) };
};

interface ListProps {
  tab: TRAVEL_ITINERARY_TABS;
  itineraries: PortalItinerary[];
  hasFailed: boolean;
  onRetry: () => unknown;
}

const TripList = ({ tab, itineraries, hasFailed, onRetry }: ListProps) => {
  if (hasFailed && itineraries.length === 0) return <LoadFailed onRetry={onRetry} />;
  return (
    <FlatList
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
  const { tab, choose, hasFailed, reload } = useTabs();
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
        tab={tab}
        itineraries={tab === UPCOMING ? upcomingItineraries : completedItineraries}
        hasFailed={hasFailed}
        onRetry={reload}
      />
      {isStarting && <TravelMethods closeNewTripFlyUp={() => setIsStarting(false)} />}
      <Loader visible={showLoader} />
    </View>
  );
};

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.dashboardBackground } });
