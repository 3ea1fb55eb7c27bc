import { appStateManager } from '../managers/appStateManager';
import { devicePermissionManager } from '../managers/devicePermissionManager';
import { authorizationManager } from '../network/authorizationManager';
import { ports } from '../ports';
import { currentStore } from '../store/currentStore';
import { attempt } from './attempt';
import { setAppStoreVersions } from './setAppStoreVersions';
import { setEnvironment } from './setEnvironment';

const riskIntelligenceAlert = 'RiskIntelligenceAlert';

/** Opens the alert whose notification started the application. */
const openTappedAlert = async (): Promise<void> => {
  const { notificationId, notificationType } = currentStore.getState().pushReducer;
  if (notificationId) await ports.goToAlertDetail(notificationId, notificationType === riskIntelligenceAlert);
};

/** From the launch to the first screen. A step that fails is logged and the next one runs. */
export const startUp = async (): Promise<void> => {
  await attempt('push listeners', () => ports.subscribeNotifications());
  await attempt('tokens', () => authorizationManager.restoreStorage());
  await attempt('first install', () => appStateManager.checkFirstInstall());
  await attempt('notification permission', () => devicePermissionManager.getNotificationPermissions());
  await setEnvironment();
  await attempt('tapped alert', openTappedAlert);
  await attempt('store version', setAppStoreVersions);
};
