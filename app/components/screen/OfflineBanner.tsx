import { StyleSheet, View } from 'react-native';

import { useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { SVGImageAssets } from '../styles/SVGImageAssets';
import { Text } from '../text/Text';

/** Whether the phone has reported that there is no network. Before its first report nothing is claimed. */
export const useIsOffline = (): boolean =>
  useAppSelector(({ networkReducer: { isConnected } }) => isConnected !== undefined && !isConnected);

/** Stays on top until the device reports a connection. */
export const OfflineBanner = () =>
  useIsOffline() ? (
    <View role="alert" aria-live="polite" style={styles.row}>
      <SVGImageAssets.OfflineIcon />
      <Text kind="detail" color="white" numberOfLines={2} style={styles.text}>
        {localeStrings.connectionLostText}
      </Text>
    </View>
  ) : null;

const styles = StyleSheet.create({
  row: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 8,
    paddingHorizontal: 16,
  },
  /** In the middle of the window, as long as there is room beside the icon. */
  text: { flex: 1, marginHorizontal: 16, textAlign: 'center' },
});
