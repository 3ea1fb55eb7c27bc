import { View } from 'react-native';

import { LazyScreen } from '../../components/screen/LazyScreen';
import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import { MapEventDetails } from '../panel/MapEventDetails';
import { EventMap } from '../shared/EventMap';
import { useIsOwnTripShown } from './MenuOptionsButton';

const tripPanel = {
  load: () => import('../../travel/shared/ItineraryDetailPanel').then((m) => m.ItineraryDetailPanel),
};

/** The whole screen is the map of what happens around the person, or of a trip that they have entered. */
export const ArdenixMap = ({ isViewItinerary, ...params }: ScreenProps<'ArdenixMap'>) => {
  const isOwnTripShown = useIsOwnTripShown();
  return (
    <View style={{ flex: 1 }}>
      <EventMap isViewItineraryPage={isViewItinerary} />
      {isOwnTripShown || isViewItinerary ? (
        <LazyScreen entry={tripPanel} placeholder={null} />
      ) : (
        <MapEventDetails {...params} />
      )}
    </View>
  );
};
