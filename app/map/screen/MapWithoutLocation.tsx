import { useCallback, useEffect, useRef } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import { Constants } from '../../core/config/Constants';
import { setLocationPermission } from '../../core/location/geoLocationReducer';
import { LocationService } from '../../core/location/LocationService';
import { onPressGoToSettings } from '../../core/location/onPressGoToSettings';
import { useAppDispatch } from '../../core/store/useAppSelector';
import { attempt } from '../../core/utils/attempt';
import { localeStrings } from '../../localization/localeStrings';
import { Mapbox } from '../shared/Mapbox';
import { homePanelHeight } from '../shared/panelHeights';
import { LocateMeButton } from './LocateMeButton';
import { mapboxStyles } from './mapboxStyles';
import { MapExit } from './MapExit';
import { MenuOptionsButton, useIsOwnTripShown } from './MenuOptionsButton';

const pollMs = 2000;

/** Opens the settings, and looks until the person comes back with the location switched on. */
const useSwitchOn = (): (() => void) => {
  const dispatch = useAppDispatch();
  const poll = useRef<ReturnType<typeof setInterval>>(undefined);
  const stop = useCallback(() => clearInterval(poll.current), []);
  useEffect(() => stop, [stop]);
  const look = async (): Promise<void> => {
    const { locationPermission } = await LocationService.getDevicePositionPermission();
    if (locationPermission !== Constants.ALLOW) return;
    stop();
    dispatch(setLocationPermission(Constants.ALLOW));
  };
  return () => {
    stop();
    poll.current = setInterval(() => void attempt('MAP: permission', look), pollMs);
    void attempt('MAP: settings', onPressGoToSettings);
  };
};

/** A still world in the dark, that asks for the location. */
export const MapWithoutLocation = ({ isDashboardScreen }: { isDashboardScreen?: boolean }) => {
  const switchOn = useSwitchOn();
  const isOwnTripShown = useIsOwnTripShown() && !isDashboardScreen;
  return (
    <View style={styles.page}>
      <Pressable {...testProperties('conDashboardNoLocation', true)} style={styles.page} onPress={switchOn}>
        <View style={styles.still}>
          <Mapbox isStill look="street" zoomLevel={1.5} animationMs={0} />
        </View>
        <View style={styles.dark} />
        <View style={[styles.prompt, isDashboardScreen ? styles.aboveCards : styles.inTheMiddle]}>
          <Text kind="notice" id="txtTurnOnLocation" color="white" style={styles.text}>
            {localeStrings.turnOnLocation}
          </Text>
        </View>
      </Pressable>
      <MapExit isDashboardScreen={isDashboardScreen} />
      <View style={mapboxStyles.rightButtonContainer}>
        {isOwnTripShown ? <MenuOptionsButton /> : <LocateMeButton disabled />}
      </View>
    </View>
  );
};

const fill = { position: 'absolute', top: 0, bottom: 0, start: 0, end: 0 } as const;
const styles = StyleSheet.create({
  page: { flex: 1 },
  /** The whole area is one button. */
  still: { ...fill, pointerEvents: 'none' },
  dark: { ...fill, backgroundColor: 'rgba(0,0,0,0.5)' },
  prompt: { position: 'absolute', start: 24, end: 24 },
  inTheMiddle: { top: '44%' },
  aboveCards: { bottom: homePanelHeight + 24 },
  text: { textAlign: 'center' },
});
