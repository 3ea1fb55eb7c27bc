import { StatusBar, StyleSheet, View } from 'react-native';

import { patienceMs } from '../../core/known/learn';
import { useHasPassed } from '../../core/utils/useHasPassed';
import { localeStrings } from '../../localization/localeStrings';
import { Colors } from '../styles/Colors';
import { testProperties } from '../styles/testProperties';
import { Portal } from './Portal';
import { Spinner } from './Spinner';

/** Fills its place while there is nothing to show yet. */
export const Loading = ({ automationId = 'loadingIndicator' }: { automationId?: string }) => (
  <View style={styles.place}>
    <Spinner
      {...testProperties(automationId, { label: localeStrings.loadingText })}
      size="large"
      color={Colors.indicatorColor}
    />
  </View>
);

interface Props {
  visible: boolean;
  transparent?: boolean;
}

/** Covers the screen while a service answers. After 20 seconds it lifts: somebody may need the SOS. */
export const Loader = ({ visible, transparent = true }: Props) => {
  const isSlow = useHasPassed(patienceMs, visible);
  if (!visible || isSlow) return null;
  return (
    <Portal dims={false} label={localeStrings.loadingText}>
      <StatusBar hidden={false} barStyle="dark-content" />
      <View {...testProperties('imgLoading')} style={[styles.loader, !transparent && styles.opaque]}>
        <Spinner size="large" color={Colors.loaderColor} style={styles.indicator} />
      </View>
    </Portal>
  );
};

const styles = StyleSheet.create({
  place: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  loader: {
    flex: 1,
    justifyContent: 'center',
    padding: 40,
    backgroundColor: Colors.loaderBackgroundColor,
  },
  /** Stands clear of the words that happen to lie below it. */
  indicator: { alignSelf: 'center', padding: 16, borderRadius: 12, backgroundColor: Colors.white },
  opaque: { backgroundColor: Colors.white },
});
