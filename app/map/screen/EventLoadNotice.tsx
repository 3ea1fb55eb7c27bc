import { StyleSheet, View } from 'react-native';

import { LoadFailed } from '../../components/screen/LoadFailed';
import { Spinner } from '../../components/screen/Spinner';
import { Colors } from '../../components/styles/Colors';
import { testProperties } from '../../components/styles/testProperties';
import { useAppDispatch } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { loadEvents } from '../shared/loadEvents';
import { useFeedEvents, useKnownEvents } from '../shared/useFeedEvents';

interface Props {
  /** The person has tapped an event, and what is known of it is on the way. */
  isOpening: boolean;
}

/** A map without events must not look like a place where nothing happens, nor a tap as if it had missed. */
export const EventLoadNotice = ({ isOpening }: Props) => {
  const dispatch = useAppDispatch();
  const { value, load } = useKnownEvents(useFeedEvents());
  const hasFailed = load === 'failed';
  if (isOpening || (value === undefined && !hasFailed))
    return (
      <View style={[styles.raised, styles.wait]}>
        <Spinner
          {...testProperties('imgEventsLoading', { label: localeStrings.loadingText })}
          color={Colors.primary}
        />
      </View>
    );
  if (!hasFailed) return null;
  return (
    <View role="alert" aria-live="polite" style={styles.raised}>
      <LoadFailed isInCard onRetry={() => dispatch(loadEvents())} />
    </View>
  );
};

const styles = StyleSheet.create({
  raised: {
    borderRadius: 10,
    backgroundColor: Colors.white,
    boxShadow: '0px 3px 8px rgba(0,0,0,0.3)',
  },
  wait: { alignSelf: 'center', padding: 8, borderRadius: 18 },
});
