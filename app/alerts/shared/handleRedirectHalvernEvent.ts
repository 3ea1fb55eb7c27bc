import { hideModal, showModal } from '../../components/dialogs/showModal';
import type { navigation as controller } from '../../core/navigation/navigation';
import type { ParamsOf } from '../../core/navigation/RouteParamKeys';
import { screenNames } from '../../core/navigation/screenNames';
import { connectionManager } from '../../core/network/connectionManager';
import { currentStore } from '../../core/store/currentStore';
import { featureManager } from '../../core/store/featureManager';
import { closeCurrentModalPopup } from '../../core/store/modalActions';
import type { AppDispatch, AppThunk } from '../../core/store/types';
import { attempt } from '../../core/utils/attempt';
import type { ServiceTime } from '../../core/utils/dateTimeUtils';
import { localeStrings } from '../../localization/localeStrings';
import { isOver } from '../../map/shared/feedEventLists';
import { openEvent } from '../../map/shared/openEvent';
import { readAlert } from '../state/readAlert';
import { type CommunityEvent, type KnownAlert, PushAlertType } from '../types';

/** True closes the answer, confirmation and sign-out dialogs of all screens; false ends the order. */
export const dispatchCloseCurrentModalPopup = (isClosing: boolean): void => {
  currentStore.dispatch(closeCurrentModalPopup(isClosing));
};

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

interface Options {
  navigation: Navigation;
  /** What the inbox, the feed or a service knows of the alert. */
  eventData: KnownAlert | CommunityEvent;
  isMapAlertsOn: boolean;
}

/** A map that is open already takes the parameters where it is. */
const openOnMap = (navigation: Navigation, params: ParamsOf<'ArdenixMap'>): void => {
  if (navigation.currentScreen === screenNames.ArdenixMap) navigation.setParams(params);
  else navigation.navigate(screenNames.ArdenixMap, params);
};

const showDetail = ({ navigation, eventData: alert }: Options): void =>
  navigation.navigate(screenNames.AlertDetail, {
    alertId: alert.id,
    subtitle: alert.sentOn,
    closeStatus: alert.closed,
    respondedStatus: alert.responded,
    responses: alert.responses,
    title: alert.title,
    alert,
  });

const selectReport = async ({ id }: KnownAlert): Promise<boolean> => {
  const { getRiEventDetail } = await import('../../map/shared/getRiEventDetail');
  return currentStore.dispatch(getRiEventDetail(String(id)));
};

/** Without its event the map would say nothing: the alert's own screen has its words, and another try. */
const showReport = async (options: Options): Promise<void> => {
  const { navigation, eventData } = options;
  // The map may not be there yet when the answer comes.
  const onTheWay: string[] = [navigation.currentScreen, screenNames.ArdenixMap];
  navigation.navigate(screenNames.ArdenixMap);
  if (await selectReport(eventData)) await currentStore.dispatch(readAlert(eventData));
  else if (onTheWay.includes(navigation.currentScreen)) showDetail(options);
};

/** What the community brand has in place of alerts. */
const isEvent = (alert: KnownAlert | CommunityEvent): alert is CommunityEvent =>
  featureManager.IsArdenixApp && 'detailKey' in alert;

const showEvent = async ({ navigation }: Options, event: CommunityEvent): Promise<void> => {
  currentStore.dispatch(openEvent({ ...event, list: 'feed' }));
  navigation.navigate(screenNames.ArdenixMap);
  if (!event.isRead) await currentStore.dispatch(readAlert(event));
};

/**
 * Opens an alert where it is read: an event or a report on the map, any other alert there or on its own screen. Without a
 * network there is no map, but every alert has its text.
 */
export const handleRedirectHalvernEvent = (options: Options): void => {
  const { navigation, eventData: alert, isMapAlertsOn } = options;
  if (!connectionManager.isNetworkConnected) showDetail(options);
  else if (alert.isAutomatedAlert) void attempt('ALERT: report', () => showReport(options));
  else if (isEvent(alert)) void attempt('ALERT: event', () => showEvent(options, alert));
  else if (isMapAlertsOn && !featureManager.IsArdenixApp)
    openOnMap(navigation, { alertId: alert.id, didPressAlert: true, alert });
  else showDetail(options);
};
