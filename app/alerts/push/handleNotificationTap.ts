import { pushNotificationType } from '../../core/config/FeatureType';
import { navigateTo, navigationRef } from '../../core/navigation/dispatchNavigation';
import { bottomDrawerController, navigation } from '../../core/navigation/navigation';
import type { RouteParamKeys } from '../../core/navigation/RouteParamKeys';
import type { ScreenRoute } from '../../core/navigation/ScreenEntry';
import { type ScreenName, screenNames } from '../../core/navigation/screenNames';
import { authorizationManager } from '../../core/network/authorizationManager';
import { connectionManager } from '../../core/network/connectionManager';
import { dataOf } from '../../core/network/judgeReply';
import { session } from '../../core/session/session';
import { ownerOf } from '../../core/session/sessionReducer';
import { onPushEventOpened } from '../../core/store/appReducer';
import { currentStore } from '../../core/store/currentStore';
import { featureManager } from '../../core/store/featureManager';
import { attempt } from '../../core/utils/attempt';
import { sleep, withTimeout } from '../../core/utils/withTimeout';
import { getFeedEventsSuccess } from '../../map/shared/eventFeedReducer';
import type { TappedNotification } from '../../platform/messages/localNotifications.types';
import { alertSources } from '../api/alertSources';
import { ArdenixNotificationApiService } from '../api/ArdenixNotificationApiService';
import { alertRequest } from '../detail/showAlert';
import {
  checkIsNotificationExpired,
  dispatchCloseCurrentModalPopup,
  expiredEvent,
  handleRedirectHalvernEvent,
} from '../shared/handleRedirectHalvernEvent';
import { clearNotification } from '../shared/localNotificationSchedule';
import {
  type AlertId,
  type CommunityEvent,
  isSameAlert,
  type KnownAlert,
  PushAlertType,
  sourceOf,
} from '../types';
import { readUserInfo } from './notifiedAlert';

type Navigation = Pick<typeof navigation, 'navigate' | 'setParams' | 'currentScreen' | 'goBack'>;

/** What the last tap asked for. A start, a sign-in or a lost network may have to end before it can open. */
interface Wish {
  screen: ScreenName;
  open: (to: Navigation) => void | Promise<void>;
  /** Whose notification it was: the phone keeps the profile of the last sign-in. */
  person: string | undefined;
  /** The phone holds enough of it to show without a network. */
  isOnPhone?: boolean;
  /** Its screen has to be found out. */
  isUndecided?: boolean;
  isOpen?: boolean;
}

let wish: Wish | undefined;

const navigators: readonly (string | undefined)[] = [undefined, screenNames.BottomTabNavigator];

/** A signed-in person's screens are up, so that something can open on top of them. */
const hasScreens = (): boolean =>
  Boolean(authorizationManager.accessToken) &&
  navigationRef.isReady() &&
  navigationRef.getRootState()?.routes.at(-1)?.name === screenNames.BottomTabNavigator &&
  !navigators.includes(navigationRef.getCurrentRoute()?.name);

const needsNetwork = ({ isOnPhone }: Wish): boolean => !isOnPhone && !connectionManager.isNetworkConnected;

const openWish = async (): Promise<void> => {
  if (!wish || wish.isOpen || !hasScreens()) return;
  if (needsNetwork(wish)) return navigation.dispatch(navigateTo(screenNames.Offline));
  wish.isOpen = true;
  if (wish.person === ownerOf(session.current)) await wish.open(navigation);
};

/** Whether its person has gone on from there, or from the page on which they were to wait for the network. */
const isOver = (done: Wish, name: string): boolean => {
  // Events and reports open on the map.
  if (done.isOpen) return name !== done.screen && name !== screenNames.ArdenixMap;
  return needsNetwork(done) && name !== screenNames.Offline;
};

/** A wish that its session has ended on comes again with the next one. */
const onScreen = (name: string): void => {
  if (!wish) return;
  if (!authorizationManager.accessToken) wish.isOpen = false;
  else if (isOver(wish, name)) wish = undefined;
  else setTimeout(() => void attempt('NOTIFICATION', openWish));
};

