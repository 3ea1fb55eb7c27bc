import { type ComponentType, memo, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { getCheckingRequests } from '../../alerts/shared/loadNewAlerts';
import { ErrorBoundary } from '../../components/screen/ErrorBoundary';
import { FailedCard } from '../../components/screen/FailedCard';
import { PanelMotion } from '../../components/sheets/PanelMotion';
import { rangeWithStep } from '../../components/sheets/rangeWithStep';
import { SlidingPanel } from '../../components/sheets/SlidingPanel';
import { Colors } from '../../components/styles/Colors';
import { Height, ScreenDimension } from '../../components/styles/sizes';
import { isLocationRefused } from '../../core/location/geoLocationReducer';
import { isSignedIn } from '../../core/session/sessionReducer';
import { featureManager } from '../../core/store/featureManager';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { useClock } from '../../core/utils/clock';
import { areEventsFromEverywhere } from '../../map/shared/knownEvents';
import { homePanelHeight } from '../../map/shared/panelHeights';
import { useEventsNearby } from '../../map/shared/useEventsNearby';
import { hasSOS, SOSCard } from '../../safety/shared/SOSCard';
import { getTravelItineraries } from '../../travel/shared/getTravelItineraries';
import { isComing } from '../../travel/shared/itineraryValues';
import { eventRowHeight } from '../feed/EventFeedItem';
import { CallSupportCard } from './CallSupportCard';
import { CheckInAndSentrelCard, useCheckInAndSentrel } from './CheckInAndSentrelCard';
import { DashboardArdenixMap } from './DashboardArdenixMap';
import { EventFeedDashboard, eventNoticeHeight, hasEventFeed } from './EventFeedDashboard';
import { loadDashboard } from './loadDashboard';
import { MostRecentAlertCard } from './MostRecentAlertCard';
import { RecentAlertsCard } from './RecentAlertsCard';
import { TripCard } from './TripCard';
import { useIsItsTurn } from './useIsItsTurn';

/** The cards follow the store: after a push message the inbox loads by itself. */
const useLoad = (): void => {
  const dispatch = useAppDispatch();
  const isLoggedIn = useAppSelector(isSignedIn);
  useEffect(() => {
    if (isLoggedIn) void dispatch(loadDashboard());
  }, [dispatch, isLoggedIn]);
  const filterId = useAppSelector((state) => state.profileRIReducer.defaultFilter?.id);
  const loadedFilter = useRef(filterId);
  useEffect(() => {
    // The profile that names the filter of the check-in requests may come after the alerts.
    if (filterId !== loadedFilter.current) void dispatch(getCheckingRequests());
    loadedFilter.current = filterId;
  }, [dispatch, filterId]);
  useEventsNearby();
  const hasTrips = useAppSelector(
    (state) => state.permissionsReducer.featurePermissions.isTravelItineraryOn === true,
  );
  const accountId = useAppSelector(
    ({ profileRIReducer }) => profileRIReducer.accountBelongsToRI && profileRIReducer.accountId,
  );
  useEffect(() => {
    // Without an answer the trips stay as they are known; the travel screen says more.
    if (hasTrips && accountId) void dispatch(getTravelItineraries(accountId));
  }, [dispatch, hasTrips, accountId]);
};

/** Which cards this person has. Those that lie lower come when the newest alert is drawn. */
const useCards = () => {
  const isLater = useIsItsTurn(0);
  const hasSupport = useAppSelector((state) => featureManager.IsVynApp && !!state.vynReducer.supportNumber);
  const { canCheckIn, canReport } = useCheckInAndSentrel();
  const canCallForHelp = useAppSelector(hasSOS);
  const hasEvents = useAppSelector(hasEventFeed);
  const hasTrip = useAppSelector(
    ({ permissionsReducer, travelRIReducer }) =>
      permissionsReducer.featurePermissions.isTravelItineraryOn === true &&
      travelRIReducer.itineraries.some(isComing),
  );
  const { IsHVApp } = featureManager;
  return {
    support: hasSupport,
    checkIn: canCheckIn || canReport,
    newestAlert: IsHVApp,
    trip: IsHVApp && hasTrip && isLater,
    sos: canCallForHelp,
    events: hasEvents && isLater,
    recentAlerts: IsHVApp && isLater,
  };
};

/** Nobody who needs help has to wait for a slow inbox. */
const longestWaitForSOSMs = 1000;

/**
 * A card draws itself anew for what it shows, not whenever another one has a new height. One that fails leaves the others
 * standing, above all the SOS.
 */
const Frame = memo(function Frame({ card: Card }: { card: ComponentType }) {
  useClock();
  return (
    <View style={styles.frame}>
      <ErrorBoundary renderFailure={(retry) => <FailedCard onRetry={retry} />}>
        <Card />
      </ErrorBoundary>
    </View>
  );
});

const snapStep = 25;
const gap = 16;
const headingHeight = 43;
const lowestRest = 0.35 * ScreenDimension.ScreenHeight;

/**
 * The panel rests where it cuts no heading: at the end of the urgent cards or, where that is low, below the first rows of
 * the next one.
 */
const restBelow = (urgentHeight: number, noticeHeight: number, fewestRows: number): number => {
  const next = urgentHeight + gap;
  if (next >= lowestRest) return next;
  const heading = next + headingHeight + noticeHeight + Height.RaisedHome;
  return heading + Math.max(fewestRows, Math.ceil((lowestRest - heading) / eventRowHeight)) * eventRowHeight;
};

const useRest = (urgentHeight?: number): number => {
  const hasNotice = useAppSelector(areEventsFromEverywhere);
  const isRefused = useAppSelector((state) => isLocationRefused(state.geoLocationReducer));
  if (urgentHeight === undefined) return homePanelHeight;
  // The way to the settings lies on the map then, above the cards, and there are no rows.
  return isRefused
    ? restBelow(urgentHeight, 0, 0)
    : restBelow(urgentHeight, hasNotice ? eventNoticeHeight : 0, 1);
};

/** The home screen of a signed-in person: the map around them, and over it the cards. */
export const Dashboard = () => {
  useLoad();
  const cards = useCards();
  const isTurnOfSOS = useIsItsTurn(0, longestWaitForSOSMs);
  const [panel] = useState(() => new PanelMotion(homePanelHeight, homePanelHeight));
  const [canDrag, setCanDrag] = useState(true);
  const [columnHeight, setColumnHeight] = useState(0);
  const [urgentHeight, setUrgentHeight] = useState<number>();
  const rest = useRest(urgentHeight);
  return (
    <View style={styles.wrapper}>
      <SlidingPanel
        motion={panel}
        {...(featureManager.IsVynApp
          ? { range: { bottom: rest, top: ScreenDimension.ScreenHeight } }
          : { range: { bottom: rest }, snapPoints: rangeWithStep(rest, rest + columnHeight, snapStep) })}
        canDrag={canDrag}
        style={styles.mainContentWrapper}
        onLayout={({ nativeEvent }) => setColumnHeight(nativeEvent.layout.height)}
      >
        <View
          style={styles.urgent}
          onLayout={({ nativeEvent }) => setUrgentHeight(nativeEvent.layout.height)}
        >
          {cards.support && <Frame card={CallSupportCard} />}
          {cards.checkIn && <Frame card={CheckInAndSentrelCard} />}
          {cards.newestAlert && <Frame card={MostRecentAlertCard} />}
          {cards.sos && (
            <View style={styles.frame}>
              <SOSCard isItsTurn={isTurnOfSOS} setDraggingAllow={setCanDrag} />
            </View>
          )}
        </View>
        {/* Above the SOS, the next cards would push it out of sight for a person in need. */}
        {cards.trip && <Frame card={TripCard} />}
        {cards.events && <Frame card={EventFeedDashboard} />}
        {cards.recentAlerts && <Frame card={RecentAlertsCard} />}
      </SlidingPanel>
      <DashboardArdenixMap panel={panel} />
    </View>
  );
};

const styles = StyleSheet.create({
  wrapper: { flex: 1, overflow: 'hidden', backgroundColor: Colors.lightBlueColor },
  /** The last card ends above the raised button of the tab bar. */
  mainContentWrapper: { paddingBottom: 100 },
  /** What comes next begins where the home button ends. */
  urgent: { paddingBottom: Height.RaisedHome - gap, pointerEvents: 'box-none' },
  frame: { margin: gap, marginBottom: 0, borderRadius: 10, boxShadow: '0px 5px 8px rgba(0,0,0,0.4)' },
});
