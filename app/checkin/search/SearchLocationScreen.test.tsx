import { fireEvent, screen } from '@testing-library/react-native';

import { phone } from '../../../test/phone';
import { render } from '../../../test/render';
import { startApp } from '../../../test/startApp';
import { connectionManager } from '../../core/network/connectionManager';
import { SearchLocationScreen } from './SearchLocationScreen';

it('goes on with a search by itself when the network is back', async () => {
  await startApp();
  connectionManager.subscribe();
  render(<SearchLocationScreen />);
  phone.setNetwork(false);
  fireEvent.changeText(screen.getByPlaceholderText(/search/i), 'Sjølyststranda');
  await screen.findByText('TRY AGAIN');
  phone.setNetwork(true);
  expect(await screen.findByText(/Norway/)).toBeOnTheScreen();
});
