import type { Feature } from '../core/Feature';
import { askForBackgroundPosition } from '../core/location/askForBackgroundPosition';
import { defineScreens } from '../core/navigation/ScreenEntry';
import { attempt } from '../core/utils/attempt';
import { notificationManager } from './push/notificationManager';
import { alertDetailReducer } from './shared/alertDetailReducer';
import { PushService, tellPhone } from './shared/PushService';
import { alertListReducer } from './state/alertListReducer';
import { keptAlerts } from './state/keptAlerts';
import { notificationReducer } from './state/notificationReducer';
import { pushReducer } from './state/pushReducer';

const reducers = { alertDetailReducer, alertListReducer, notificationReducer, pushReducer };

export const alertScreens = defineScreens({
  AlertList: {
    side: 'signedIn',
    load: () => import('./list/AlertListScreen').then((m) => m.AlertListScreen),
  },
  AlertDetail: { side: 'signedIn', load: () => import('./detail/AlertDetail').then((m) => m.AlertDetail) },
  AlertFollowUpCountryCode: {
    side: 'signedIn',
    load: () => import('./reply/FollowUpCountryCodeView').then((m) => m.FollowUpCountryCodeView),
  },
  // Only the developer menu leads there.
  AlertResponseFollowUp: {
    side: 'both',
    load: () => import('./reply/AlertResponseFollowUp').then((m) => m.AlertResponseFollowUp),
  },
  ConferenceBridgeNumbers: {
    side: 'signedIn',
    load: () => import('./detail/ConferenceBridgeNumbers').then((m) => m.ConferenceBridgeNumbers),
  },
});

export const alertsFeature: Feature<typeof reducers> = {
  reducers,
  kept: { alerts: keptAlerts },
  ports: {
    initPushNotification: notificationManager.initPushNotification,
    initBackgroundHandler: notificationManager.initBackgroundHandler,
    subscribeNotifications: notificationManager.subscribe,
    screenOfTap: notificationManager.screenOfTap,
    requestInbox: async () => {
      const { inboxRequest } = await import('./api/alertSources');
      inboxRequest.begin();
    },
    startGeofencing: async () => {
      await askForBackgroundPosition();
      const { GeoFenceService } = await import('./push/GeoFenceService');
      await GeoFenceService.addGeoLocationListeners();
    },
    clearGeofences: async () => {
      const { GeoFenceService } = await import('./push/GeoFenceService');
      await GeoFenceService.clearMonitoredGeofences();
    },
    getPushToken: PushService.getToken,
    tellPhone: () => void attempt('PUSH: phone', tellPhone),
  },
  sent: { answer: () => import('./reply/answerWork').then((m) => m.answerWork) },
};
