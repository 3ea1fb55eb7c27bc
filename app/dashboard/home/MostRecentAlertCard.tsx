import { Text, View } from 'react-native';

import { Loading } from '../../components/common/Loading';
import { useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { mostRecentAlertStyles as styles } from './mostRecentAlertStyles';
import { NewAlertCard } from './NewAlertCard';
import { NoAlertCard } from './NoAlertCard';
import { useAlertsLoad } from './useAlertsLoad';

/** The newest unread alert, or the good news that there is none. */
export const MostRecentAlertCard = () => {
  const load = useAlertsLoad();
  const newest = useAppSelector((state) => state.alertListReducer.unreadAlerts[0]);
  if (load === 'done') return newest ? <NewAlertCard alert={newest} /> : <NoAlertCard />;
  return (
    <View style={styles.neutral}>
      {load === 'running' ? (
        <Loading />
      ) : (
        <Text style={styles.failure}>{localeStrings.genericErrorMessage}</Text>
      )}
    </View>
  );
};
