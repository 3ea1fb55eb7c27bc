import { Constants } from '../../core/config/Constants';
import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import { connectionManager } from '../../core/network/connectionManager';
import type { AppThunk } from '../../core/store/types';
import { mapManager } from '../../map/shared/mapManager';
import { setSelectedItineraryData } from '../editor/setSelectedItineraryData';
import { setRITravelItinerary, setShowItineraryDetails } from '../shared/travelRIReducer';
import { setViewItineraryDetailCard } from '../state/TravelItineraryReducer';
import type { PortalItinerary } from '../types';

/** Shows a trip of the travel agency on the map, with its parts below. */
export const openAgencyTrip =
  (id: string): AppThunk =>
  (dispatch) => {
    dispatch(setRITravelItinerary(id));
    // Without a network no map opens that would show it, and take it back.
    dispatch(setShowItineraryDetails(connectionManager.isNetworkConnected));
    mapManager.setZoom(Constants.ZOOM_LEVEL_FLIGHT_LINE);
    navigation.navigate(screenNames.ArdenixMap, { shouldNavigateBack: true });
  };

const wholeWorld = 1;

/** Shows a trip that the traveller has entered, with its parts in a panel. */
export const openPortalTrip =
  (itinerary: PortalItinerary): AppThunk =>
  (dispatch) => {
    dispatch(setSelectedItineraryData(itinerary));
    dispatch(setViewItineraryDetailCard(connectionManager.isNetworkConnected));
    mapManager.setZoom(wholeWorld);
    navigation.navigate(screenNames.ArdenixMap, { shouldNavigateBack: true, isViewItinerary: true });
  };
