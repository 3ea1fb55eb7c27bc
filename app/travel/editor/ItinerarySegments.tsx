/*
 * Shows a trip kind by kind, with a tab for each kind it contains and the cards of the one in
 * view. The tab list and the card list both read the itinerary from the store and pass it through
 * `readKinds`, so they agree on which kind that is. A press on a tab dispatches
 * `setActivatedItineraryOption`, and the result comes back to both through their selectors.
 */
import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { Touchable } from '../../components/buttons/Touchable';
import { Colors } from '../../components/styles/Colors';
import { Margin, Padding } from '../../components/styles/sizes';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import { TRAVEL_ITINERARY_OPTIONS } from '../../core/config/Constants';
import { useScreenMemory } from '../../core/navigation/screenMemory';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { readServiceTime } from '../../core/utils/instantOf';
import { localeStrings } from '../../localization/localeStrings';
import type { TextKey } from '../../localization/types';
import { setActivatedItineraryOption, type TravelItineraryState } from '../state/TravelItineraryReducer';
import type { AccommodationUISegment, CarUISegment, JourneyTimes, UISegments, UITimeValue } from '../types';
import { AccommodationDetailsCard, CarDetailsCard, FlightDetailsCard, TrainDetailsCard } from './SegmentCard';

const { TRANSPORTATION, ACCOMMODATION, TRAIN, CAR } = TRAVEL_ITINERARY_OPTIONS;

/**
 * Ties each option to its text and to its list in the state. The order here is the order of the
 * tabs and decides which kind counts as first: a trip with hotels and trains but no flights falls
 * back to ACCOMMODATION.
 */
const kinds: readonly [TRAVEL_ITINERARY_OPTIONS, TextKey, keyof UISegments][] = [
  [TRANSPORTATION, 'transportation', 'flightSegments'],
  [ACCOMMODATION, 'AccommodationCardTitle', 'hotelSegments'],
  [TRAIN, 'train', 'trainSegments'],
  [CAR, 'car', 'carSegments'],
];

interface TabProps {
  id: string;
  text: string;
  isActive: boolean;
  onPress: () => void;
}

export const TravelTab = ({ id, text, isActive, onPress }: TabProps) => (
  <Touchable
    {...testProperties(id, true)}
    role="tab"
    aria-selected={isActive}
    style={[styles.tab, isActive && styles.activeTab]}
    onPress={onPress}
  >
    <Text kind="label" color={isActive ? 'primary' : 'labelBlackRegular'}>
      {localeStrings.inCapitals(text)}
    </Text>
  </Touchable>
);

/** A row of tabs that can be pushed aside. */
export const ItineraryOptions = ({ children }: { children: ReactNode }) => (
  <ScrollView
    horizontal
    role="tablist"
    showsHorizontalScrollIndicator={false}
    style={styles.row}
    contentContainerStyle={styles.tabs}
  >
    {children}
  </ScrollView>
);

/** The kinds that the trip has, and the one in view: the first, when the last part of the chosen one is deleted. */
const readKinds = (itinerary: TravelItineraryState) => {
  const present = kinds.filter(([, , segments]) => itinerary[segments].length > 0);
  const options = present.map(([option]) => option);
  const chosen = itinerary.activatedItineraryOption;
  // If TRAIN is chosen and the last train goes while flights remain, `shown` becomes
  // TRANSPORTATION; nothing is dispatched for it. In an empty trip `options[0]` is undefined, and
  // so is `shown`.
  return { present, shown: options.includes(chosen) ? chosen : options[0] };
};

