import { hideModal, showModal } from '../../components/dialogs/showModal';
import type { navigation as controller } from '../../core/navigation/navigation';
import type { ParamsOf } from '../../core/navigation/RouteParamKeys';
import { screenNames } from '../../core/navigation/screenNames';
import { currentStore } from '../../core/store/currentStore';
import { featureManager } from '../../core/store/featureManager';
import { closeCurrentModalPopup } from '../../core/store/modalActions';
import type { AppDispatch, AppThunk } from '../../core/store/types';
import type { ServiceTime } from '../../core/utils/dateTimeUtils';
import { logFault } from '../../core/utils/log';
import { localeStrings } from '../../localization/localeStrings';
import { isOver } from '../../map/shared/feedEventLists';
import { openEvent } from '../../map/shared/openEvent';
import type { EventSelection } from '../../map/types';
import { type KnownAlert, PushAlertType } from '../types';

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
  eventData: KnownAlert;
  isMapAlertsOn: boolean;
}

/** A map that is open already takes the parameters where it is. */
const openOnMap = (navigation: Navigation, params: ParamsOf<'ArdenixMap'>): void => {
  if (navigation.currentScreen === screenNames.ArdenixMap) navigation.setParams(params);
  else navigation.navigate(screenNames.ArdenixMap, params);
};

const selectReport = async ({ id }: KnownAlert): Promise<void> => {
  const { getRiEventDetail } = await import('../../map/shared/getRiEventDetail');
  await currentStore.dispatch(getRiEventDetail(String(id)));
};

const showReport = ({ navigation, eventData }: Options): void => {
  selectReport(eventData).catch((error: unknown) => logFault('ALERT no report', error));
  navigation.navigate(screenNames.ArdenixMap);
};

const showOnMap = ({ navigation, eventData }: Options): void => {
  const { id: alertId, isPushService } = eventData;
  if (!featureManager.IsArdenixApp)
    return openOnMap(navigation, { alertId, didPressAlert: true, isPushService });
  currentStore.dispatch(openEvent({ ...(eventData as EventSelection), list: 'feed' }));
  return navigation.navigate(screenNames.ArdenixMap);
};

const showDetail = ({ navigation, eventData: alert }: Options): void =>
  navigation.navigate(screenNames.AlertDetail, {
    alertId: alert.id,
    subtitle: alert.sentOn,
    closeStatus: alert.closed,
    respondedStatus: alert.responded,
    responses: alert.responses,
    title: alert.title,
    isPushService: alert.isPushService,
    isCheckInRequest: alert.isCheckInRequest,
    alert,
    isRIFeed: alert.isRIFeed,
  });

/** Opens an alert where it is read: a report on the map, any other alert there or on its own screen. */
export const handleRedirectHalvernEvent = (options: Options): void => {
  const { eventData, isMapAlertsOn } = options;
  if (eventData.isRIFeed && eventData.isAutomatedAlert) showReport(options);
  else if (isMapAlertsOn) showOnMap(options);
  else showDetail(options);
};
