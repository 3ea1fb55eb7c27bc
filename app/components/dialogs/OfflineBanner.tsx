import { memo } from 'react';
import { StatusBar, StyleSheet, Text, View } from 'react-native';

import { useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { useWindowInsets } from '../screen/useWindowInsets';
import { Colors } from '../styles/Colors';
import { navigationWrapper } from '../styles/navigationWrapper';
import { SVGImageAssets } from '../styles/SVGImageAssets';
import { face } from '../text/FontFamily';

const styles = StyleSheet.create({
  banner: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: '100%',
    minHeight: 50,
    zIndex: 100,
    backgroundColor: Colors.offlineBannerBackground,
  },
  row: { minHeight: 50, justifyContent: 'center', paddingVertical: 16 },
  icon: { position: 'absolute', top: 0, bottom: 0, start: 16, maxWidth: 48, justifyContent: 'center' },
  text: {
    marginHorizontal: 32,
    paddingHorizontal: 16,
    color: '#ffffff',
    ...face.regular,
    fontSize: 14,
    textAlign: 'center',
  },
});

interface Props {
  /** The SOS banner is up: this one goes below it. */
  sosTimer?: boolean;
}

/** Stays on top until the device reports a connection. */
export const OfflineBanner = memo(function OfflineBanner({ sosTimer = false }: Props) {
  const isConnected = useAppSelector((state) => state.networkReducer.isConnected);
  const { top } = useWindowInsets();
  if (isConnected) return null;
  const place = sosTimer ? [navigationWrapper.sosTimerBanner, { top }] : { paddingTop: top };
  return (
    <View role="alert" aria-live="polite" style={[styles.banner, place]}>
      <StatusBar barStyle="light-content" />
      <View style={styles.row}>
        <View style={styles.icon}>
          <SVGImageAssets.OfflineIcon />
        </View>
        <Text numberOfLines={2} style={styles.text}>
          {localeStrings.connectionLostText}
        </Text>
      </View>
    </View>
  );
});
