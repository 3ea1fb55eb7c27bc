import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { EmptyView } from '../../components/screen/EmptyView';
import { HeaderLine } from '../../components/screen/HeaderLine';
import { KeptList } from '../../components/screen/KeptList';
import { Loader } from '../../components/screen/Loading';
import { WhenKnown } from '../../components/screen/WhenKnown';
import { ButtonWithoutBackground } from '../../components/sheets/CustomModalV2';
import { Colors } from '../../components/styles/Colors';
import { Padding, spaceBelowPage } from '../../components/styles/sizes';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { showToast } from '../../components/toast/toasts';
import { TRAVEL_ITINERARY_TABS } from '../../core/config/Constants';
import { useLoaded } from '../../core/known/useLoaded';
import { useScreenMemory } from '../../core/navigation/screenMemory';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { ItineraryOptions, TravelTab } from '../editor/ItinerarySegments';
import { TravelMethods } from '../editor/TravelMethods';
import { getItineraries } from '../state/itineraryService';
import { clearAllPresentTravelData, resetItineraries, setSelectedTab } from '../state/TravelItineraryReducer';
import { openPortalTrip } from './openTrip';
import { type PortalRow, retrieveTravelItemData } from './portalRows';
import { showDay, TripRow } from './TripRow';

const { UPCOMING, COMPLETED } = TRAVEL_ITINERARY_TABS;

const TravelItem = ({ item }: { item: PortalRow }) => {
  const dispatch = useAppDispatch();
  const { depart, return: back } = localeStrings;
  return (
    <TripRow
      title={item.itinerary.recordLocator}
      text={item.tripName}
      days={`${depart} ${showDay(item.startTime)}   ${back} ${showDay(item.endTime)}`}
      onPress={() => dispatch(openPortalTrip(item.itinerary))}
    />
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

/** The tab in view with its trips: those that are known, until the portal has told of them anew. */
const useTabs = () => {
  const dispatch = useAppDispatch();
  const { recall, keep } = useScreenMemory<TRAVEL_ITINERARY_TABS>('tab');
  const [tab, setTab] = useState(() => recall() ?? UPCOMING);
  const itineraries = useAppSelector(({ TravelItineraryReducer: lists }) =>
    tab === UPCOMING ? lists.upcomingItineraries : lists.completedItineraries,
  );
  const isPressed = useRef(false);
  const { value, load, loadAgain } = useLoaded(async () => {
    const isByItself = itineraries.length > 0 && !isPressed.current;
    const problem = await dispatch(getItineraries(tab, isByItself));
    if (problem && isPressed.current) showToast('error', problem, 2000);
    isPressed.current = false;
    return problem === undefined || undefined;
  }, tab);
  const choose = (wanted: TRAVEL_ITINERARY_TABS) => {
    isPressed.current = true;
    keep(wanted);
    setTab(wanted);
    if (wanted === tab) void loadAgain();
  };
  useEffect(() => void dispatch(setSelectedTab(tab)), [dispatch, tab]);
  useEffect(() => () => void dispatch(resetItineraries()), [dispatch]);
  const isKnown = value ?? itineraries.length > 0;
  return { tab, choose, trips: { value: isKnown ? itineraries : undefined, load }, loadAgain };
};

/** Trips that the traveller has entered: those to come, and those of the last month. */
export const PortalTrips = () => {
  const dispatch = useAppDispatch();
  const { tab, choose, trips, loadAgain } = useTabs();
  const showLoader = useAppSelector((state) => state.TravelItineraryReducer.showLoader);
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
      {(!showLoader || trips.value) && (
        <WhenKnown of={trips} none={<EmptyList tab={tab} />} onRetry={loadAgain}>
          {(itineraries) => (
            <KeptList
              key={tab}
              data={retrieveTravelItemData(itineraries, tab)}
              keyExtractor={({ itinerary }) => itinerary.id}
              contentContainerStyle={styles.list}
              renderItem={({ item }) => <TravelItem item={item} />}
            />
          )}
        </WhenKnown>
      )}
      {isStarting && <TravelMethods closeNewTripFlyUp={() => setIsStarting(false)} />}
      <Loader visible={showLoader} />
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.dashboardBackground },
  list: { flexGrow: 1, padding: Padding.Medium, paddingBottom: spaceBelowPage },
});
