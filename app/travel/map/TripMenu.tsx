import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { useSingleRun } from '../../components/buttons/DisableDoubleTap';
import { AlertDialog } from '../../components/dialogs/AlertDialog';
import { Loader } from '../../components/screen/Loading';
import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { deleteItineraryDialog } from '../editor/itineraryDialogs';
import {
  getOptionItems,
  ItineraryScreenType,
  MenuOptionIds,
  setIsCollapsedForAllSegment,
} from '../editor/itineraryMenu';
import { MenuOptionsControl } from '../editor/MenuOptionsControl';
import { deleteItinerary } from '../editor/saveItinerary';

const { expandAll, collapseAll, editItinerary, deleteItinerary: deleteAll } = MenuOptionIds;

interface Props {
  isOpen: boolean;
  onClose: () => void;
}

/** What can be done with the trip on the map. A button over the map opens it. */
export const TripMenu = ({ isOpen, onClose }: Props) => {
  const dispatch = useAppDispatch();
  const isWaiting = useAppSelector((state) => state.TravelItineraryReducer.showLoader);
  const [isAsking, setIsAsking] = useState(false);
  const [remove] = useSingleRun(() => dispatch(deleteItinerary()));
  const choose = (id: number): void => {
    onClose();
    if (id === deleteAll) setIsAsking(true);
    else if (id === editItinerary)
      navigation.navigate(screenNames.CreateItinerary, { screenType: ItineraryScreenType.EDIT });
    else dispatch(setIsCollapsedForAllSegment(id === collapseAll));
  };
  const confirm = (): void => {
    setIsAsking(false);
    void remove();
  };
  return (
    <>
      {isOpen && (
        <MenuOptionsControl
          items={getOptionItems(expandAll, collapseAll, editItinerary, deleteAll)}
          style={styles.menu}
          onOptionSelected={choose}
          onClose={onClose}
        />
      )}
      <AlertDialog visible={isAsking} {...deleteItineraryDialog(confirm, () => setIsAsking(false))} />
      <Loader visible={isWaiting} />
    </>
  );
};

const styles = StyleSheet.create({ menu: { top: 110, end: 15, width: '52%' } });
