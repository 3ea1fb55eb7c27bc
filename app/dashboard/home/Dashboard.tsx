import { useEffect } from 'react';
import { ScrollView, View } from 'react-native';

import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { onPushEventComplete } from '../../core/store/appReducer';
import { featureManager } from '../../core/store/featureManager';
import { useAppDispatch } from '../../core/store/useAppDispatch';
import { useAppSelector } from '../../core/store/useAppSelector';
import { LinearGradient } from '../../platform/LinearGradient';
import { checkInAndSentrelStyles } from './checkInAndSentrelStyles';
import { DashboardGreeting } from './DashboardGreeting';
import { dashboardStyles as styles } from './dashboardStyles';
import { loadDashboard } from './loadDashboard';
import { MostRecentAlertCard } from './MostRecentAlertCard';
import { RecentAlertsCard } from './RecentAlertsCard';
import { RecentAlertsStyles } from './RecentAlertsStyles';
import { refreshPage } from './refreshPage';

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