const openWhenPossible = async (todo: Omit<Wish, 'person' | 'isOpen'>): Promise<void> => {
  wish = { ...todo, person: ownerOf(session.current) };
  navigation.subscribe(onScreen);
  await openWish();
};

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

/** Its message doesn't say whether risk intelligence asks a question or has a report, which opens on the map. */
const findRiskAlert = async (alert: KnownAlert): Promise<KnownAlert | undefined> =>
  dataOf(await alertSources.riskIntelligence.load(alert, currentStore.getState()));

/** The community's events and what risk intelligence has to say are looked up before anybody knows their screen. */
const isUndecided = (alert: KnownAlert): boolean =>
  alert.isAutomatedAlert === undefined &&
  sourceOf(alert) === (featureManager.IsArdenixApp ? 'community' : 'riskIntelligence');

/** What the inbox, the feed or the service has of a tapped alert may be more than its notification has told. */
const complete = async (told: KnownAlert): Promise<KnownAlert | CommunityEvent> => {
  const { alerts } = currentStore.getState().alertListReducer;
  const known = alerts.find((alert) => isSameAlert(alert, told)) ?? told;
  if (!isUndecided(known)) return known;
  const finding = featureManager.IsArdenixApp ? findEvent(known.id) : findRiskAlert(known);
  return (await withTimeout(finding, patienceMs).catch(() => undefined)) ?? known;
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

const openAlert = async (told: KnownAlert, to: Navigation): Promise<void> => {
  if (isShown(told)) return;
  dispatchCloseCurrentModalPopup(true);
  try {
    // The dialogs close with the next drawing.
    await sleep(0);
    const eventData = await complete(told);
    if (eventData !== told) await attempt('NOTIFICATION: tray', () => clearNotification(told));
    if (isPast(eventData, told.alertType)) return;
    if (to.currentScreen === screenNames.AlertDetail) to.goBack();
    const { isMapAlertsOn } = currentStore.getState().featuresReducer;
    handleRedirectHalvernEvent({ navigation: to, eventData, isMapAlertsOn });
  } finally {
    dispatchCloseCurrentModalPopup(false);
  }
};

/**
 * Opens the alert of the notification tapped last, in place of one that is open. Without a sign-in it opens as soon as its
 * person has one; without a network with its text alone.
 */
export const goToAlertDetail = (alert: KnownAlert): Promise<void> =>
  openWhenPossible({
    screen: screenNames.AlertDetail,
    open: (to) => openAlert(alert, to),
    isOnPhone: true,
    isUndecided: isUndecided(alert),
  });

/**
 * What the last tap asked for, as the screen that a start begins with; its alert is on the way when this ends. One whose
 * screen nobody knows yet opens later.
 */
export const takeWish = async (): Promise<ScreenRoute | undefined> => {
  if (!wish || wish.isUndecided || wish.person !== ownerOf(session.current)) return undefined;
  wish.isOpen = true;
  const routes: ScreenRoute[] = [];
  const navigate: Navigation['navigate'] = (name, ...[params]) => void routes.push({ name, params });
  await wish.open({ ...navigation, currentScreen: '', navigate });
  const [route] = routes;
  if (route?.name === screenNames.AlertDetail) {
    const { alertId: id, alert = { id } } = route.params as RouteParamKeys['AlertDetail'];
    alertRequest.begin(alert);
  }
  return route;
};

/** Opens what a tapped notification is about. */
export const handleNotificationTap = async ({ userInteraction, data }: TappedNotification): Promise<void> => {
  if (!userInteraction) return;
  await authorizationManager.restoreStorage();
  const alert = readUserInfo(data);
  currentStore.dispatch(onPushEventOpened({ Id: String(alert?.id ?? ''), Type: alert?.alertType }));
  bottomDrawerController.slideDown();
  if (data.type === pushNotificationType.vizeZiduv)
    await openWhenPossible({
      screen: screenNames.SOSTimer,
      open: (to) => to.navigate(screenNames.SOSTimer),
    });
  if (alert) await goToAlertDetail(alert);
};
