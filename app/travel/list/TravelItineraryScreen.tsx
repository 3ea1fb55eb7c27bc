import { ScrollView } from 'react-native';

import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import { useAppDispatch } from '../../core/store/useAppSelector';
import { TravelItinerary } from '../shared/TravelItinerary';
import { setShowItineraryDetails } from '../shared/travelRIReducer';

/** The current trip on a page of its own. */
export const TravelItineraryScreen = ({ navigation }: ScreenProps<'TravelItinerary'>) => {
  const dispatch = useAppDispatch();
  const close = () => {
    dispatch(setShowItineraryDetails(false));
    navigation.goBack();
  };
  return (
    <ScrollView>
      <TravelItinerary isShowHandle={false} onClose={close} />
    </ScrollView>
  );
};
