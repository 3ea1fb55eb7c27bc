import {
  convertToUIData,
  getAccommodationSegment,
  getAirUISegment,
  getCarSegment,
  getTrainSegment,
} from '../segments/convertToUIData';
import type { PortalItinerary } from '../types';
import { type SelectedItinerary, TravelItineraryAction } from './TravelItineraryReducer';

/** Opens an itinerary of the portal in the editor. Reading it takes clock and language, so it is done here. */
export const setSelectedItineraryData = (itinerary: PortalItinerary) => ({
  type: TravelItineraryAction.SET_SELECTED_ITINERARY_DATA,
  payload: {
    id: itinerary.id,
    tripName: itinerary.tripName,
    recordLocator: itinerary.recordLocator,
    flightSegments: convertToUIData(itinerary.airSegments, getAirUISegment),
    hotelSegments: convertToUIData(itinerary.hotelSegments, getAccommodationSegment),
    carSegments: convertToUIData(itinerary.carSegments, getCarSegment),
    trainSegments: convertToUIData(itinerary.railSegments, getTrainSegment),
  } satisfies SelectedItinerary,
});
