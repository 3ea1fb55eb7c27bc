import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { ErrorBoundary } from '../../components/screen/ErrorBoundary';
import { LazyScreen } from '../../components/screen/LazyScreen';
import type { PanelMotion } from '../../components/sheets/PanelMotion';
import { townColour } from '../../platform/views/townColour';
import { useIsItsTurn } from './useIsItsTurn';

const eventMap = { load: () => import('../../map/shared/EventMap').then(({ EventMap }) => EventMap) };

/** The map weighs more than all cards together, and they come to rest first. */
const settleMs = 400;

/** The map around the person, behind the cards and read after them. Where it can't be drawn, the cards stay. */
export const DashboardArdenixMap = memo(function DashboardArdenixMap({ panel }: { panel: PanelMotion }) {
  return (
    <View style={styles.ground}>
      {useIsItsTurn(settleMs) ? (
        <ErrorBoundary>
          <LazyScreen entry={eventMap} placeholder={null} panel={panel} isDashboardScreen />
        </ErrorBoundary>
      ) : null}
    </View>
  );
});

/** In this colour the map seems to be there at once, and only its names come later. */
const styles = StyleSheet.create({
  ground: { position: 'absolute', inset: 0, zIndex: -1, backgroundColor: townColour },
});
