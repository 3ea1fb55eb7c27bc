/*
 * Checks that the back button of the code request screen opens the workspace screen while the
 * network is down.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { render, screenNavigation } from '../../../test/render';
import { startApp } from '../../../test/startApp';
import { connectionManager } from '../../core/network/connectionManager';
import { RequestVerificationCodeScreen } from './RequestVerificationCodeScreen';

it('leads back to the workspace without a network, too', async () => {
  const app = await startApp({ person: null });
  render(<RequestVerificationCodeScreen navigation={screenNavigation} />);
  connectionManager.isNetworkConnected = false;
  fireEvent.press(screen.getByLabelText('btnBackButton'));
  // The flag is shared by the module, so it is set back before the assertion, which may throw.
  connectionManager.isNetworkConnected = true;
  expect(app.screens).toMatchObject([{ screen: 'WorkSpace' }]);
});
