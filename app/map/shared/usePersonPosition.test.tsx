import { act, renderHook, waitFor } from '@testing-library/react-native';

import { phone } from '../../../test/phone';
import { WithStore } from '../../../test/render';
import { startApp } from '../../../test/startApp';
import { restoreSettings } from '../../core/settings/settingsService';
import { developerToggles } from '../../core/store/featuresReducer';
import { Time } from '../../core/utils/dayjs';
import { getProfileRI } from '../../risk-intelligence/shared/getProfileRI';
import { loadEvents } from './loadEvents';
import { useFeedEvents } from './useFeedEvents';
import { usePersonPosition } from './usePersonPosition';

const open = async (
  ...switches: (typeof developerToggles)['toggleWeatherOption' | 'toggleUseMockedData'][]
) => {
  const app = await startApp();
  switches.forEach((toggle) => app.dispatch(toggle(true)));
  const { result, unmount } = renderHook(usePersonPosition, { wrapper: WithStore });
  await waitFor(() => expect(result.current.search).toBe('found'));
  return { result, unmount };
};

it('goes along with the phone, and tells when it is known only roughly', async () => {
  phone.position = { latitude: 10, longitude: 20, accuracy: 2500 };
  const { result, unmount } = await open();
  expect(result.current.person).toEqual({ position: [20, 10], radius: 2500 });
  act(() => phone.moveTo({ latitude: 11, longitude: 21, accuracy: 5 }));
  expect(result.current.person).toEqual({ position: [21, 11], radius: undefined });
  unmount();
});

it('has the phone elsewhere only for developers who work with made-up events', async () => {
  const { toggleWeatherOption, toggleUseMockedData } = developerToggles;
  phone.position = { latitude: 10, longitude: 20 };
  const own = await open(toggleWeatherOption);
  expect(own.result.current.person?.position).toEqual([20, 10]);
  own.unmount();
  const madeUp = await open(toggleWeatherOption, toggleUseMockedData);
  expect(madeUp.result.current.person?.position).toEqual([-122.406417, 37.785834]);
  madeUp.unmount();
});

it('shows what happens elsewhere, too, once the phone has not been found for a while', async () => {
  const app = await startApp({ person: 'sam' });
  await app.dispatch(restoreSettings());
  await app.dispatch(getProfileRI());
  const newYork = { latitude: 40.73, longitude: -73.99 };
  await app.data('riskEvents', [
    { id: 'here', title: 'Fire in London' },
    { id: 'there', title: 'Riots in New York', ...newYork },
  ]);
  phone.position = { latitude: 51.5, longitude: -0.12 };
  await app.dispatch(loadEvents());
  const { result, rerender, unmount } = renderHook(
    () => ({
      ...usePersonPosition(),
      titles: useFeedEvents().map(({ eventDescription }) => eventDescription),
    }),
    { wrapper: WithStore },
  );
  await waitFor(() => expect(result.current.search).toBe('found'));
  expect(result.current.titles).toEqual(['Fire in London']);

  phone.isSearching = true;
  const now = Date.now();
  const clock = jest.spyOn(Date, 'now').mockImplementation(() => now + 9 * Time.hour);
  const wait = jest.spyOn(globalThis, 'setTimeout');
  rerender({});
  const [runOut] = wait.mock.calls.find(([, ms]) => ms === 10 * Time.second) ?? [];
  wait.mockRestore();
  expect(result.current.search).not.toBe('late');
  act(() => runOut?.());
  expect(result.current.search).toBe('late');
  expect(result.current.titles).toEqual(['Fire in London', 'Riots in New York']);
  act(() => phone.moveTo(newYork));
  expect(result.current.titles).toEqual(['Riots in New York']);
  clock.mockRestore();
  unmount();
});
