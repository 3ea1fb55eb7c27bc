import { Pressable, StyleSheet, View } from 'react-native';

import { Button } from '../../components/buttons/Button';
import type { PanelMotion } from '../../components/sheets/PanelMotion';
import { Colors } from '../../components/styles/Colors';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import { useObservable } from '../../core/utils/observable';
import { localeStrings } from '../../localization/localeStrings';
import { Mapbox } from '../shared/Mapbox';
import { useSwitchOnLocation } from '../shared/useSwitchOnLocation';
import { findFreePart } from './flights';
import { LocateMeButton } from './LocateMeButton';
import { mapboxStyles } from './mapboxStyles';
import { MapExit } from './MapExit';
import { MenuOptionsButton, useIsOwnTripShown } from './MenuOptionsButton';
import { OverMap } from './OverMap';

interface Props {
  panel: PanelMotion;
  isDashboardScreen?: boolean;
}

/** A still world, and before it the way to a map around the person. */
export const MapWithoutLocation = ({ panel, isDashboardScreen }: Props) => {
  const switchOn = useSwitchOnLocation();
  useObservable(panel.sentTo);
  const { top, bottom } = findFreePart(panel);
  const isOwnTripShown = useIsOwnTripShown() && !isDashboardScreen;
  return (
    <View style={styles.page}>
      {/* The button in it is what a keyboard finds. */}
      <Pressable
        {...testProperties('conDashboardNoLocation', true)}
        focusable={false}
        style={styles.page}
        onPress={switchOn}
      >
        <View style={styles.still}>
          <Mapbox isStill look="street" zoomLevel={1.5} animationMs={0} />
        </View>
        <View style={styles.veil} />
        <View style={[styles.prompt, { paddingTop: top, paddingBottom: bottom }]}>
          <OverMap panel={panel} staysAtRest style={styles.card}>
            <SVGImageAssets.EventFeedTurnOnLocation width={96} height={78} />
            <View style={styles.words}>
              <Text kind="strong" id="txtTurnOnLocation">
                {localeStrings.turnOnLocation}
              </Text>
              <Button
                automationId="TurnOnLocation"
                text={localeStrings.goToSettings}
                buttonStyle={styles.button}
                handlePress={switchOn}
              />
            </View>
          </OverMap>
        </View>
      </Pressable>
      <MapExit panel={panel} isDashboardScreen={isDashboardScreen} />
      <OverMap panel={panel} style={mapboxStyles.rightButtonContainer}>
        {isOwnTripShown ? <MenuOptionsButton /> : <LocateMeButton disabled />}
      </OverMap>
    </View>
  );
};

const fill = { position: 'absolute', top: 0, bottom: 0, start: 0, end: 0 } as const;
const styles = StyleSheet.create({
  page: { flex: 1 },
  /** The whole area takes the press, too. */
  still: { ...fill, pointerEvents: 'none' },
  veil: { ...fill, backgroundColor: 'rgba(0,0,0,0.15)' },
  prompt: { ...fill, justifyContent: 'center', paddingHorizontal: 16 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderRadius: 10,
    backgroundColor: Colors.white,
    boxShadow: '0px 3px 8px rgba(0,0,0,0.3)',
  },
  words: { flex: 1 },
  button: { minHeight: 44, marginTop: 8 },
});
