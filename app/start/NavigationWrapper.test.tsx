import { waitFor } from '@testing-library/react-native';

import { passTime } from '../../test/passTime';
import { phone } from '../../test/phone';
import { render } from '../../test/render';
import { startApp } from '../../test/startApp';
import { connectionManager } from '../core/network/connectionManager';
import { setIsFirstInstall } from '../core/store/appReducer';
import { Time } from '../core/utils/dayjs';
import { doSendSOSNotification } from '../safety/sos/sendSOS';
import type { Beginning } from '../shell/RootNavigator';
import { NavigationWrapper } from './NavigationWrapper';
import * as start from './startUp';

it('hears of the network, too, when the phone has closed the screens alone', async () => {
  await startApp({ person: null });
  const { unmount } = render(<NavigationWrapper />);
  phone.setNetwork(false);
  unmount();
  phone.setNetwork(true);
  expect(connectionManager.isNetworkConnected).toBe(true);
});

it('sends an SOS again whose answer was lost, when the phone has closed the screens alone', async () => {
  const app = await startApp();
  const calls = () => app.requests('POST /api/sos');
  const startUp = jest.spyOn(start, 'startUp');
  const { unmount } = render(<NavigationWrapper />);
  // The start itself goes on with what was sent.
  await startUp.mock.results[0]?.value;
  await app.reply({ method: 'POST', path: '/api/sos', drop: true });
  await app.dispatch(doSendSOSNotification());
  expect(await calls()).toHaveLength(1);
  phone.setNetwork(false);
  unmount();
  passTime(Time.minute);
  phone.setNetwork(true);
  await waitFor(async () => expect(await calls()).toHaveLength(2));
});

it('asks for the location once with a new version, also when the phone has closed the screens alone', async () => {
  const { dispatch } = await startApp({ person: null });
  dispatch(setIsFirstInstall(true));
  for (const key of ['NOTIFICATION', 'LOCATION']) phone.storage.set(`${key}_ONBOARDING_DONE`, 'true');
  render(<NavigationWrapper />).unmount();
  const { screens } = await new Promise<Beginning>((draw) => void start.startUp(draw));
  expect(screens).toEqual([{ name: 'WorkSpace' }]);
});
