import { StyleSheet, View } from 'react-native';

import { LoadFailed } from '../../components/screen/LoadFailed';
import { Colors } from '../../components/styles/Colors';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { haveEventsFailed, loadEvents } from '../shared/events/loadEvents';

/** A map without events must not look like a place where nothing happens. */
export const EventLoadFailed = () => {
  const dispatch = useAppDispatch();
  const hasFailed = useAppSelector(haveEventsFailed);
  if (!hasFailed) return null;
  return (
    <View role="alert" style={styles.card}>
      <LoadFailed isInCard onRetry={() => dispatch(loadEvents())} />
    </View>
  );
};

const styles = StyleSheet.create({
  card: {
    borderRadius: 10,
    backgroundColor: Colors.white,
    boxShadow: '0px 3px 8px rgba(0,0,0,0.3)',
  },
});
