import { pushNotificationType } from '../../core/config/pushNotificationType';
import { bottomDrawerController } from '../../core/navigation/bottomDrawerController';
import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import { authorizationManager } from '../../core/network/authorizationManager';
import { onPushEventOpened } from '../../core/store/appReducer';
import { currentStore } from '../../core/store/currentStore';
import type { NotificationUserInfo, TappedNotification } from '../../platform/localNotifications.types';
import { checkIsNotificationExpired } from '../shared/checkIsNotificationExpired';
import { PushAlertType } from '../shared/PushAlertType';
import { afterStart, isStarting } from './afterStart';
import { goToAlertDetail } from './goToAlertDetail';

const textOf = (value: NotificationUserInfo[string]): string | undefined =>
  value === undefined || value === null ? undefined : String(value);

const isExpired = ({ alertType, expiration }: NotificationUserInfo): boolean =>
  checkIsNotificationExpired({
    dispatch: currentStore.dispatch,
    navigation,
    date: textOf(expiration),
    type: textOf(alertType),
  });

/** Opens what a tapped notification is about. */
export const handleNotificationTap = async ({ userInteraction, data }: TappedNotification): Promise<void> => {
  if (!userInteraction || isExpired(data)) return;
  await authorizationManager.restoreStorage();
  const [id, type] = [textOf(data.notificationId), textOf(data.alertType)];
  const opened = { Id: id ?? '', Type: type, IsPushService: data.isPushService === true };
  currentStore.dispatch(onPushEventOpened(opened));
  bottomDrawerController.slideDown();
  if (data.type === pushNotificationType.vizeZiduv)
    afterStart(() => navigation.navigate(screenNames.SOSTimer));
  // The start-up opens the alert itself, from what the store holds now.
  if (id && !isStarting()) await goToAlertDetail(id, type === PushAlertType.RiskIntelligenceAlert);
};
