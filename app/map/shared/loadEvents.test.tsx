import { renderHook, waitFor } from '@testing-library/react-native';

import { phone } from '../../../test/phone';
import { WithStore } from '../../../test/render';
import { startApp } from '../../../test/startApp';
import { LocationService } from '../../core/location/LocationService';
import { restoreSettings } from '../../core/settings/settingsService';
import { Time } from '../../core/utils/dayjs';
import { getProfileRI } from '../../risk-intelligence/profile/getProfileRI';
import { sendLocation } from '../../risk-intelligence/profile/sendLocation';
import { getProximityFeed } from '../events/getProximityFeed';
import { loadEvents, refreshEvents } from './loadEvents';
import { useFeedEvents } from './useFeedEvents';

const startAsSam = async () => {
  const app = await startApp({ person: 'sam' });
  await app.dispatch(restoreSettings());
  await app.dispatch(getProfileRI());
  return app;
};

// Stands first: the start has its own way to load the events, and nothing else has loaded any before.
it('loads anew what the start has loaded, once it is a minute old', async () => {
  const { dispatch, data, getState } = await startAsSam();
  const titles = () => getState().eventsRIReducer.proximityFeedEvents.map((event) => event.eventDescription);
  await data('riskEvents', [{ id: 'gas', title: 'Gas smell' }]);
  await dispatch(getProximityFeed(50));
  await data('riskEvents', [{ id: 'gas', title: 'Leave the area' }]);
  await dispatch(refreshEvents());
  expect(titles()).toEqual(['Gas smell']);
  const later = Date.now() + 2 * Time.minute;
  const clock = jest.spyOn(Date, 'now').mockReturnValue(later);
  await dispatch(refreshEvents());
  clock.mockRestore();
  expect(titles()).toEqual(['Leave the area']);
});

it('tells what happens where the phone is now, not where it was when it last reported', async () => {
  const app = await startAsSam();
  await app.data('riskEvents', [
    { id: 'protest', title: 'Protest in Paris', latitude: 48.85, longitude: 2.35 },
    { id: 'explosion', title: 'Explosion in Berlin', latitude: 52.52, longitude: 13.4 },
  ]);
  const { id, contentKey } = app.getState().profileRIReducer;
  phone.position = { latitude: 48.8566, longitude: 2.3522 };
  expect(await sendLocation(id, contentKey, { ghosted: false })).toBe(true);

  phone.position = { latitude: 52.52, longitude: 13.405 };
  await LocationService.getPositionBackground();
  await app.dispatch(loadEvents());
  const { result } = renderHook(useFeedEvents, { wrapper: WithStore });
  await waitFor(() =>
    expect(result.current.map((event) => event.eventDescription)).toEqual(['Explosion in Berlin']),
  );
});
