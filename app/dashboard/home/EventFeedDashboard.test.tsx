import { act, screen } from '@testing-library/react-native';

import { phone } from '../../../test/phone';
import { render } from '../../../test/render';
import { startApp } from '../../../test/startApp';
import { setLoad } from '../../core/known/knownReducer';
import { LocationService } from '../../core/location/LocationService';
import { setRIDistanceFilter } from '../../core/settings/settingsReducer';
import { restoreSettings } from '../../core/settings/settingsService';
import { currentStore } from '../../core/store/currentStore';
import { getFeedEventsSuccess } from '../../map/shared/eventFeedReducer';
import { useEventsNearby } from '../../map/shared/useEventsNearby';
import { getProfileRI } from '../../risk-intelligence/shared/getProfileRI';
import { sendLocation } from '../../risk-intelligence/shared/sendLocation';
import { EventFeedDashboard } from './EventFeedDashboard';

const emergency = { detailKey: 'gas', eventDescription: 'Leave the area', severity: 'emergency' };

it('tells of an emergency without an end, and that a later load has failed', async () => {
  const app = await startApp({ brand: 'ardenix' });
  app.dispatch(getFeedEventsSuccess([emergency, { ...emergency, detailKey: 'over', expireTimeLocal: 1 }]));
  app.dispatch(setLoad('communityEvents', 'failed'));
  render(<EventFeedDashboard />);
  expect(screen.getAllByText('Leave the area')).toHaveLength(1);
  expect(screen.getByText('An error has occurred. Please try again.')).toBeTruthy();
});

const Home = () => {
  useEventsNearby();
  return <EventFeedDashboard />;
};
const berlin = { latitude: 52.52, longitude: 13.4 };
const travel = () => {
  phone.position = berlin;
  return LocationService.getPositionBackground();
};

it.each([
  ['come to another place', travel],
  ['want to hear of everything', () => currentStore.dispatch(setRIDistanceFilter('0'))],
])('takes the all-clear back when people %s, until somebody has answered for that', async (_, change) => {
  const app = await startApp({ person: 'sam' });
  await app.dispatch(restoreSettings());
  await app.dispatch(getProfileRI());
  const { id, contentKey } = app.getState().profileRIReducer;
  await sendLocation(id, contentKey, { ghosted: false });
  await app.data('riskEvents', [{ id: 'gas', title: 'Gas leak', ...berlin }]);
  render(<Home />);
  await screen.findByText('THERE ARE NO ACTIVE EVENTS');
  await act(async () => void (await change()));
  expect(screen.queryByText('THERE ARE NO ACTIVE EVENTS')).toBeNull();
  await screen.findByText('Gas leak');
});
