import type { Feature } from '../core/Feature';
import { TravelItineraryReducer } from './shared/TravelItineraryReducer';
import { travelRIReducer } from './shared/travelRIReducer';
import { PlacesReducer } from './state/PlacesReducer';

const reducers = { travelRIReducer, TravelItineraryReducer, PlacesReducer };

export const travelFeature: Feature<typeof reducers> = {
  reducers,
  screens: {
    CreateItinerary: {
      load: () => import('./editor/CreateItineraryScreen').then((m) => m.CreateItineraryScreen),
    },
    Travel: { load: () => import('./list/TravelScreen').then((m) => m.TravelScreen) },
  },
};
