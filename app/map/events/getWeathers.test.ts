import { startApp } from '../../../test/startApp';
import { loadRecentAlerts } from '../../alerts/state/alertListReducer';
import type { AlertListItem } from '../../alerts/types';
import { LocationService } from '../../core/location/LocationService';
import { developerToggles } from '../../core/store/featuresReducer';
import { getWeathers } from './getWeathers';

const alert = { id: 7, title: 'Drill', message: 'Leave', sentOn: '2026-01-05T10:00:00Z' } as AlertListItem;

it('shows the developers’ weather and the inbox on the map, and nothing to anybody else', async () => {
  const { dispatch, getState } = await startApp();
  dispatch(loadRecentAlerts([alert], 'organisation'));
  await dispatch(getWeathers());
  expect(getState().eventFeedReducer).toMatchObject({ feedEvents: {}, isLoading: false });

  dispatch(developerToggles.toggleUseMockedData(true));
  dispatch(developerToggles.toggleWeatherOption(true));
  await dispatch(getWeathers());
  await LocationService.getPosition();
  const { eventFeedReducer, mapReducer, geoLocationReducer } = getState();
  const events = Object.values(eventFeedReducer.feedEvents);
  expect(events).toHaveLength(13);
  // Two are there to be over.
  expect(
    events.filter(({ expireTimeLocal }) => Date.parse(String(expireTimeLocal)) < Date.now()),
  ).toHaveLength(2);
  expect(mapReducer.polygonData.marker['7']).toMatchObject({
    properties: { icon: 'genericAlert', severity: 'unrated' },
  });
  expect(geoLocationReducer.phone).toMatchObject({ latitude: 37.785834 });
});
