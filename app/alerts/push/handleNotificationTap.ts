import type { UserDetails } from '../../auth/types';
import { showToast } from '../../components/toast/toasts';
import { pushNotificationType } from '../../core/config/FeatureType';
import { StorageKeys } from '../../core/config/StorageKeys';
import { navigateTo, navigationRef } from '../../core/navigation/dispatchNavigation';
import { bottomDrawerController, navigation } from '../../core/navigation/navigation';
import type { RouteParamKeys } from '../../core/navigation/RouteParamKeys';
import type { ScreenRoute } from '../../core/navigation/ScreenEntry';
import { type ScreenName, screenNames } from '../../core/navigation/screenNames';
import { authorizationManager } from '../../core/network/authorizationManager';
import { connectionManager } from '../../core/network/connectionManager';
import { readStoredJson } from '../../core/settings/readStoredJson';
import { onPushEventOpened } from '../../core/store/appReducer';
import { currentStore } from '../../core/store/currentStore';
import { featureManager } from '../../core/store/featureManager';
import { attempt } from '../../core/utils/attempt';
import { sleep } from '../../core/utils/withTimeout';
import { localeStrings } from '../../localization/localeStrings';
import { getFeedEventsSuccess } from '../../map/shared/eventFeedReducer';
import type {
  NotificationUserInfo,
  TappedNotification,
} from '../../platform/messages/localNotifications.types';
import { ArdenixNotificationApiService } from '../api/ArdenixNotificationApiService';
import { alertRequest } from '../detail/showAlert';
import {
  checkIsNotificationExpired,
  dispatchCloseCurrentModalPopup,
  expiredEvent,
  handleRedirectHalvernEvent,
} from '../shared/handleRedirectHalvernEvent';
import { type CommunityEvent, type KnownAlert, PushAlertType } from '../types';

type Navigation = Pick<typeof navigation, 'navigate' | 'setParams' | 'currentScreen' | 'goBack'>;

/** What the last tap asked for. A start, a sign-in or a lost network may have to end before it can open. */
interface Wish {
  screen: ScreenName;
  open: (to: Navigation) => void | Promise<void>;
  /** Whose notification it was: the phone keeps the profile of the last sign-in. */
  person: string | undefined;
  /** The phone holds enough of it to show without a network. */
  isOnPhone?: boolean;
  isOpen?: boolean;
}

let wish: Wish | undefined;

const readPerson = async (): Promise<string | undefined> =>
  (await readStoredJson<UserDetails>(StorageKeys.USER_DETAILS).catch(() => undefined))?.id;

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
  if (wish.person === (await readPerson())) await wish.open(navigation);
};

/** Whether its person has gone on from there, or from the page on which they were to wait for the network. */
const isOver = (done: Wish, name: string): boolean =>
  done.isOpen ? name !== done.screen : needsNetwork(done) && name !== screenNames.Offline;

/** A wish that its session has ended on comes again with the next one. */
const onScreen = (name: string): void => {
  if (!wish) return;
  if (!authorizationManager.accessToken) wish.isOpen = false;
  else if (isOver(wish, name)) wish = undefined;
  else setTimeout(() => void attempt('NOTIFICATION', openWish));
};

const openWhenPossible = async (todo: Pick<Wish, 'screen' | 'open' | 'isOnPhone'>): Promise<void> => {
  wish = { ...todo, person: await readPerson() };
  navigation.subscribe(onScreen);
  await openWish();
};

/** An event of the community opens on the map. The feed draws its marker and area there: only then can it be selected. */
const loadEvent = async (id: string): Promise<KnownAlert | undefined> => {
  const event = (await ArdenixNotificationApiService.ardenixGetAlertDetail(id))?.data;
  if (!event || !('detailKey' in event)) return void showToast('error', localeStrings.genericErrorMessage);
  currentStore.dispatch(getFeedEventsSuccess([event]));
  const drawn = currentStore.getState().eventFeedReducer.feedEvents[event.id];
  const selection: CommunityEvent = { ...event, collectionType: drawn?.collectionType };
  return selection;
};

/** The text of a tapped notification. */
type Told = Pick<KnownAlert, 'title' | 'message'>;

/** What the inbox or the notification says of the alert. Its own screen loads the rest, and tells when that fails. */
const findAlert = (id: string, told?: Told): KnownAlert => {
  const { alertListReducer, pushReducer } = currentStore.getState();
  const known = alertListReducer.alerts.find((alert) => String(alert.id) === id);
  return known ?? { ...told, id, isPushService: pushReducer.isPushService === true };
};