/** One tab for each kind of segment that the itinerary has. */
export const ItineraryTypeButtonList = () => {
  const dispatch = useAppDispatch();
  const { present, shown } = readKinds(useAppSelector((state) => state.TravelItineraryReducer));
  const { recall, keep } = useScreenMemory<boolean>('hasTab');
  /** Only when the trip is opened, not when an alert that lay over it is closed. */
  const openFirst = useEffectEvent(() => {
    // An empty trip has no `present[0]`, so nothing is dispatched, yet `keep(true)` still runs.
    if (present[0] && !recall()) dispatch(setActivatedItineraryOption(present[0][0]));
    keep(true);
  });
  // The empty list ties this to mounting, so a kind added later doesn't pull the person to another
  // tab. The effect event still sees the values of the latest render.
  useEffect(() => openFirst(), []);
  return present.map(([option, text]) => (
    <TravelTab
      key={option}
      id="ItineraryButton"
      text={localeStrings[text]}
      isActive={option === shown}
      onPress={() => dispatch(setActivatedItineraryOption(option))}
    />
  ));
};

/**
 * Sorts the earlier start first: 100 against 250 gives -150. A start that is missing or 0 counts
 * as Infinity and goes last. Two of those give Infinity - Infinity, which is NaN; the final `|| 0`
 * makes them equal, and the stable sort leaves them in their old order.
 */
const byStart =
  <Segment,>(startOf: (segment: Segment) => UITimeValue | undefined) =>
  (one: Segment, other: Segment): number =>
    (startOf(one) || Infinity) - (startOf(other) || Infinity) || 0;

const byDeparture = byStart(({ departureDate }: JourneyTimes) => departureDate);
const byCheckIn = byStart(({ checkInDate }: AccommodationUISegment) => checkInDate);
/**
 * A rental carries its start as text, so it has to be read into a time before it can be compared.
 */
const byPickUp = byStart(({ startDateTimeUTC }: CarUISegment) => readServiceTime(startDateTimeUTC));

/** The cards of the chosen kind: in the editor the newest first, else in the order in which they are travelled. */
export const ItinerarySegments = ({ readonly = false }: { readonly?: boolean }) => {
  const itinerary = useAppSelector((state) => state.TravelItineraryReducer);
  const { flightSegments, hotelSegments, trainSegments, carSegments } = itinerary;
  // `sort` works in place and the array belongs to the store, hence the copy. The editor takes the
  // list as it is, so a card doesn't jump while its dates are being changed.
  const arrange = <Segment,>(segments: Segment[], compare: (one: Segment, other: Segment) => number) =>
    readonly ? [...segments].sort(compare) : segments;
  switch (readKinds(itinerary).shown) {
    case TRANSPORTATION:
      return arrange(flightSegments, byDeparture).map((item) => (
        <FlightDetailsCard key={item.id} item={item} readonly={readonly} />
      ));
    case ACCOMMODATION:
      return arrange(hotelSegments, byCheckIn).map((item) => (
        <AccommodationDetailsCard key={item.id} item={item} readonly={readonly} />
      ));
    case TRAIN:
      return arrange(trainSegments, byDeparture).map((item) => (
        <TrainDetailsCard key={item.id} item={item} readonly={readonly} />
      ));
    case CAR:
      // No `readonly` is passed, because the rental card sets it by itself in either mode.
      return arrange(carSegments, byPickUp).map((item) => <CarDetailsCard key={item.id} item={item} />);
    // Reached when the trip has no segments and `shown` is undefined.
    default:
      return null;
  }
};

/**
 * The transparent border of a tab holds the place of the coloured one, so the text doesn't shift
 * when a tab becomes active. `flexGrow: 1` on `tabs` lets a few tabs fill the row, while more of
 * them can still scroll.
 */
const styles = StyleSheet.create({
  row: { flexGrow: 0, marginTop: Margin.Medium },
  tabs: { flexGrow: 1, gap: Margin.Tiny, paddingHorizontal: Padding.Medium },
  tab: {
    minHeight: 44,
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: Padding.Medium,
    borderRadius: 10,
    borderBottomWidth: 3,
    borderBottomColor: 'transparent',
    backgroundColor: Colors.white,
  },
  activeTab: { borderBottomColor: Colors.primary },
});
