import type { Feature } from '../core/Feature';
import { geoManager, getUserProfile } from './shared/CheckInApiService';
import { checkInReducer } from './shared/checkInReducer';
import { newSentrelReducer } from './state/newSentrelReducer';
import { sentrelDetailReducer } from './state/sentrelDetailReducer';
import { sentrelHistoryReducer } from './state/sentrelHistoryReducer';
import { sentrelReducer } from './state/sentrelReducer';

const reducers = {
  checkInReducer,
  sentrelReducer,
  newSentrelReducer,
  sentrelHistoryReducer,
  sentrelDetailReducer,
};

export const checkinFeature: Feature<typeof reducers> = {
  reducers,
  screens: {
    CheckIn: { load: () => import('./checkIn/CheckInScreen').then((m) => m.CheckInScreen) },
    SearchLocation: {
      load: () => import('./search/SearchLocationScreen').then((m) => m.SearchLocationScreen),
    },
    SelectCheckOutDate: {
      load: () => import('./checkIn/SelectCheckOutDateScreen').then((m) => m.SelectCheckOutDateScreen),
    },
    Sentrel: { load: () => import('./place/SentrelScreen').then((m) => m.SentrelScreen) },
  },
  ports: { getUserProfile, geocodeAddress: geoManager.geocodeAddress },
};
