import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors } from '../../components/styles/Colors';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { Text } from '../../components/text/Text';
import { featureManager } from '../../core/store/featureManager';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { LinearGradient } from '../../platform/LinearGradient';
import { getCheckingRequests } from '../../risk-intelligence/shared/getCheckingRequests';
import { CallSupportCard } from './CallSupportCard';
import { CheckInAndSentrelCard, useCheckInAndSentrel } from './CheckInAndSentrelCard';
import { loadDashboard } from './loadDashboard';
import { MostRecentAlertCard } from './MostRecentAlertCard';
import { RecentAlertsCard } from './RecentAlertsCard';

const DashboardGreeting = () => (
  <View style={styles.greeting}>
    <SVGImageAssets.BottomDrawer.Logo style={styles.mark} />
    <Text kind="title" color="white">
      {localeStrings.dashboardWelcome}
    </Text>
  </View>
);

/** The cards follow the store: after a push message the inbox loads by itself. */
const useLoad = (): void => {
  const dispatch = useAppDispatch();
  const isLoggedIn = useAppSelector((state) => state.loginReducer.isLoggedIn);
  useEffect(() => {
    if (isLoggedIn) void dispatch(loadDashboard());
  }, [dispatch, isLoggedIn]);
  const filterId = useAppSelector((state) => state.profileRIReducer.defaultFilter?.id);
  const loadedFilter = useRef(filterId);
  useEffect(() => {
    // The profile that names the filter of the check-in requests may come after the alerts.
    if (filterId !== loadedFilter.current) void dispatch(getCheckingRequests(filterId));
    loadedFilter.current = filterId;
  }, [dispatch, filterId]);
};

/** What a person can do at once, whatever has happened. */
const ActionCards = () => {
  const hasSupport = useAppSelector((state) => featureManager.IsVynApp && !!state.vynReducer.supportNumber);
  const { canCheckIn, canReport } = useCheckInAndSentrel();
  return (
    <>
      {hasSupport && (
        <View style={styles.frame}>
          <CallSupportCard />
        </View>
      )}
      {(canCheckIn || canReport) && (
        <View style={styles.frame}>
          <CheckInAndSentrelCard />
        </View>
      )}
    </>
  );
};

/** The cards of an organisation's people, top to bottom. */
const AlertCards = () => (
  <>
    <View style={styles.frame}>
      <MostRecentAlertCard />
    </View>
    <RecentAlertsCard />
  </>
);

const BrandMark = () => (
  <View style={styles.brand}>
    <SVGImageAssets.HalvernLoginLogo />
  </View>
);

/** The home screen of a signed-in person. */
export const Dashboard = () => {
  useLoad();
  return (
    <View style={styles.wrapper}>
      <LinearGradient colors={styles.groundColors} style={styles.ground} />
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.page}>
        <DashboardGreeting />
        <View style={styles.mainContentWrapper}>
          <ActionCards />
          {featureManager.IsHVApp ? <AlertCards /> : <BrandMark />}
        </View>
      </ScrollView>
    </View>
  );
};

const styles = {
  ...StyleSheet.create({
    wrapper: { flex: 1, backgroundColor: Colors.dashboardBackground },
    /** The last card ends above the raised button of the tab bar. */
    mainContentWrapper: { flexGrow: 1, paddingBottom: 100 },
    page: { flexGrow: 1 },
    brand: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
    ground: {
      position: 'absolute',
      top: 0,
      start: 0,
      end: 0,
      height: 126,
      borderBottomLeftRadius: 24,
      borderBottomRightRadius: 24,
    },
    greeting: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 20, paddingTop: 28 },
    mark: { width: 32, height: 32, marginEnd: 12 },
    /** Of a card in the column. */
    frame: { margin: 16, marginBottom: 0, borderRadius: 10, boxShadow: '0px 5px 8px rgba(0,0,0,0.4)' },
  }),
  groundColors: ['#213D60', '#3777BC'],
} as const;
