import { pushNotificationType } from '../../core/config/FeatureType';
import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { bottomDrawerController, navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import { authorizationManager } from '../../core/network/authorizationManager';
import { onPushEventOpened } from '../../core/store/appReducer';
import { currentStore } from '../../core/store/currentStore';
import { featureManager } from '../../core/store/featureManager';
import { sleep } from '../../core/utils/withTimeout';
import type { NotificationUserInfo, TappedNotification } from '../../platform/localNotifications.types';
import { ArdenixNotificationApiService } from '../api/ArdenixNotificationApiService';
import { checkIsNotificationExpired } from '../shared/checkIsNotificationExpired';
import { dispatchCloseCurrentModalPopup } from '../shared/dispatchCloseCurrentModalPopup';
import { handleRedirectHalvernEvent } from '../shared/handleRedirectHalvernEvent';
import { PushAlertType } from '../shared/PushAlertType';
import type { AlertListItem } from '../types';

const firstScreens: readonly string[] = ['', screenNames.LoadingScreen];

/** The start-up still chooses the first screen: what opens now would be thrown away. */
const isStarting = (): boolean => firstScreens.includes(navigation.currentScreen);

/** Runs at once, or as soon as the first screen is there. */
const afterStart = (action: () => void): void => {
  if (!isStarting()) return action();
  const onScreen = (name: string): void => {
    if (firstScreens.includes(name)) return;
    navigation.unsubscribe(onScreen);
    setTimeout(action);
  };
  return navigation.subscribe(onScreen);
};

/** An event of the community opens on the map, which wants the whole of it. */
const loadEvent = async (id: string): Promise<AlertListItem | undefined> => {
  const reply = await ArdenixNotificationApiService.ardenixGetAlertDetail(id);
  return reply?.status === HttpStatusCode.SUCCESS ? reply.data : undefined;
};

/** What the inbox knows of the alert. Its own screen loads the rest, and tells when that fails. */
const findAlert = (id: string): AlertListItem => {
  const { alertListReducer, pushReducer } = currentStore.getState();
  const known = alertListReducer.alerts.find((alert) => String(alert.id) === id);
  return known ?? { id, isPushService: pushReducer.isPushService === true };
};

const getEventData = async (id: string, isRIFeed: boolean): Promise<AlertListItem | undefined> => {
  if (isRIFeed) return { id, isRIFeed, isAutomatedAlert: true };
  return featureManager.IsArdenixApp ? loadEvent(id) : findAlert(id);
};

/** Opens the alert of the notification tapped last, in place of one that is open. The sign-in comes first. */
export const goToAlertDetail = async (id: string, isRIFeed: boolean): Promise<void> => {
  if (!authorizationManager.accessToken) return;
  dispatchCloseCurrentModalPopup(true);
  try {
    // The dialogs close with the next drawing.
    await sleep(0);
    const eventData = await getEventData(id, isRIFeed);
    if (!eventData) return;
    if (navigation.currentScreen === screenNames.AlertDetail) navigation.goBack();
    const { isMapAlertsOn } = currentStore.getState().featuresReducer;
    handleRedirectHalvernEvent({ navigation, eventData, isMapAlertsOn });
  } finally {
    dispatchCloseCurrentModalPopup(false);
  }
};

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
