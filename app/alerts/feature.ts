import type { Feature } from '../core/Feature';
import { askForBackgroundPosition } from '../core/managers/askForBackgroundPosition';
import {
  initBackgroundHandler,
  initPushNotification,
  screenOfTap,
  subscribeNotifications,
  unSubscribeNotifications,
} from './push/initPushNotification';
import { replyReducer } from './reply/replyReducer';
import { alertDetailReducer } from './shared/alertDetailReducer';
import { alertListReducer } from './shared/alertListReducer';
import { clearTray, setBadgeCount } from './shared/localNotificationSchedule';
import { PushService } from './shared/PushService';
import { notificationReducer } from './state/notificationReducer';
import { pushReducer } from './state/pushReducer';

const reducers = { alertDetailReducer, alertListReducer, notificationReducer, pushReducer, replyReducer };

export const alertsFeature: Feature<typeof reducers> = {
  reducers,
  screens: {
    AlertList: { load: () => import('./list/AlertListScreen').then((m) => m.AlertListScreen) },
    AlertDetail: { load: () => import('./detail/AlertDetail').then((m) => m.AlertDetail) },
    AlertFollowUpCountryCode: {
      load: () => import('./reply/FollowUpCountryCodeView').then((m) => m.FollowUpCountryCodeView),
    },
    AlertResponseFollowUp: {
      load: () => import('./reply/AlertResponseFollowUp').then((m) => m.AlertResponseFollowUp),
    },
    ConferenceBridgeNumbers: {
      load: () => import('./detail/ConferenceBridgeNumbers').then((m) => m.ConferenceBridgeNumbers),
    },
  },
  ports: {
    initPushNotification,
    initBackgroundHandler,
    subscribeNotifications,
    unSubscribeNotifications,
    screenOfTap,
    requestInbox: async () => {
      const { inboxRequest } = await import('./shared/loadNewAlerts');
      inboxRequest.begin();
    },
    checkGeofencesInBackground: async () => {
      const { checkGeofencesInBackground } = await import('./push/runHeadlessTask');
      await checkGeofencesInBackground();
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
    clearTray,
    getPushToken: PushService.getToken,
    setBadgeCount,
  },
};
