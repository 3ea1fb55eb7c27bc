import { phone } from '../../test/phone';
import { render } from '../../test/render';
import { startApp } from '../../test/startApp';
import { connectionManager } from '../core/network/connectionManager';
import { NavigationWrapper } from './NavigationWrapper';

it('hears of the network, too, when the phone has closed the screens alone', async () => {
  await startApp({ person: null });
  const { unmount } = render(<NavigationWrapper />);
  phone.setNetwork(false);
  unmount();
  phone.setNetwork(true);
  expect(connectionManager.isNetworkConnected).toBe(true);
});
