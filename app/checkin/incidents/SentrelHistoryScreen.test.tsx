import { fireEvent, screen } from '@testing-library/react-native';

import { render, screenNavigation } from '../../../test/render';
import { startApp } from '../../../test/startApp';
import { ownerOf } from '../../core/session/sessionReducer';
import { SentrelHistoryScreen } from './SentrelHistoryScreen';

it('finds a report that is older than the loaded ones', async () => {
  const app = await startApp();
  const accountId = ownerOf(app.getState().sessionReducer);
  const reports = Array.from({ length: 120 }, (_, at) => ({
    id: `report${at}`,
    accountId,
    details: '',
    title: at === 100 ? 'Gas leak in the boiler room' : `Round ${at}`,
    createdTime: new Date(Date.now() - at * 60_000).toISOString(),
  }));
  await app.data('incidents', reports);
  render(<SentrelHistoryScreen navigation={screenNavigation} />);
  await screen.findByText('Round 0');
  fireEvent.changeText(screen.getByPlaceholderText('Search by incident title...'), 'gas leak');
  expect(await screen.findByText('Gas leak in the boiler room')).toBeOnTheScreen();
});
