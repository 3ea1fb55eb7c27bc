import { pushNotificationType } from '../../core/config/FeatureType';
import { isRootResetDropped, navigateTo, navigationRef } from '../../core/navigation/dispatchNavigation';
import { bottomDrawerController, navigation } from '../../core/navigation/navigation';
import type { ScreenRoute } from '../../core/navigation/ScreenEntry';
import { screenNames } from '../../core/navigation/screenNames';
import { authorizationManager } from '../../core/network/authorizationManager';
import { connectionManager } from '../../core/network/connectionManager';
import { dataOf } from '../../core/network/judgeReply';
import { session } from '../../core/session/session';
import { ownerOf } from '../../core/session/sessionReducer';
import { onPushEventOpened } from '../../core/store/appReducer';
import { currentStore } from '../../core/store/currentStore';
import { featureManager } from '../../core/store/featureManager';
import { dispatchCloseCurrentModalPopup } from '../../core/store/modalActions';
import { attempt } from '../../core/utils/attempt';
import { createTurns } from '../../core/utils/createTurns';
import { sleep, withTimeout } from '../../core/utils/withTimeout';
import { getFeedEventsSuccess } from '../../map/shared/eventFeedReducer';
import type { TappedNotification } from '../../platform/messages/localNotifications.types';
import { alertSources } from '../api/alertSources';
import { ArdenixNotificationApiService } from '../api/ArdenixNotificationApiService';
import { alertLoad } from '../detail/showAlert';
import {
  checkIsNotificationExpired,
  expiredEvent,
  handleRedirectHalvernEvent,
  screenOf,
} from '../shared/handleRedirectHalvernEvent';
import {
  type AlertId,
  type CommunityEvent,
  isSameAlert,
  type KnownAlert,
  PushAlertType,
  sourceOf,
} from '../types';
import { clearNotification } from './clearNotification';
import { readUserInfo } from './notifiedAlert';

/** What the last tap asked for. A start, a sign-in or a lost network may have to end before it can open. */
interface Wish {
  /** What its notification has told. Without an alert it was the timer's reminder. */
  alert?: KnownAlert;
  /** Whose notification it was: the phone keeps the profile of the last sign-in. */
  person: string | undefined;
  /** No other notification was tapped since. */
  isLast: () => boolean;
  isOpen?: boolean;
}

let wish: Wish | undefined;
const beginWish = createTurns();

const navigators: readonly (string | undefined)[] = [undefined, screenNames.BottomTabNavigator];

/** A signed-in person's screens are up, so that something can open on top of them. */
const hasScreens = (): boolean =>
  Boolean(authorizationManager.accessToken) &&
  navigationRef.isReady() &&
  navigationRef.getRootState()?.routes.at(-1)?.name === screenNames.BottomTabNavigator &&
  !navigators.includes(navigationRef.getCurrentRoute()?.name);

/** The offline screen lies over the person's screens, and they could go back from there. */
const areBelowOfflineScreen = (): boolean =>
  Boolean(authorizationManager.accessToken) &&
  !connectionManager.isNetworkConnected &&
  navigation.currentScreen === screenNames.Offline &&
  !isRootResetDropped();

/** The timer needs a network. An alert doesn't: the phone has its text. */
const needsNetwork = ({ alert }: Wish): boolean => !alert && !connectionManager.isNetworkConnected;

/** Nobody waits any longer to learn where an alert opens: its own screen has the text at once. */
const patienceMs = 2500;

/** The feed draws the marker and area of an event: only then can it be selected. */
const findEvent = async (id: AlertId): Promise<CommunityEvent | undefined> => {
  const listed = () => currentStore.getState().eventFeedReducer.feedEvents[id] as CommunityEvent | undefined;
  if (listed()) return listed();
  const event = dataOf(await ArdenixNotificationApiService.ardenixGetEvent(id));
  if (event) currentStore.dispatch(getFeedEventsSuccess([event]));
  return listed();
};

/** The message of an alert doesn't say whether risk intelligence asks a question or has a report, which opens on the map. */
const findRiskAlert = async (alert: KnownAlert): Promise<KnownAlert | undefined> =>
  dataOf(await alertSources.riskIntelligence.load(alert, currentStore.getState()));

/** The community's events and what risk intelligence has to say are looked up before anybody knows their screen. */
const isUndecided = (alert: KnownAlert): boolean =>
  alert.isAutomatedAlert === undefined &&
  sourceOf(alert) === (featureManager.IsArdenixApp ? 'community' : 'riskIntelligence');

const lookUp = (alert: KnownAlert): Promise<KnownAlert | CommunityEvent | undefined> =>
  withTimeout(featureManager.IsArdenixApp ? findEvent(alert.id) : findRiskAlert(alert), patienceMs);

/**
 * The inbox, the feed or the service may have more of a tapped alert than its notification has told. Then nobody needs that
 * any more, and it leaves the tray.
 */
