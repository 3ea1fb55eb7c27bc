import { hideModal, showModal } from '../../components/dialogs/showModal';
import { navigation as controller } from '../../core/navigation/navigation';
import type { ParamsOf } from '../../core/navigation/RouteParamKeys';
import { screenNames } from '../../core/navigation/screenNames';
import { connectionManager } from '../../core/network/connectionManager';
import { currentStore } from '../../core/store/currentStore';
import { featureManager } from '../../core/store/featureManager';
import type { AppDispatch, AppThunk } from '../../core/store/types';
import { attempt } from '../../core/utils/attempt';
import type { ServiceTime } from '../../core/utils/dateTimeUtils';
import { localeStrings } from '../../localization/localeStrings';
import { isOver } from '../../map/shared/feedEventLists';
import { selectEventDetails } from '../../map/shared/mapReducer';
import { openEvent } from '../../map/shared/openEvent';
import { readAlert } from '../state/readAlert';
import { type CommunityEvent, type KnownAlert, PushAlertType } from '../types';

type Navigation = Pick<typeof controller, 'navigate' | 'setParams' | 'currentScreen'>;

interface Expiry {
  dispatch: AppDispatch;
  navigation: Pick<Navigation, 'navigate'>;
  /** Without one an event doesn't expire. */
  date?: ServiceTime | null;
  type?: string;
  /** Tells the person that a weather event is over. */
  callback?: () => void;
}

const id = 'eventUnavailable';

const showUnavailableEvent =
  (navigation: Expiry['navigation']): AppThunk =>
  (dispatch) => {
    const leave = () => {
      dispatch(hideModal(id));
      navigation.navigate(screenNames.ArdenixMap);
    };
    dispatch(
      showModal({
        id,
        title: localeStrings.unavailableEventTitle,
        description: localeStrings.unavailableEventSubtitle,
        listButtons: [{ text: localeStrings.okText, isDefault: true, onPressButton: leave }],
      }),
    );
  };

/** Whether an event is over; says so to the person where its kind asks for it. */
export const checkIsNotificationExpired = ({
  dispatch,
  navigation,
  date,
  type,
  callback,
}: Expiry): boolean => {
  if (!isOver({ expireTimeLocal: date ?? undefined })) return false;
  if (type === PushAlertType.ArdenixGeneral) dispatch(showUnavailableEvent(navigation));
  if (type === PushAlertType.WeatherGeneral) callback?.();
  return true;
};

/** Says that a weather event is over. */
export const expiredEvent = (): void => {
  const close = () => currentStore.dispatch(hideModal(id));
  currentStore.dispatch(
    showModal({
      id,
      title: localeStrings.unavailableWeatherEventTitle,
      description: localeStrings.unavailableEventSubtitle,
      listButtons: [{ text: localeStrings.okText, isDefault: true, onPressButton: close }],
    }),
  );
};

type Alert = KnownAlert | CommunityEvent;

type AlertScreen =
  | { name: 'AlertDetail'; params: ParamsOf<'AlertDetail'> }
  | { name: 'ArdenixMap'; params?: ParamsOf<'ArdenixMap'> };

const detailOf = (alert: Alert): AlertScreen => ({
  name: screenNames.AlertDetail,
  params: {
    alertId: alert.id,
    subtitle: alert.sentOn,
    closeStatus: alert.closed,
    respondedStatus: alert.responded,
    responses: alert.responses,
    title: alert.title,
    alert,
  },
});

/** What the community brand has in place of alerts. */
const isEvent = (alert: Alert): alert is CommunityEvent =>
  featureManager.IsArdenixApp && 'detailKey' in alert;

/**
 * Where an alert is read: an event or a report on the map, any other alert there or on its own screen. Without a
 * network there is no map, but every alert has its text.
 */
export const screenOf = (alert: Alert, isMapAlertsOn: boolean): AlertScreen => {
  // A map that shows the person's own trip shows nothing else.
  const isMapTaken = controller.getParam('isViewItinerary', false);
  if (isMapTaken || !connectionManager.isNetworkConnected) return detailOf(alert);
  if (alert.isAutomatedAlert || isEvent(alert)) return { name: screenNames.ArdenixMap };
  return isMapAlertsOn && !featureManager.IsArdenixApp
    ? { name: screenNames.ArdenixMap, params: { alertId: alert.id, didPressAlert: true, alert } }
    : detailOf(alert);
};

const open = (navigation: Navigation, screen: AlertScreen): void => {
  if (screen.name === screenNames.AlertDetail) navigation.navigate(screen.name, screen.params);
  // A map that is open already takes the parameters where it is.
  else if (screen.params && navigation.currentScreen === screen.name) navigation.setParams(screen.params);
  else navigation.navigate(screen.name, screen.params);
};

const selectEvent = async (event: CommunityEvent): Promise<void> => {
  currentStore.dispatch(openEvent({ ...event, list: 'feed' }));
  if (!event.isRead) await currentStore.dispatch(readAlert(event));
};

/** Selects a report on the map. When it doesn't come, the alert's own screen has its words, and another try. */
const selectReport = async (alert: Alert, navigation: Navigation, from: string): Promise<void> => {
  const { getRiEventDetail } = await import('../../map/shared/getRiEventDetail');
  const { dispatch } = currentStore;
  const isSelected = await dispatch(getRiEventDetail(String(alert.id)));
  // The map may not be there yet when the report comes. Who has gone elsewhere hasn't read it, and finds it unread.
  const isAwaited = [from, screenNames.ArdenixMap].includes(navigation.currentScreen);
  if (!isAwaited) dispatch(selectEventDetails(null));
  else if (isSelected) await dispatch(readAlert(alert));
  else open(navigation, detailOf(alert));
};

interface Options {
  navigation: Navigation;
  /** What the inbox, the feed or a service knows of the alert. */
  eventData: Alert;
  isMapAlertsOn: boolean;
}

/** Opens an alert, and has the map select the event or report that it is about. */
export const handleRedirectHalvernEvent = ({
  navigation,
  eventData: alert,
  isMapAlertsOn,
}: Options): void => {
  const screen = screenOf(alert, isMapAlertsOn);
  const isOnMap = screen.name === screenNames.ArdenixMap;
  const from = navigation.currentScreen;
  if (isOnMap && isEvent(alert)) void attempt('ALERT: event', () => selectEvent(alert));
  open(navigation, screen);
  if (isOnMap && alert.isAutomatedAlert)
    void attempt('ALERT: report', () => selectReport(alert, navigation, from));
};
