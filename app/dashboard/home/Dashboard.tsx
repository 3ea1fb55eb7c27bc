import { useEffect } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';

import { Colors } from '../../components/styles/Colors';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { face, FontSize } from '../../components/text/FontFamily';
import { onPushEventComplete } from '../../core/store/appReducer';
import { featureManager } from '../../core/store/featureManager';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { LinearGradient } from '../../platform/LinearGradient';
import { loadDashboard, refreshPage } from './loadDashboard';
import { MostRecentAlertCard } from './MostRecentAlertCard';
import { RecentAlertsCard } from './RecentAlertsCard';
import { RecentAlertsStyles } from './RecentAlertsStyles';

const DashboardGreeting = () => (
  <View style={styles.greeting}>
    <SVGImageAssets.BottomDrawer.Logo style={styles.mark} />
    <Text style={styles.welcome}>{localeStrings.dashboardWelcome}</Text>
  </View>
);

const useLoads = (): void => {
  const dispatch = useAppDispatch();
  const isLoggedIn = useAppSelector((state) => state.loginReducer.isLoggedIn);
  const isPushEvent = useAppSelector((state) => state.pushReducer.isPushEvent);
  useEffect(() => {
    if (isLoggedIn) void dispatch(loadDashboard());
  }, [dispatch, isLoggedIn]);
  useEffect(() => {
    if (!isPushEvent) return;
    void dispatch(refreshPage());
    dispatch(onPushEventComplete(false));
  }, [dispatch, isPushEvent]);
};

/** The cards of an organisation's people, top to bottom, each in a frame of its own. */
const AlertCards = () => (
  <>
    <View style={checkInAndSentrelStyles.imageContainer}>
      <MostRecentAlertCard />
    </View>
    <View style={RecentAlertsStyles.recentAlertsContainer}>
      <RecentAlertsCard />
    </View>
  </>
);

const BrandMark = () => (
  <View style={styles.brand}>
    <SVGImageAssets.HalvernLoginLogo />
  </View>
);

/** The home screen of a signed-in person. */
export const Dashboard = () => {
  useLoads();
  return (
    <View style={styles.wrapper}>
      <LinearGradient colors={styles.groundColors} style={styles.ground} />
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.page}>
        <DashboardGreeting />
        <View style={styles.mainContentWrapper}>
          {featureManager.IsHVApp ? <AlertCards /> : <BrandMark />}
        </View>
      </ScrollView>
    </View>
  );
};

const checkInAndSentrelStyles = StyleSheet.create({
  /** The frame of a card in the column. */
  imageContainer: {
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: 16,
    marginHorizontal: 16,
    borderRadius: 10,
    boxShadow: '0px 5px 8px rgba(0,0,0,0.4)',
  },
});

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
    welcome: { color: Colors.white, ...face.bold, fontSize: FontSize.XXLarge },
  }),
  groundColors: ['#213D60', '#3777BC'],
} as const;
