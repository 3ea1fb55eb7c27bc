import type { Feature } from '../core/Feature';
import { keep } from '../core/known/keptFacts';
import { setLoad } from '../core/known/knownReducer';
import { getLocationPermission } from '../core/location/geoLocationReducer';
import { defineScreens } from '../core/navigation/ScreenEntry';
import { unfilled } from '../core/store/createReducer';
import { findInterruptedReport, forgetDraft } from './incidents/keptDraft';
import { checkInReducer } from './shared/checkInReducer';
import { newSentrelReducer } from './state/newSentrelReducer';
import { sentrelDetailReducer } from './state/sentrelDetailReducer';
import { sentrelHistoryReducer } from './state/sentrelHistoryReducer';

const reducers = {
  checkInReducer,
  sentrelReducer: unfilled,
  newSentrelReducer,
  sentrelHistoryReducer,
  sentrelDetailReducer,
};

export const checkinScreens = defineScreens({
  CheckIn: { side: 'signedIn', load: () => import('./checkIn/CheckInScreen').then((m) => m.CheckInScreen) },
  SearchLocation: {
    side: 'signedIn',
    load: () => import('./search/SearchLocationScreen').then((m) => m.SearchLocationScreen),
  },
  SelectCheckOutDate: {
    side: 'signedIn',
    load: () => import('./checkIn/SelectCheckOutDateScreen').then((m) => m.SelectCheckOutDateScreen),
  },
  Sentrel: { side: 'signedIn', load: () => import('./place/SentrelScreen').then((m) => m.SentrelScreen) },
  SentrelNewIncident: {
    side: 'signedIn',
    load: () => import('./incidents/SentrelNewIncidentScreen').then((m) => m.SentrelNewIncidentScreen),
  },
  SentrelConfirmation: {
    side: 'signedIn',
    load: () => import('./incidents/SentrelConfirmationScreen').then((m) => m.SentrelConfirmationScreen),
  },
  SentrelSuccessMessage: {
    side: 'signedIn',
    load: () => import('./incidents/SentrelSuccessMessage').then((m) => m.SentrelSuccessMessage),
  },
  SentrelHistory: {
    side: 'signedIn',
    load: () => import('./incidents/SentrelHistoryScreen').then((m) => m.SentrelHistoryScreen),
  },
  SentrelIncidentDetail: {
    side: 'signedIn',
    load: () => import('./incidents/SentrelIncidentDetailScreen').then((m) => m.SentrelIncidentDetailScreen),
  },
});

export const checkinFeature: Feature<typeof reducers> = {
  reducers,
  kept: {
    // Also that there is none: the address itself has a key of its own.
    isCheckInKnown: keep({
      read: ({ knownReducer }) => knownReducer.checkIn?.isKnown || undefined,
      restore: () => setLoad('checkIn', 'done'),
    }),
    checkInPlace: keep({
      read: ({ geoLocationReducer }) => geoLocationReducer.checkedIn,
      restore: (checkedIn) => getLocationPermission({ checkedIn }),
    }),
  },
  ports: { findInterruptedReport, forgetDraft },
  sent: {
    checkIn: () => import('./checkIn/sendCheckIn').then((m) => m.checkInWork),
    checkOut: () => import('./checkIn/sendCheckIn').then((m) => m.checkOutWork),
    report: () => import('./incidents/sendSentrel').then((m) => m.reportWork),
    photo: () => import('./incidents/sendPhotos').then((m) => m.photoWork),
  },
};
