import type { Feature } from '../core/Feature';
import { unfilled } from '../core/store/createReducer';
import { riskIntelligenceMiddleware } from './liveEvents/riskIntelligenceMiddleware';
import { changeGhostingLocation } from './profile/changeGhostingLocation';
import { getProfileRI } from './profile/getProfileRI';
import { eventsRIReducer } from './shared/eventsRIReducer';
import { riskLineReducer } from './shared/riskLineReducer';
import { panicAlertsRIReducer } from './state/panicAlertsRIReducer';
import { profileRIReducer } from './state/profileRIReducer';

const reducers = {
  eventsRIReducer,
  profileRIReducer,
  filtersRIReducer: unfilled,
  contactsRIReducer: unfilled,
  alertsRIReducer: unfilled,
  facilitiesRIReducer: unfilled,
  riskLineReducer,
  panicAlertsRIReducer,
};

export const riskIntelligenceFeature: Feature<typeof reducers> = {
  reducers,
  overlays: [
    {
      place: 'cover',
      // A connection doesn't always notice that its network has gone. With the next network there is a new one.
      isShown: ({ permissionsReducer, profileRIReducer, networkReducer }) =>
        permissionsReducer.featurePermissions.isRIEventOn === true &&
        profileRIReducer.accountBelongsToRI &&
        (networkReducer.isConnected === undefined || networkReducer.isConnected === true),
      load: () => import('./liveEvents/InitRIWebSocket').then((m) => m.InitRIWebSocket),
    },
  ],
  sent: {
    panic: () => import('./panic/safetyWork').then((m) => m.panicWork),
    panicPlace: () => import('./panic/safetyWork').then((m) => m.panicPlaceWork),
    safe: () => import('./panic/safetyWork').then((m) => m.safeWork),
  },
  middlewares: { riskIntelligenceMiddleware },
  ports: {
    getProfileRI,
    changeGhostingLocation,
    sendLocation: async (userId, contentKey, options) => {
      const { sendLocation } = await import('./profile/sendLocation');
      await sendLocation(userId, contentKey, options);
    },
  },
};