const getEventData = async (id: string, isRIFeed: boolean, told?: Told): Promise<KnownAlert | undefined> => {
  if (isRIFeed) return { id, isRIFeed, isAutomatedAlert: true };
  return featureManager.IsArdenixApp ? loadEvent(id) : findAlert(id, told);
};

const isShown = (id: string): boolean =>
  navigation.currentScreen === screenNames.AlertDetail && String(navigation.getParam('alertId')) === id;

const openAlert = async (id: string, isRIFeed: boolean, to: Navigation, told?: Told): Promise<void> => {
  if (isShown(id)) return;
  dispatchCloseCurrentModalPopup(true);
  try {
    // The dialogs close with the next drawing.
    await sleep(0);
    const eventData = await getEventData(id, isRIFeed, told);
    if (!eventData) return;
    if (to.currentScreen === screenNames.AlertDetail) to.goBack();
    const { isMapAlertsOn } = currentStore.getState().featuresReducer;
    handleRedirectHalvernEvent({ navigation: to, eventData, isMapAlertsOn });
  } finally {
    dispatchCloseCurrentModalPopup(false);
  }
};

/** On its own screen an alert shows at least the text of its notification. A map needs the network. */
const hasOwnScreen = (isRIFeed: boolean): boolean =>
  !isRIFeed && !featureManager.IsArdenixApp && !currentStore.getState().featuresReducer.isMapAlertsOn;

/**
 * Opens the alert of the notification tapped last, in place of one that is open. Without a sign-in, or the network that
 * it needs, it opens as soon as its person has both.
 */
export const goToAlertDetail = (id: string, isRIFeed: boolean, told?: Told): Promise<void> =>
  openWhenPossible({
    screen: screenNames.AlertDetail,
    open: (to) => openAlert(id, isRIFeed, to, told),
    isOnPhone: hasOwnScreen(isRIFeed),
  });

/**
 * What the last tap asked for, as the screen that a start begins with; its alert is on the way when this ends. A
 * community's event has to be loaded before anybody knows its screen: it opens later.
 */
export const takeWish = async (): Promise<ScreenRoute | undefined> => {
  if (!wish || featureManager.IsArdenixApp || wish.person !== (await readPerson())) return undefined;
  wish.isOpen = true;
  const routes: ScreenRoute[] = [];
  const navigate: Navigation['navigate'] = (name, ...[params]) => void routes.push({ name, params });
  await wish.open({ ...navigation, currentScreen: '', navigate });
  const [route] = routes;
  if (route?.name === screenNames.AlertDetail) {
    const { alertId, isPushService } = route.params as RouteParamKeys['AlertDetail'];
    alertRequest.begin(alertId, isPushService === true);
  }
  return route;
};

const textOf = (value: NotificationUserInfo[string]): string | undefined =>
  value === undefined || value === null ? undefined : String(value);

const weatherKinds: readonly (string | undefined)[] = [
  PushAlertType.Weather,
  PushAlertType.WeatherGeneral,
  PushAlertType.WeatherEmergency,
];

/** Whether an event is over, which the person is told. An organisation's alert can be read and answered at any time. */
const isPast = ({ alertType, expiration, isPushService }: NotificationUserInfo): boolean => {
  if (isPushService !== true) return false;
  const type = weatherKinds.includes(textOf(alertType))
    ? PushAlertType.WeatherGeneral
    : PushAlertType.ArdenixGeneral;
  const { dispatch } = currentStore;
  return checkIsNotificationExpired({
    dispatch,
    navigation,
    date: textOf(expiration),
    type,
    callback: expiredEvent,
  });
};

/** Opens what a tapped notification is about. */
export const handleNotificationTap = async ({ userInteraction, data }: TappedNotification): Promise<void> => {
  if (!userInteraction || isPast(data)) return;
  await authorizationManager.restoreStorage();
  const [id, type] = [textOf(data.notificationId), textOf(data.alertType)];
  const opened = { Id: id ?? '', Type: type, IsPushService: data.isPushService === true };
  currentStore.dispatch(onPushEventOpened(opened));
  bottomDrawerController.slideDown();
  if (data.type === pushNotificationType.vizeZiduv)
    await openWhenPossible({
      screen: screenNames.SOSTimer,
      open: (to) => to.navigate(screenNames.SOSTimer),
    });
  const told = { title: textOf(data.title), message: textOf(data.text) };
  if (id) await goToAlertDetail(id, type === PushAlertType.RiskIntelligenceAlert, told);
};
