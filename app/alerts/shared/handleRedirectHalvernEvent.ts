import type { navigation as controller } from '../../core/navigation/navigation';
import type { AnyParams } from '../../core/navigation/ScreenEntry';
import { screenNames } from '../../core/navigation/screenNames';
import { currentStore } from '../../core/store/currentStore';
import { featureManager } from '../../core/store/featureManager';
import { log } from '../../core/utils/log';
import { selectEventDetails } from '../../dashboard/shared/mapReducer';
import type { EventSelection } from '../../dashboard/types';
import type { AlertListItem } from '../types';

type Navigation = Pick<typeof controller, 'navigate' | 'setParams' | 'currentScreen'>;

interface Options {
  navigation: Navigation;
  /** What the inbox, the feed or a service knows of the alert. */
  eventData: AlertListItem;
  isMapAlertsOn: boolean;
}

/** A map that is open already takes the parameters where it is. */
const openOnMap = (navigation: Navigation, params: AnyParams): void => {
  if (navigation.currentScreen === screenNames.ArdenixMap) navigation.setParams(params);
  else navigation.navigate(screenNames.ArdenixMap, params);
};

const selectReport = async ({ id }: AlertListItem): Promise<void> => {
  const { getRiEventDetail } = await import('../../risk-intelligence/shared/getRiEventDetail');
  await currentStore.dispatch(getRiEventDetail(String(id)));
};

const showReport = ({ navigation, eventData }: Options): void => {
  selectReport(eventData).catch((error: unknown) => log('ALERT', 'no report', String(error)));
  navigation.navigate(screenNames.ArdenixMap);
};

const showOnMap = ({ navigation, eventData }: Options): void => {
  const { id: alertId, isPushService } = eventData;
  if (!featureManager.IsArdenixApp)
    return openOnMap(navigation, { alertId, didPressAlert: true, isPushService });
  currentStore.dispatch(selectEventDetails(eventData as EventSelection));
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
