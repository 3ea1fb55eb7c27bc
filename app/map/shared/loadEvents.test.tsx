import { renderHook, waitFor } from '@testing-library/react-native';

import { phone } from '../../../test/phone';
import { WithStore } from '../../../test/render';
import { startApp } from '../../../test/startApp';
import { StorageKeys } from '../../core/config/StorageKeys';
import { losePhone } from '../../core/location/geoLocationReducer';
import { LocationService } from '../../core/location/LocationService';
import { restoreSettings } from '../../core/settings/settingsService';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import { getProfileRI } from '../../risk-intelligence/shared/getProfileRI';
import { sendLocation } from '../../risk-intelligence/shared/sendLocation';
import { loadEvents } from './loadEvents';
import { useFeedEvents } from './useFeedEvents';

const startAsSam = async () => {
  const app = await startApp({ person: 'sam' });
  await app.dispatch(restoreSettings());
  await app.dispatch(getProfileRI());
  return app;
};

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

const titles = () => {
  const { result } = renderHook(useFeedEvents, { wrapper: WithStore });
  return result.current.map((event) => event.eventDescription);
};

it('finds what happens after a flight over the ocean, and among many other events', async () => {
  const app = await startAsSam();
  const others = Array.from({ length: 120 }, (_, at) => ({
    id: `other${at}`,
    title: 'Elsewhere',
    latitude: 48 + at / 100,
    longitude: 10,
  }));
  const leak = {
    id: 'leak',
    title: 'Gas leak',
    latitude: 40.72,
    longitude: -74,
    start: Date.now() / 1000 - 7200,
    until: Date.now() / 1000 + 7200,
  };
  await app.data('riskEvents', [leak, ...others]);
  const { id, contentKey } = app.getState().profileRIReducer;
  phone.position = { latitude: 52.52, longitude: 13.405 };
  await sendLocation(id, contentKey, { ghosted: false });

  phone.position = { latitude: 40.7128, longitude: -74.006 };
  await LocationService.getPositionBackground();
  await app.dispatch(loadEvents());
  await waitFor(() => expect(titles()).toEqual(['Gas leak']));

  // A new sign-in remembers no report of its own, though the service may have one.
  await keyValueStorage.remove(StorageKeys.RI.REPORTED_PLACE);
  await app.dispatch(loadEvents());
  await waitFor(() => expect(titles()).toEqual(['Gas leak']));

  // Whose phone is no longer found may still be there, or may have come a long way.
  app.dispatch(losePhone());
  await app.dispatch(loadEvents());
  await waitFor(() => expect(titles()).toEqual(expect.arrayContaining(['Elsewhere', 'Gas leak'])));
});
