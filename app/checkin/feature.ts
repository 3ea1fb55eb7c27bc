import { Constants } from '../core/config/Constants';
import type { Feature } from '../core/Feature';
import { keyValueStorage } from '../platform/keyValueStorage';
import { geoManager, getUserProfile } from './shared/CheckInApiService';
import { checkInReducer } from './shared/checkInReducer';
import { newSentrelReducer } from './state/newSentrelReducer';
import { sentrelDetailReducer } from './state/sentrelDetailReducer';
import { sentrelHistoryReducer } from './state/sentrelHistoryReducer';
import { sentrelReducer } from './state/sentrelReducer';

/** Mostly there are none. */
const sendWaitingPhotos = async (): Promise<void> => {
  if (!(await keyValueStorage.get(Constants.WAITING_PHOTOS))) return;
  const sending = await import('./incidents/sendPhotos');
  await sending.sendWaitingPhotos();
};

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
    SentrelNewIncident: {
      load: () => import('./incidents/SentrelNewIncidentScreen').then((m) => m.SentrelNewIncidentScreen),
    },
    SentrelConfirmation: {
      load: () => import('./incidents/SentrelConfirmationScreen').then((m) => m.SentrelConfirmationScreen),
    },
    SentrelHistory: {
      load: () => import('./incidents/SentrelHistoryScreen').then((m) => m.SentrelHistoryScreen),
    },
    SentrelIncidentDetail: {
      load: () =>
        import('./incidents/SentrelIncidentDetailScreen').then((m) => m.SentrelIncidentDetailScreen),
    },
  },
  ports: { getUserProfile, geocodeAddress: geoManager.geocodeAddress, sendWaitingPhotos },
};
