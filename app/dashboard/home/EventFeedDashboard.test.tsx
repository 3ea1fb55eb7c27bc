import { screen } from '@testing-library/react-native';

import { render } from '../../../test/render';
import { startApp } from '../../../test/startApp';
import { setLoad } from '../../core/known/knownReducer';
import { getFeedEventsSuccess } from '../../map/shared/eventFeedReducer';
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
