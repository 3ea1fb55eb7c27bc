import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { useSingleRun } from '../../components/buttons/DisableDoubleTap';
import { AlertDialog } from '../../components/dialogs/AlertDialog';
import { Loader } from '../../components/screen/Loading';
import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { deleteItineraryDialog } from '../editor/itineraryDialogs';
import { ItineraryScreenType, MenuOptions, setIsCollapsedForAllSegment } from '../editor/itineraryMenu';
import { MenuOptionsControl } from '../editor/MenuOptionsControl';
import { deleteItinerary } from '../editor/saveItinerary';
import { toggleItinerary } from '../shared/travelRIReducer';

const { EXPAND_ALL, COLLAPSE_ALL, EDIT_ITINERARY, DELETE_ITINERARY } = MenuOptions;

const getOptionItems = () => [
  { name: localeStrings.expand, id: EXPAND_ALL },
  { name: localeStrings.collapse, id: COLLAPSE_ALL },
  { name: localeStrings.editItinerary, id: EDIT_ITINERARY },
  { name: localeStrings.deleteItinerary, id: DELETE_ITINERARY, isDestructive: true },
];

/** What can be done with the trip on the map. A button over the map opens it. */
export const TripMenu = () => {
  const dispatch = useAppDispatch();
  const isOpen = useAppSelector((state) => state.travelRIReducer.showPopup);
  const isWaiting = useAppSelector((state) => state.TravelItineraryReducer.showLoader);
  const [isAsking, setIsAsking] = useState(false);
  const [remove] = useSingleRun(() => dispatch(deleteItinerary()));
  const close = () => dispatch(toggleItinerary(false));
  const choose = (id: number): void => {
    close();
    if (id === DELETE_ITINERARY) setIsAsking(true);
    else if (id === EDIT_ITINERARY)
      void navigation.navigate(screenNames.CreateItinerary, { screenType: ItineraryScreenType.EDIT });
    else dispatch(setIsCollapsedForAllSegment(id === COLLAPSE_ALL));
  };
  const confirm = (): void => {
    setIsAsking(false);
    void remove();
  };
  return (
    <>
      {isOpen && (
        <MenuOptionsControl
          items={getOptionItems()}
          style={styles.menu}
          onOptionSelected={choose}
          onClose={close}
        />
      )}
      <AlertDialog visible={isAsking} {...deleteItineraryDialog(confirm, () => setIsAsking(false))} />
      <Loader visible={isWaiting} />
    </>
  );
};

const styles = StyleSheet.create({ menu: { top: 116, end: 16, width: '52%' } });
