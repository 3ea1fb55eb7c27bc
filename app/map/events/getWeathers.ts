import type { AlertListItem } from '../../alerts/types';
import type { AppThunk } from '../../core/store/types';
import { onLoadingWeatherEvents } from '../panel/weatherReducer';
import { getFeedEventsPending, getFeedEventsSuccess } from '../shared/eventFeedReducer';
import { AlertTypes, type FeedEvent } from '../types';

const tomorrow = (now: number): string => new Date(now + 86_400_000).toISOString();
const somewhere = { latitude: 30.901, longitude: 75.8573 };

/** An alert of the inbox as an event on the map. */
const alertToEventMapper = (alert: AlertListItem): FeedEvent => ({
  detailKey: String(alert.id),
  alertType: AlertTypes.ArdenixGeneral,
  title: alert.title,
  message: alert.message,
  officeName: alert.title,
  eventDescription: alert.title,
  phenomena: 'TWX',
  severity: alert.itemType ?? 'General',
  issueTimeLocal: alert.sentOn,
  expireTimeLocal: alert.expiration ?? tomorrow(Date.now()),
  latitude: alert.latitude || somewhere.latitude,
  longitude: alert.longitude || somewhere.longitude,
});

/**
 * Fills an empty feed with the developers' events while their switch is on. There is no weather service: other people's
 * weather comes with the alerts of their community.
 */
export const getWeathers = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { isMockedDataHidden, useMockData } = getState().featuresReducer;
  const hasFeed = Object.keys(getState().eventFeedReducer.feedEvents).length > 0;
  if (!useMockData || isMockedDataHidden || hasFeed) return;
  dispatch(getFeedEventsPending());
  const { listMockWeather } = await import('./weatherAlerts.data');
  const weather = listMockWeather(Date.now());
  const alerts = getState().alertListReducer.alerts.map(alertToEventMapper);
  dispatch(getFeedEventsSuccess([...weather, ...alerts]));
  dispatch(onLoadingWeatherEvents(weather));
};
