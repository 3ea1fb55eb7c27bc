import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import { currentStore } from '../../core/store/currentStore';
import { featureManager } from '../../core/store/featureManager';
import { ArdenixNotificationApiService } from '../api/ArdenixNotificationApiService';
import { NotificationApiService } from '../api/NotificationApiService';
import { dispatchCloseCurrentModalPopup } from '../shared/dispatchCloseCurrentModalPopup';
import { handleRedirectHalvernEvent } from '../shared/handleRedirectHalvernEvent';
import type { AlertListItem } from '../types';

const isOfCommunityService = (): boolean =>
  featureManager.IsArdenixApp || currentStore.getState().pushReducer.isPushService === true;

const loadAlert = async (id: string, isRIFeed: boolean): Promise<AlertListItem | undefined> => {
  if (isRIFeed) return { id, isRIFeed, isAutomatedAlert: true };
  const reply = await (isOfCommunityService()
    ? ArdenixNotificationApiService.ardenixGetAlertDetail(id)
    : NotificationApiService.getAlertDetail(id));
  return reply?.status === HttpStatusCode.SUCCESS ? reply.data : undefined;
};

/** Opens the alert of the notification tapped last, in place of one that is open. */
export const goToAlertDetail = async (id: string, isRIFeed: boolean): Promise<void> => {
  dispatchCloseCurrentModalPopup(true);
  try {
    const eventData = await loadAlert(id, isRIFeed);
    if (!eventData) return;
    if (navigation.currentScreen === screenNames.AlertDetail) navigation.goBack();
    const { isMapAlertsOn } = currentStore.getState().featuresReducer;
    handleRedirectHalvernEvent({ navigation, eventData, isMapAlertsOn });
  } finally {
    dispatchCloseCurrentModalPopup(false);
  }
};
