import { memo, useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import type { PanelMotion } from '../../components/sheets/PanelMotion';
import { rangeWithStep } from '../../components/sheets/rangeWithStep';
import { SlidingPanel } from '../../components/sheets/SlidingPanel';
import { Colors } from '../../components/styles/Colors';
import { Height } from '../../components/styles/sizes';
import { testProperties } from '../../components/styles/testProperties';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { mapManager } from '../../map/shared/mapManager';
import { ItineraryOptions, ItinerarySegments, ItineraryTypeButtonList } from '../editor/ItinerarySegments';
import { TravelPurposeCard } from '../editor/TravelPurposeCard';
import { TripMenu } from '../map/TripMenu';
import { setViewItineraryDetailCard } from '../state/TravelItineraryReducer';
import { toggleItinerary } from './travelRIReducer';

const snapStep = 25;

/** The title of the first part. */
const titleHeight = 60;

/** So much of the panel shows when it comes up; it never goes further down: the trip, and the first of its parts. */
const useRestHeight = (headHeight: number): number => {
  const untilMeasured = 0.35 * useWindowDimensions().height;
  return headHeight ? headHeight + titleHeight + Height.RaisedHome : untilMeasured;
};

/** The map shows the trip as long as its panel is there, also when that comes back from under an alert. */
const useTripOnMap = (): void => {
  const dispatch = useAppDispatch();
  useEffect(() => {
    dispatch(setViewItineraryDetailCard(true));
    return () => {
      dispatch(setViewItineraryDetailCard(false));
      dispatch(toggleItinerary(false));
      mapManager.reset();
    };
  }, [dispatch]);
};

/** A trip that the traveller has entered, to be read over the map that shows its way. */
export const ItineraryDetailPanel = memo(function ItineraryDetailPanel({ panel }: { panel: PanelMotion }) {
  const dispatch = useAppDispatch();
  const isMenuOpen = useAppSelector((state) => state.travelRIReducer.showPopup);
  const [height, setHeight] = useState(0);
  const [headHeight, setHeadHeight] = useState(0);
  const restHeight = useRestHeight(headHeight);
  useTripOnMap();
  useEffect(() => panel.moveTo(restHeight), [panel, restHeight]);
  const measure = (next: number): void => {
    // After folding the cards, the person looks for what is left of them.
    if (next < height) panel.moveTo(restHeight);
    setHeight(next);
  };
  return (
    <>
      <SlidingPanel
        motion={panel}
        range={{ bottom: restHeight }}
        snapPoints={rangeWithStep(restHeight, restHeight + height, snapStep)}
        style={styles.column}
        onLayout={({ nativeEvent }) => measure(nativeEvent.layout.height)}
      >
        <View {...testProperties('conItineraryDetails', true)} style={styles.card}>
          <View style={styles.head} onLayout={({ nativeEvent }) => setHeadHeight(nativeEvent.layout.height)}>
            <TravelPurposeCard readonly />
            <ItineraryOptions>
              <ItineraryTypeButtonList />
            </ItineraryOptions>
          </View>
          <ItinerarySegments readonly />
        </View>
      </SlidingPanel>
      <TripMenu isOpen={isMenuOpen} onClose={() => dispatch(toggleItinerary(false))} />
    </>
  );
});

const styles = StyleSheet.create({
  /** The last card comes well above the edge of the screen. */
  column: { paddingBottom: 120 },
  head: { paddingBottom: 8 },
  card: {
    marginHorizontal: 8,
    paddingBottom: 16,
    borderRadius: 16,
    backgroundColor: Colors.dashboardBackground,
    boxShadow: '0px 5px 8px rgba(0,0,0,0.4)',
  },
});
