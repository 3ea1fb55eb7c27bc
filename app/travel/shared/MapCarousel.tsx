import { memo, useEffect, useEffectEvent } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { Touchable } from '../../components/buttons/Touchable';
import { Colors } from '../../components/styles/Colors';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { tripCarouselHeight } from '../../map/shared/panelHeights';
import { SnapCarousel } from '../map/SnapCarousel';
import type { RIItinerary } from '../types';
import { getTravelItineraries } from './getTravelItineraries';
import { getDisplayValue, getItineraryDate } from './itineraryValues';
import { setRITravelItinerary, setShowItineraryDetails } from './travelRIReducer';

interface CardProps {
  item: RIItinerary;
  onPress: () => void;
  isInReach: boolean;
}

const ItineraryCarouselCard = ({ item, onPress, isInReach }: CardProps) => {
  const trip = getDisplayValue(item);
  return (
    <Touchable
      {...testProperties('conTripCarouselCard', true)}
      role="button"
      aria-hidden={!isInReach}
      tabIndex={isInReach ? 0 : -1}
      style={styles.card}
      onPress={onPress}
    >
      <View style={styles.header}>
        <SVGImageAssets.FlightDetails width={24} height={24} />
        <Text kind="field" color="tripDate">
          {getItineraryDate(trip)}
        </Text>
      </View>
      <Text kind="strong" numberOfLines={1}>
        {trip.name}
      </Text>
      <Text kind="detail" numberOfLines={1}>
        {trip.address}
      </Text>
    </Touchable>
  );
};

interface Props {
  /** Shows the whole of a trip on the map. */
  onFrame: (bounds: NonNullable<RIItinerary['bounds']>) => void;
}

/** The trips, one beside the other over the map, which shows the one in the middle. */
export const MapCarousel = memo(function MapCarousel({ onFrame }: Props) {
  const dispatch = useAppDispatch();
  const itemWidth = useWindowDimensions().width - 60;
  const { itineraries, currentItinerary } = useAppSelector((state) => state.travelRIReducer);
  const accountId = useAppSelector((state) => state.profileRIReducer.accountId);
  const isHidden = useAppSelector(
    ({ travelRIReducer, riskLineReducer, mapReducer }) =>
      travelRIReducer.isItineraryDetailsShown ||
      !!riskLineReducer.selectedCountry ||
      Object.keys(mapReducer.eventDetails ?? {}).length > 0,
  );
  const start = Math.max(
    itineraries.findIndex(({ id }) => id === currentItinerary?.id),
    0,
  );
  const show = (index: number): void => {
    const trip = itineraries[index];
    if (!trip || isHidden) return;
    dispatch(setRITravelItinerary(trip.id));
    if (trip.bounds) onFrame(trip.bounds);
  };
  const showFirst = useEffectEvent(() => show(start));
  useEffect(() => showFirst(), []);
  useEffect(() => {
    // Without an answer the trips stay as they are known.
    void dispatch(getTravelItineraries(accountId));
  }, [dispatch, accountId]);
  const open = ({ id }: RIItinerary): void => {
    dispatch(setRITravelItinerary(id));
    dispatch(setShowItineraryDetails(true));
  };
  if (isHidden || itineraries.length === 0) return null;
  return (
    <View {...testProperties('conTripCarousel', true)} style={styles.carousel}>
      <SnapCarousel
        key={[itemWidth, ...itineraries.map(({ id }) => id)].join()}
        items={itineraries}
        start={start}
        itemWidth={itemWidth}
        onBeforeSnap={show}
        onPressItem={open}
        renderItem={(item, onPress, isInReach) => (
          <ItineraryCarouselCard item={item} onPress={onPress} isInReach={isInReach} />
        )}
      />
    </View>
  );
});

const cardHeight = 100;

const styles = StyleSheet.create({
  carousel: {
    position: 'absolute',
    bottom: tripCarouselHeight - cardHeight,
    start: 0,
    end: 0,
    height: cardHeight,
    pointerEvents: 'box-none',
  },
  card: {
    flex: 1,
    justifyContent: 'center',
    gap: 4,
    marginHorizontal: 6,
    paddingHorizontal: 14,
    borderRadius: 10,
    backgroundColor: Colors.white,
    boxShadow: '0px 3px 8px rgba(0,0,0,0.3)',
  },
  header: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
