import { useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';

import { ErrorBoundary } from '../components/screen/ErrorBoundary';
import { LazyScreen } from '../components/screen/LazyScreen';
import { OfflineBanner, useIsOffline } from '../components/screen/OfflineBanner';
import { useScreenInsets } from '../components/screen/useWindowInsets';
import { Colors } from '../components/styles/Colors';
import { CustomToast } from '../components/toast/CustomToast';
import { TempPopup } from '../components/toast/TempPopup';
import type { Overlay } from '../core/Feature';
import { useAppSelector } from '../core/store/useAppSelector';

let overlays: readonly Overlay[] = [];

/** What the areas have to draw above the screens. The start-up fills it before anything is drawn. */
export const overlayRegistry = {
  fill: (all: readonly Overlay[]): void => {
    overlays = all;
  },
};

/** One that fails leaves the application standing. */
const AreaOverlay = ({ overlay }: { overlay: Overlay }) => {
  const isShown = useAppSelector(overlay.isShown);
  const [isMade, setIsMade] = useState(false);
  if (isShown && !isMade) setIsMade(true);
  return isShown || (isMade && overlay.stays) ? (
    <ErrorBoundary>
      <LazyScreen entry={overlay} placeholder={null} />
    </ErrorBoundary>
  ) : null;
};

export const AreaOverlays = ({ place }: Pick<Overlay, 'place'>) =>
  overlays
    .filter((overlay) => overlay.place === place)
    .map((overlay, index) => <AreaOverlay key={index} overlay={overlay} />);

/** The banners, one below the other, from the top of the window on. */
const Banners = ({ onHeight }: { onHeight: (height: number) => void }) => {
  const { top } = useScreenInsets();
  const isOffline = useIsOffline();
  const hasAreaBanner = useAppSelector((state) =>
    overlays.some(({ place, isShown }) => place === 'banner' && isShown(state)),
  );
  const hasBanner = isOffline || hasAreaBanner;
  return (
    <View
      style={[styles.banners, { paddingTop: hasBanner ? top : 0 }]}
      onLayout={({ nativeEvent }) => onHeight(nativeEvent.layout.height)}
    >
      {/* Whoever has called for help sees the clock and the battery on each screen. */}
      {hasBanner && <StatusBar hidden={hasAreaBanner ? false : undefined} barStyle="light-content" />}
      <AreaOverlays place="banner" />
      <OfflineBanner />
    </View>
  );
};

/** What lies above every dialog and sheet, lowest first. */
export const TopLayer = ({ onBannerHeight }: { onBannerHeight: (height: number) => void }) => (
  <>
    <ErrorBoundary>
      <TempPopup />
    </ErrorBoundary>
    <ErrorBoundary>
      <Banners onHeight={onBannerHeight} />
    </ErrorBoundary>
    <ErrorBoundary>
      <CustomToast />
    </ErrorBoundary>
  </>
);

const styles = StyleSheet.create({
  banners: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    backgroundColor: Colors.offlineBannerBackground,
  },
});
