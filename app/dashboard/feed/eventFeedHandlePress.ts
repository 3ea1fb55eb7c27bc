import {
  checkIsNotificationExpired,
  expiredEvent,
  handleRedirectHalvernEvent,
} from '../../alerts/shared/handleRedirectHalvernEvent';
import type { navigation as controller } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import type { AppDispatch } from '../../core/store/types';
import { openEvent } from '../../map/shared/openEvent';
import { AlertTypes, type FeedEvent } from '../../map/types';

interface Options {
  navigation: typeof controller;
  dispatch: AppDispatch;
  eventData?: FeedEvent | null;
  isMapAlertsOn: boolean;
}

const { ArdenixEmergency, ArdenixGeneral, Weather } = AlertTypes;
const kindsOnMap: readonly (string | undefined)[] = [ArdenixEmergency, ArdenixGeneral, Weather];
const reportZoom = 10;

const withCamera = (event: FeedEvent): FeedEvent => ({
  ...event,
  centerPoint: event.centerPoint ?? event.coordinates,
  zoomLevel: reportZoom,
});

const open = (event: FeedEvent, { navigation, dispatch, isMapAlertsOn }: Options): void => {
  if (event.alertType === AlertTypes.HalvernAlert) {
    const eventData = { ...event, id: event.id ?? event.detailKey };
    handleRedirectHalvernEvent({ navigation, eventData, isMapAlertsOn });
  }
  if (!event.isRIEvent && !kindsOnMap.includes(event.alertType)) return;
  dispatch(
    openEvent(event.isRIEvent ? { ...withCamera(event), list: 'reports' } : { ...event, list: 'feed' }),
  );
  navigation.navigate(screenNames.ArdenixMap);
};

/** Opens an event that was pressed in the feed, or on home's card. On the map `useEventTaps` does it. */
export const eventFeedHandlePress = (options: Options): void => {
  const { eventData: event, navigation, dispatch } = options;
  if (!event) return navigation.goBack();
  if (event.isMock) return undefined;
  // Weather has words of its own. A press on any other event that is over tells so, too.
  const type = event.alertType === Weather ? Weather : ArdenixGeneral;
  const expiry = { date: event.expireTimeLocal, type, callback: expiredEvent };
  if (checkIsNotificationExpired({ dispatch, navigation, ...expiry })) return navigation.goBack();
  return open(event, options);
};
