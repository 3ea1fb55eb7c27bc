import { act, renderHook, waitFor } from '@testing-library/react-native';

import { WithStore } from '../../../test/render';
import { startApp } from '../../../test/startApp';
import { authorizationManager } from '../../core/network/authorizationManager';
import { addSelectedCountry } from '../../risk-intelligence/shared/riskLineReducer';
import type { MapEventTap } from '../markers/mapSources';
import { useEventTaps } from './useEventTaps';

const tap = {
  kind: 'Marker',
  feature: {
    type: 'Feature',
    geometry: { type: 'Point', coordinates: [0, 51] },
    properties: { id: 'e1', isRIEvent: true },
  },
} as MapEventTap;

it.each([
  ['opens an event as soon as it is known', false, 'e1'],
  ['leaves a person alone who has searched a country meanwhile', true, undefined],
])('%s', async (_case, isCountrySearched, expected) => {
  const app = await startApp({ person: 'sam' });
  await authorizationManager.setToken('RIVO_TOKEN', 'rivo');
  await app.reply({ method: 'GET', path: '/beacon/3/events/e1', body: { id: 'e1' }, delayMs: 200 });
  const options = {
    fly: jest.fn(),
    keepView: jest.fn(),
    isDashboardScreen: false,
    isViewItineraryPage: false,
  };
  const { result } = renderHook(() => useEventTaps(options), { wrapper: WithStore });
  act(() => result.current.onPressMapEvent(tap));
  expect(result.current.isOpening).toBe(true);
  if (isCountrySearched) act(() => void app.dispatch(addSelectedCountry({ name: 'Mali', code: 'ml' })));
  await waitFor(() => expect(result.current.isOpening).toBe(false));
  expect(app.getState().mapReducer.eventDetails?.detailKey).toBe(expected);
  expect(app.getState().riskLineReducer.selectedCountry !== null).toBe(isCountrySearched);
});
