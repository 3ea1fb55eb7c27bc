import { act, renderHook, waitFor } from '@testing-library/react-native';

import { phone } from '../../../test/phone';
import { WithStore } from '../../../test/render';
import { type App, startApp } from '../../../test/startApp';
import { followKnown } from '../../core/known/learn';
import { appStateManager } from '../../core/lifecycle/appStateManager';
import { losePhone } from '../../core/location/geoLocationReducer';
import { LocationService } from '../../core/location/LocationService';
import { restoreSettings } from '../../core/settings/settingsService';
import { Time } from '../../core/utils/dayjs';
import { getProfileRI } from '../../risk-intelligence/shared/getProfileRI';
import { sendLocation } from '../../risk-intelligence/shared/sendLocation';
import { useEventsNearby } from './useEventsNearby';

let app: App;
const titles = () =>
  app.getState().eventsRIReducer.proximityFeedEvents.map(({ eventDescription }) => eventDescription);
const happens = (title: string) => app.data('riskEvents', [{ id: 'gas', title }]);

beforeEach(async () => {
  app = await startApp({ person: 'sam' });
  await app.dispatch(restoreSettings());
  await app.dispatch(getProfileRI());
  await happens('Gas smell');
});
afterEach(() => jest.restoreAllMocks());

const openScreen = async () => {
  const begun = jest.spyOn(globalThis, 'setInterval');
  const ended = jest.spyOn(globalThis, 'clearInterval');
  const { unmount } = renderHook(useEventsNearby, { wrapper: WithStore });
  await waitFor(() => expect(titles()).toHaveLength(1));
  /** The time has come for whatever the screen still repeats. */
  const look = () => {
    const over = new Set<unknown>(ended.mock.calls.map(([timer]) => timer));
    begun.mock.calls.forEach(([work], at) => !over.has(begun.mock.results[at]?.value) && work());
  };
  return { unmount, look };
};
const pass = (milliseconds: number) => {
  const now = Date.now();
  jest.spyOn(Date, 'now').mockImplementation(() => now + milliseconds);
};
/** Loading the account takes longer than loading the events would. */
const wait = () => app.dispatch(getProfileRI());

it('loads the events for the first screen that shows them, and for the next one when they are a minute old', async () => {
  (await openScreen()).unmount();
  await happens('Leave the area');
  (await openScreen()).unmount();
  await wait();
  expect(titles()).toEqual(['Gas smell']);
  pass(2 * Time.minute);
  const { unmount } = await openScreen();
  await waitFor(() => expect(titles()).toEqual(['Leave the area']));
  unmount();
});

it('loads the events anew while somebody watches them: a warning may have become an emergency', async () => {
  const { look, unmount } = await openScreen();
  expect(titles()).toEqual(['Gas smell']);
  await happens('Leave the area');
  pass(2 * Time.minute);
  look();
  await waitFor(() => expect(titles()).toEqual(['Leave the area']));
  act(() => phone.setAppState('background'));
  await happens('The leak is closed');
  pass(2 * Time.minute);
  look();
  await wait();
  expect(titles()).toEqual(['Leave the area']);
  act(() => phone.setAppState('active'));
  await waitFor(() => expect(titles()).toEqual(['The leak is closed']));
  unmount();
});

it('loads them anew for another place, and after a return', async () => {
  await LocationService.getPositionBackground();
  const { unmount } = await openScreen();
  await happens('Leave the area');
  phone.position = { latitude: 52.52, longitude: 13.4 };
  await act(() => LocationService.getPositionBackground());
  await waitFor(() => expect(titles()).toEqual(['Leave the area']));
  unmount();
  appStateManager.subscribe();
  followKnown();
  await happens('The leak is closed');
  pass(2 * Time.minute);
  phone.setAppState('active');
  await waitFor(() => expect(titles()).toEqual(['The leak is closed']));
});

it('finds what is near a late position among more events than the phone keeps', async () => {
  const far = Array.from({ length: 150 }, (_, place) => ({ id: `far${place}`, title: 'Far' }));
  await app.data('riskEvents', [...far, { id: 'gas', title: 'Gas smell', latitude: 52.52, longitude: 13.4 }]);
  const { unmount } = renderHook(useEventsNearby, { wrapper: WithStore });
  await waitFor(() => expect(titles()).toHaveLength(100));
  phone.position = { latitude: 52.52, longitude: 13.4 };
  await act(() => LocationService.getPositionBackground());
  await waitFor(() => expect(titles()).toContain('Gas smell'));
  unmount();
});

/** The phone has reported from London. It keeps what is near there, and doesn't know yet that it is in Berlin. */
const openAfterFlight = async () => {
  const { id, contentKey } = app.getState().profileRIReducer;
  await sendLocation(id, contentKey, { ghosted: false, position: { latitude: 51.5, longitude: -0.1 } });
  const old = Array.from({ length: 150 }, (_, place) => ({ id: `old${place}`, title: 'Old' }));
  await app.data('riskEvents', [{ id: 'gas', title: 'Gas smell', latitude: 52.52, longitude: 13.4 }, ...old]);
  const { unmount } = renderHook(useEventsNearby, { wrapper: WithStore });
  await waitFor(() => expect(titles()).toHaveLength(100));
  expect(titles()).not.toContain('Gas smell');
  return unmount;
};

it.each([
  ['just now', 0],
  ['minutes ago', 2 * Time.minute],
])('finds it also when the position came %s below another screen, and asks once', async (_when, agoMs) => {
  (await openAfterFlight())();
  const before = await app.requests('/feed');
  phone.position = { latitude: 52.52, longitude: 13.4 };
  await LocationService.getPositionBackground();
  pass(agoMs);
  const { unmount } = renderHook(useEventsNearby, { wrapper: WithStore });
  await waitFor(() => expect(titles()).toContain('Gas smell'));
  expect(await app.requests('/feed')).toHaveLength(before.length + 1);
  unmount();
});

it('finds it also when the phone isn’t found at all', async () => {
  const close = await openAfterFlight();
  act(() => void app.dispatch(losePhone()));
  await waitFor(() => expect(titles()).toContain('Gas smell'));
  close();
});
