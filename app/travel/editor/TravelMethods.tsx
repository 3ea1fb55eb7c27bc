/*
 * Asks which kind of segment to add and starts it. A press closes the sheet, then `startSegment`
 * brings that kind into view, adds an empty segment to the store and goes to the editor if another
 * screen is open. The editor gets the new segment through the store and not as a navigation
 * parameter, so both dispatches come before the navigation.
 */
import { StyleSheet, View } from 'react-native';

import { Touchable } from '../../components/buttons/Touchable';
import { CustomModalV2 } from '../../components/sheets/CustomModalV2';
import { Colors } from '../../components/styles/Colors';
import { Padding } from '../../components/styles/sizes';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import { TRAVEL_ITINERARY_OPTIONS } from '../../core/config/Constants';
import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import type { AppThunk } from '../../core/store/types';
import { useAppDispatch } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { addAccommodationData, addFlightData, addTrainData } from '../state/segmentsReducer';
import { setActivatedItineraryOption } from '../state/TravelItineraryReducer';
import { getAccommodationSegment, getAirUISegment, getTrainSegment } from './setSelectedItineraryData';

/**
 * CAR is left out, so this sheet offers no way to add a rental.
 */
const { TRANSPORTATION, ACCOMMODATION, TRAIN } = TRAVEL_ITINERARY_OPTIONS;

/** What a trip can be made of. */
const TravelOptionsList = [
  {
    option: TRANSPORTATION,
    localeKey: 'transportation',
    Icon: SVGImageAssets.Airplane,
    // `id` comes after the spread, so it wins over an `id` from the builder. The builder runs on
    // each press, with no arguments, rather than once for the whole list.
    add: (id: number) => addFlightData({ ...getAirUISegment(), id }),
  },
  {
    option: ACCOMMODATION,
    localeKey: 'AccommodationCardTitle',
    Icon: SVGImageAssets.Apartment,
    add: (id: number) => addAccommodationData({ ...getAccommodationSegment(), id }),
  },
  {
    option: TRAIN,
    localeKey: 'train',
    Icon: SVGImageAssets.Train,
    add: (id: number) => addTrainData({ ...getTrainSegment(), id }),
  },
] as const;

/**
 * A union of the entries as written. `as const` keeps each `localeKey` a literal, which lets it
 * index `localeStrings` with type checking.
 */
type TravelOption = (typeof TravelOptionsList)[number];

/** Opens the editor, where it isn't open yet, with an empty card of that kind on top. */
const startSegment =
  ({ option, add }: TravelOption): AppThunk =>
  (dispatch) => {
    // Without this the new card could stay hidden behind the tab of another kind, since the card
    // list shows one kind at a time.
    dispatch(setActivatedItineraryOption(option));
    // The time in milliseconds becomes the id, by which the card is later updated, deleted and
    // keyed. It is unique as long as two segments aren't added within the same millisecond.
    dispatch(add(Date.now()));
    // When the person adds a segment from within the editor, the change in the store is enough to
    // show it.
    if (navigation.currentScreen !== screenNames.CreateItinerary)
      navigation.navigate(screenNames.CreateItinerary);
  };

/** Flies up to ask what is to be added to the trip. */
export const TravelMethods = ({ closeNewTripFlyUp }: { closeNewTripFlyUp: () => void }) => {
  const dispatch = useAppDispatch();
  // The sheet is told to close before the dispatches, so it isn't left open over the editor.
  const start = (option: TravelOption) => {
    closeNewTripFlyUp();
    dispatch(startSegment(option));
  };
  return (
    <CustomModalV2
      isCancelVisible
      headerTitle={localeStrings.createNewTrip}
      handlerClose={closeNewTripFlyUp}
      flyUpHeight="auto"
      flyUpBody={
        <View style={styles.rows}>
          {TravelOptionsList.map((option) => (
            <Touchable
              key={option.option}
              {...testProperties('createItineraryNavigation', true)}
              role="button"
              style={styles.row}
              onPress={() => start(option)}
            >
              <option.Icon width={24} height={24} />
              <Text kind="label" numberOfLines={1}>
                {localeStrings.inCapitals(localeStrings[option.localeKey])}
              </Text>
            </Touchable>
          ))}
        </View>
      }
    />
  );
};

/**
 * `paddingBottom` takes precedence over `padding`, so the last row keeps 40 below it while the
 * other sides have the medium padding.
 */
const styles = StyleSheet.create({
  rows: { gap: 12, padding: Padding.Medium, paddingBottom: 40 },
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingHorizontal: Padding.Medium,
    borderRadius: 10,
    backgroundColor: Colors.white,
    boxShadow: '0px 1px 5px rgba(0,0,0,0.25)',
  },
});
