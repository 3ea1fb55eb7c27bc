import type { Feature } from '../core/Feature';
import { defineScreens } from '../core/navigation/ScreenEntry';
import { travelRIReducer } from './shared/travelRIReducer';
import { PlacesReducer } from './state/PlacesReducer';
import { TravelItineraryReducer } from './state/TravelItineraryReducer';

const reducers = { travelRIReducer, TravelItineraryReducer, PlacesReducer };

export const travelScreens = defineScreens({
  CreateItinerary: {
    side: 'signedIn',
    load: () => import('./editor/CreateItineraryScreen').then((m) => m.CreateItineraryScreen),
  },
  Travel: { side: 'signedIn', load: () => import('./list/TravelScreen').then((m) => m.TravelScreen) },
  TravelItinerary: {
    side: 'signedIn',
    load: () => import('./list/TravelItineraryScreen').then((m) => m.TravelItineraryScreen),
  },
});

export const travelFeature: Feature<typeof reducers> = {
  reducers,
};
