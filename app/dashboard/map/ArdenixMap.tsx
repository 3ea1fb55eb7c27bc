import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import { EventMap } from './EventMap';

/** The whole screen is the map of what happens around the person. */
export const ArdenixMap = ({ isViewItinerary }: ScreenProps<'ArdenixMap'>) => (
  <EventMap isViewItineraryPage={isViewItinerary} />
);
