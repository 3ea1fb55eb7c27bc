import { renderHook, waitFor } from '@testing-library/react-native';

import { phone } from '../../../test/phone';
import { WithStore } from '../../../test/render';
import { startApp } from '../../../test/startApp';
import { LocationService } from '../../core/location/LocationService';
import { restoreSettings } from '../../core/settings/settingsService';
import { getProfileRI } from '../../risk-intelligence/profile/getProfileRI';
import { sendLocation } from '../../risk-intelligence/profile/sendLocation';
import { loadEvents } from './loadEvents';
import { useFeedEvents } from './useFeedEvents';

it('tells what happens where the phone is now, not where it was when it last reported', async () => {
  const app = await startApp({ person: 'sam' });
  await app.dispatch(restoreSettings());
  await app.dispatch(getProfileRI());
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
