import { fireEvent, screen } from '@testing-library/react-native';

import { render } from '../../../test/render';
import { startApp } from '../../../test/startApp';
import { StorageKeys } from '../../core/config/StorageKeys';
import { authorizationManager } from '../../core/network/authorizationManager';
import { logoutSuccess } from '../../core/session/sessionReducer';
import { getProfileRI } from '../../risk-intelligence/shared/getProfileRI';
import { setRIUserProfile } from '../../risk-intelligence/state/profileRIReducer';
import { setRITravelItineraries } from '../shared/travelRIReducer';
import type { RIItinerary } from '../types';
import { AgencyTrips } from './AgencyTrips';

const name = 'Days off in New York';
const trip = { id: 't', name, flights: [], hotel_stays: [] } as unknown as RIItinerary;

it('keeps the known trips in view when they cannot be loaded, and while a search is typed', async () => {
  const app = await startApp({ person: 'sam' });
  app.dispatch(setRIUserProfile({ account_id: 'ri-acme' } as Parameters<typeof setRIUserProfile>[0]));
  app.dispatch(setRITravelItineraries([trip]));
  await app.reply({ method: 'GET', path: '/itineraries', status: 500 });
  render(<AgencyTrips />);
  await screen.findByText('TRY AGAIN');
  fireEvent.changeText(screen.getByPlaceholderText('Search...'), 'p');
  expect(screen.getByText(name)).toBeOnTheScreen();
  expect(screen.getByText('Start ---   End ---')).toBeOnTheScreen();
  expect(await screen.findByText('No results found')).toBeOnTheScreen();
});

it('finds the trips of whom risk intelligence had not answered yet, and claims nothing before', async () => {
  const app = await startApp({ person: 'sam' });
  await app.reply({ method: 'GET', path: '/authenticated', status: 503 });
  render(<AgencyTrips />);
  fireEvent.press(await screen.findByText('TRY AGAIN'));
  expect(await screen.findByText('Conference in New York')).toBeOnTheScreen();
});

it('says that there are none only when somebody has answered', async () => {
  const app = await startApp({ person: 'sam' });
  await app.reply({ method: 'GET', path: '/itineraries', status: 200, body: {} });
  await app.reply({ method: 'GET', path: '/itineraries', status: 204 });
  render(<AgencyTrips />);
  fireEvent.press(await screen.findByText('TRY AGAIN'));
  expect(await screen.findByText('NO UPCOMING TRIPS')).toBeOnTheScreen();
});

it.each([
  ['has no account', { status: 404, body: { error: 'No such user' } }],
  ['is in no organisation', { status: 200, body: { linked_to_halvern: false } }],
])('knows that nothing is booked for a person who %s', async (_case, answer) => {
  const app = await startApp({ person: 'sam' });
  await app.reply({ method: 'GET', path: '/authenticated', times: 9, ...answer });
  render(<AgencyTrips />);
  expect(await screen.findByText('NO UPCOMING TRIPS')).toBeOnTheScreen();
});

it('shows the trips for as long as their service answers, also when the identity has ended', async () => {
  const app = await startApp({ person: 'sam' });
  await app.dispatch(getProfileRI());
  await authorizationManager.removeToken(StorageKeys.JWT);
  render(<AgencyTrips />);
  expect(await screen.findByText('Conference in New York')).toBeOnTheScreen();
});

it('claims nothing of the trips of whom nobody can be asked', async () => {
  await startApp();
  render(<AgencyTrips />);
  expect(screen.getByText('Functionality Protected')).toBeOnTheScreen();
  expect(screen.queryByText('NO UPCOMING TRIPS')).toBeNull();
});

it('leaves no trips of other days behind, and none at all after a sign-out', async () => {
  const app = await startApp({ person: 'sam' });
  await app.dispatch(getProfileRI());
  const names = () => app.getState().travelRIReducer.itineraries.map((each) => each.name);
  const chooseDays = async () => {
    const { unmount } = render(<AgencyTrips />);
    await screen.findByText('Conference in New York');
    fireEvent.press(screen.getByTestId(/BarSquareFilter/));
    const days = await screen.findAllByRole('button', { name: /^[A-Z][a-z]+ \d+, \d{4}$/ });
    days.slice(0, 2).forEach((day) => fireEvent.press(day));
    await app.reply({
      method: 'GET',
      path: '/itineraries',
      status: 200,
      body: [{ ...trip, name: 'Long ago' }],
    });
    fireEvent.press(screen.getByText('FINISH'));
    await screen.findByText('Long ago');
    return unmount;
  };
  (await chooseDays())();
  expect(names()).toContain('Conference in New York');
  const leave = await chooseDays();
  app.dispatch(logoutSuccess(false, null));
  leave();
  expect(names()).toEqual([]);
});
