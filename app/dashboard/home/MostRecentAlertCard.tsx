import { View } from 'react-native';

import { Loading } from '../../components/common/Loading';
import { useAppSelector } from '../../core/store/useAppSelector';
import { mostRecentAlertStyles as styles } from './mostRecentAlertStyles';
import { NewAlertCard } from './NewAlertCard';
import { NoAlertCard } from './NoAlertCard';
import { useAreAlertsKnown } from './useAreAlertsKnown';

/** The newest unread alert, or the good news that there is none. */
export const MostRecentAlertCard = () => {
  const areAlertsKnown = useAreAlertsKnown();
  const newest = useAppSelector((state) => state.alertListReducer.unreadAlerts[0]);
  if (!areAlertsKnown)
    return (
      <View style={styles.loading}>
        <Loading />
      </View>
    );
  return newest ? <NewAlertCard alert={newest} /> : <NoAlertCard />;
};
