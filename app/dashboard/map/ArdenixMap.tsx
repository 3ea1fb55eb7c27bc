import { View } from 'react-native';

import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import { EventMap } from './EventMap';
import { MapEventDetails } from './panel/MapEventDetails';

/** The whole screen is the map of what happens around the person. */
export const ArdenixMap = ({ isViewItinerary, ...params }: ScreenProps<'ArdenixMap'>) => (
  <View style={{ flex: 1 }}>
    <EventMap isViewItineraryPage={isViewItinerary} />
    <MapEventDetails {...params} />
  </View>
);
