import { waitFor } from '@testing-library/react-native';

import { phone } from '../../../test/phone';
import { startApp } from '../../../test/startApp';
import { permissions } from '../../platform/device/permissions';
import { connectionManager } from '../network/connectionManager';
import { appStateManager } from './appStateManager';

it('asks once a run on a return, and looks again at what has changed behind its own prompt', async () => {
  await startApp();
  phone.permissions.location = phone.reply = 'denied';
  const callback = jest.fn();
  appStateManager.subscribe();
  appStateManager.addAppStateListener(callback);
  phone.setAppState('active');
  await waitFor(() => expect(callback).toHaveBeenCalledTimes(2));
  expect(phone.questions).toEqual(['location']);

  phone.setAppState('background');
  phone.setAppState('active');
  await waitFor(() => expect(callback).toHaveBeenCalledTimes(3));
  expect(phone.questions).toHaveLength(1);
  appStateManager.removeAppStateListener(callback);
});

it('goes on after a question that the phone has closed with the screens', async () => {
  await startApp();
  phone.permissions.location = 'denied';
  const ask = jest.spyOn(permissions, 'request').mockReturnValue(new Promise(() => undefined));
  appStateManager.subscribe();
  phone.setAppState('active');
  await waitFor(() => expect(ask).toHaveBeenCalled());
  const callback = jest.fn();
  const remove = appStateManager.addAppStateListener(callback);
  phone.setAppState('background');
  phone.setAppState('active');
  await waitFor(() => expect(callback).toHaveBeenCalled());
  remove();
  ask.mockRestore();
});

it('keeps the network of the last report, and an unknown one as it came', async () => {
  const { getState } = await startApp();
  connectionManager.subscribe();
  expect(connectionManager.isNetworkConnected).toBe(true);
  phone.setNetwork(null);
  expect(connectionManager.isNetworkConnected).toBe(false);
  expect(getState().networkReducer.isConnected).toBeNull();
});
