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
  ports: { getUserProfile, geocodeAddress: geoManager.geocodeAddress },
};
