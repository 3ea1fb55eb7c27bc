import { useEffect, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { Loading } from '../../components/screen/Loading';
import { ErrorBoundary } from '../../core/navigation/ErrorBoundary';
import { LazyScreen } from '../../core/navigation/LazyScreen';
import { featureManager } from '../../core/store/featureManager';
import { useInboxLoad } from './useOpenAlert';

const eventMap = { load: () => import('../map/EventMap').then(({ EventMap }) => EventMap) };

/** The cards come to rest first. */
const settleMs = 400;
const patienceMs = 3000;

/** The map weighs more than all cards together: it comes when the newest alert is there, or doesn't come soon. */
const useIsItsTurn = (): boolean => {
  const areAlertsThere = useInboxLoad() !== 'running' || featureManager.IsArdenixApp;
  const [isItsTurn, setIsItsTurn] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsItsTurn(true), areAlertsThere ? settleMs : patienceMs);
    return () => clearTimeout(timer);
  }, [areAlertsThere]);
  return isItsTurn;
};

/** The map around the person, behind the cards. Where it can't be drawn, the cards stay. */
export const DashboardArdenixMap = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View style={style}>
    {useIsItsTurn() ? (
      <ErrorBoundary>
        <LazyScreen entry={eventMap} placeholder={<Loading />} isDashboardScreen />
      </ErrorBoundary>
    ) : (
      <Loading />
    )}
  </View>
);
