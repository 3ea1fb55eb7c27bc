import { useCallback, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { LoadFailed } from '../../components/screen/LoadFailed';
import { Spinner } from '../../components/screen/Spinner';
import { Colors } from '../../components/styles/Colors';
import { Text } from '../../components/text/Text';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { useHasPassed } from '../../core/utils/useHasPassed';
import { localeStrings } from '../../localization/localeStrings';
import { restoreSOSTimer } from './sosTimerService';

/** Most answers come sooner, and nobody has to read of them. */
const patienceMs = 500;

/**
 * A timer may run that the phone doesn't know yet: one from before the sign-in, or from another phone. As long as the service
 * hasn't said, the person reads so, and may start one all the same.
 */
export const TimerSearch = () => {
  const dispatch = useAppDispatch();
  const load = useAppSelector((state) => state.knownReducer.timers?.load);
  const isSlow = useHasPassed(patienceMs);
  const search = useCallback(() => dispatch(restoreSOSTimer()), [dispatch]);
  useEffect(() => void search(), [search]);
  if (!isSlow || load === 'done') return null;
  return (
    <View style={styles.card}>
      {load === 'failed' ? (
        <LoadFailed isInCard onRetry={search} />
      ) : (
        <View style={styles.line}>
          <Spinner color={Colors.indicatorColor} />
          <Text id="txtLoadingTimers">{localeStrings.loadingText}</Text>
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  card: { margin: 16, borderRadius: 10, backgroundColor: Colors.white },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16 },
});
