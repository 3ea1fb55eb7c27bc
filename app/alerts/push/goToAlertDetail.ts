import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import { authorizationManager } from '../../core/network/authorizationManager';
import { currentStore } from '../../core/store/currentStore';
import { featureManager } from '../../core/store/featureManager';
import { sleep } from '../../core/utils/sleep';
import { ArdenixNotificationApiService } from '../api/ArdenixNotificationApiService';
import { dispatchCloseCurrentModalPopup } from '../shared/dispatchCloseCurrentModalPopup';
import { handleRedirectHalvernEvent } from '../shared/handleRedirectHalvernEvent';
import type { AlertListItem } from '../types';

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
