import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { ErrorBoundary } from '../../components/screen/ErrorBoundary';
import { LazyScreen } from '../../components/screen/LazyScreen';
import type { PanelMotion } from '../../components/sheets/PanelMotion';
import { townColour } from '../../platform/views/townColour';
import { useIsItsTurn } from './useIsItsTurn';

const eventMap = { load: () => import('../../map/shared/EventMap').then(({ EventMap }) => EventMap) };

/** The map weighs more than all cards together, and they come to rest first. */
const settleMs = 400;

interface Props {
  /** The cards. */
  panel: PanelMotion;
  style?: StyleProp<ViewStyle>;
}

/** The map around the person, behind the cards. Where it can't be drawn, the cards stay. */
export const DashboardArdenixMap = memo(function DashboardArdenixMap({ panel, style }: Props) {
  return (
    <View style={[styles.ground, style]}>
      {useIsItsTurn(settleMs) ? (
        <ErrorBoundary>
          <LazyScreen entry={eventMap} placeholder={null} panel={panel} isDashboardScreen />
        </ErrorBoundary>
      ) : null}
    </View>
  );
});

/** The map seems to be there at once, and only its names come later. */
const styles = StyleSheet.create({ ground: { backgroundColor: townColour } });