const complete = async (told: KnownAlert): Promise<KnownAlert | CommunityEvent> => {
  const { alerts } = currentStore.getState().alertListReducer;
  const known = alerts.find((alert) => isSameAlert(alert, told)) ?? told;
  const found = isUndecided(known) ? await lookUp(known).catch(() => undefined) : undefined;
  const alert = found ?? known;
  if (alert !== told) await attempt('NOTIFICATION: tray', () => clearNotification(told));
  return alert;
};

const isShown = (alert: KnownAlert): boolean => {
  if (navigation.currentScreen !== screenNames.AlertDetail) return false;
  const shown = navigation.getParam<KnownAlert>('alert');
  return shown !== undefined && isSameAlert(shown, alert);
};

const weatherKinds: readonly (string | undefined)[] = [
  PushAlertType.Weather,
  PushAlertType.WeatherGeneral,
  PushAlertType.WeatherEmergency,
];

/** Whether an event is over, which the person is told. Any other alert can be read at any time. */
const isPast = (alert: KnownAlert | CommunityEvent, kind: string | undefined): boolean => {
  if (!('expireTimeLocal' in alert)) return false;
  const type = weatherKinds.includes(kind) ? PushAlertType.WeatherGeneral : PushAlertType.ArdenixGeneral;
  const { dispatch } = currentStore;
  const date = alert.expireTimeLocal;
  return checkIsNotificationExpired({ dispatch, navigation, date, type, callback: expiredEvent });
};

const openAlert = async (told: KnownAlert, isLast: Wish['isLast']): Promise<void> => {
  if (isShown(told)) return;
  dispatchCloseCurrentModalPopup(true);
  try {
    // The dialogs close with the next drawing.
    await sleep(0);
    const eventData = await complete(told);
    if (!isLast()) return;
    if (isPast(eventData, told.alertType)) return;
    if (navigation.currentScreen === screenNames.AlertDetail) navigation.goBack();
    const { isMapAlertsOn } = currentStore.getState().featuresReducer;
    handleRedirectHalvernEvent({ navigation, eventData, isMapAlertsOn });
  } finally {
    dispatchCloseCurrentModalPopup(false);
  }
};

const openWish = async (): Promise<void> => {
  if (!wish || wish.isOpen) return;
  // An alert opens as soon as the screen below is there.
  if (wish.alert && areBelowOfflineScreen()) return navigation.goBack();
  if (!hasScreens()) return;
  if (needsNetwork(wish)) return navigation.dispatch(navigateTo(screenNames.Offline));
  wish.isOpen = true;
  if (wish.person !== ownerOf(session.current)) return;
  if (wish.alert) await openAlert(wish.alert, wish.isLast);
  else navigation.navigate(screenNames.SOSTimer);
};

/** Whether the person has gone on from what they had tapped, or from the page on which they were to wait for the network. */
const hasGoneOn = (done: Wish, name: string): boolean => {
  const own = done.alert ? screenNames.AlertDetail : screenNames.SOSTimer;
  // Events and reports open on the map.
  if (done.isOpen) return name !== own && name !== screenNames.ArdenixMap;
  return needsNetwork(done) && name !== screenNames.Offline;
};

/** When the session ends over it, what was tapped opens again after the next sign-in. */
const onScreen = (name: string): void => {
  if (!wish) return;
  if (!authorizationManager.accessToken) wish.isOpen = false;
  else if (hasGoneOn(wish, name)) wish = undefined;
  else setTimeout(() => void attempt('NOTIFICATION', openWish));
};

const openWhenPossible = async (alert?: KnownAlert): Promise<void> => {
  wish = { alert, person: ownerOf(session.current), isLast: beginWish() };
  navigation.subscribe(onScreen);
  await openWish();
};

/**
 * Opens the alert of the notification tapped last, in place of one that is open. Without a sign-in it opens as soon as its
 * person has one; without a network with its text alone.
 */
export const goToAlertDetail = (alert: KnownAlert): Promise<void> => openWhenPossible(alert);

/**
 * What the last tap asked for, as the screen that a start begins with; its alert is on the way when this ends. One whose
 * screen nobody knows yet opens later.
 */
export const takeWish = async (): Promise<ScreenRoute | undefined> => {
  if (!wish || wish.isOpen || wish.person !== ownerOf(session.current)) return undefined;
  if (wish.alert && isUndecided(wish.alert)) return undefined;
  wish.isOpen = true;
  if (!wish.alert) return { name: screenNames.SOSTimer };
  const alert = await complete(wish.alert);
  const screen = screenOf(alert, currentStore.getState().featuresReducer.isMapAlertsOn);
  if (screen.name === screenNames.AlertDetail) alertLoad.begin(alert);
  return screen;
};

/** Opens what a tapped notification is about. */
export const handleNotificationTap = async ({ userInteraction, data }: TappedNotification): Promise<void> => {
  if (!userInteraction) return;
  const alert = readUserInfo(data);
  currentStore.dispatch(onPushEventOpened({ Id: String(alert?.id ?? ''), Type: alert?.alertType }));
  bottomDrawerController.slideDown();
  if (data.type === pushNotificationType.vizeZiduv) await openWhenPossible();
  if (alert) await goToAlertDetail(alert);
};
