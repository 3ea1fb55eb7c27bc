import type { Feature } from '../core/Feature';
import { keep } from '../core/known/keptFacts';
import { changeGhostLocation } from '../core/settings/settingsReducer';
import { riskIntelligenceMiddleware } from './liveEvents/riskIntelligenceMiddleware';
import { changeGhostingLocation } from './profile/changeGhostingLocation';
import { renewRiskToken } from './profile/renewRiskToken';
import { eventsRIReducer } from './shared/eventsRIReducer';
import { riskLineReducer } from './shared/riskLineReducer';
import { alertsRIReducer } from './state/alertsRIReducer';
import { contactsRIReducer } from './state/contactsRIReducer';
import { facilitiesRIReducer } from './state/facilitiesRIReducer';
import { filtersRIReducer } from './state/filtersRIReducer';
import { profileRIReducer, restoreRIProfile } from './state/profileRIReducer';

const reducers = {
  eventsRIReducer,
  profileRIReducer,
  filtersRIReducer,
  contactsRIReducer,
  alertsRIReducer,
  facilitiesRIReducer,
  riskLineReducer,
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
  kept: {
    riskAccount: keep({
      // Also that there is none.
      read: ({ profileRIReducer: profile, knownReducer }) =>
        profile.id || knownReducer.riskAccount?.isKnown ? profile : undefined,
      restore: restoreRIProfile,
    }),
    isHidden: keep({
      read: (state) => state.settingsReducer.allowGhosting,
      restore: (ghosting) => changeGhostLocation({ ghosting }),
    }),
  },
  sent: {
    ghosting: () => import('./profile/changeGhostingLocation').then((m) => m.ghostingWork),
  },
  middlewares: { riskIntelligenceMiddleware },
  ports: {
    renewRiskToken,
    changeGhostingLocation,
    sendLocation: async (userId, contentKey, options) => {
      const { sendLocation } = await import('./shared/sendLocation');
      await sendLocation(userId, contentKey, options);
    },
  },
};
