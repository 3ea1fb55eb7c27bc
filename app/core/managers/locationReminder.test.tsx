import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { useEffect, useState } from 'react';
import { Text } from 'react-native';

import { TurnOnLocationReminder } from '../../components/dialogs/TurnOnLocationReminder';
import type { ApplicationStateName } from '../../platform/applicationState.types';
import { fillPorts } from '../ports';
import { fillTestStore } from '../store/fillTestStore';
import { appStateManager } from './appStateManager';
import { devicePermissionManager } from './devicePermissionManager';
import { LocationService } from './LocationService';

/** A phone that allows the location, with its location services off. */
const mockPhone = {
  isOn: false,
  reads: 0,
  pages: [] as string[],
  report: (_state: ApplicationStateName): void => undefined,
};

jest.mock('../../platform/position', () => ({
  position: {
    current: async () => {
      mockPhone.reads += 1;
      if (!mockPhone.isOn) throw { code: 5, message: 'off' };
      return { coords: { latitude: 1, longitude: 2 }, timestamp: 0 };
    },
  },
}));
jest.mock('../../platform/permissions', () => ({ permissions: { check: () => Promise.resolve('granted') } }));
jest.mock('../../platform/deviceSettings', () => ({
  deviceSettings: {
    locationServicesOn: () => Promise.resolve(mockPhone.isOn),
    openLocationSource: () => Promise.resolve(mockPhone.pages.push('location source')),
  },
}));
jest.mock('../../platform/applicationState', () => ({
  applicationState: {
    subscribe: (listener: typeof mockPhone.report) => {
      mockPhone.report = listener;
      return () => undefined;
    },
  },
}));
jest.mock('../../platform/reachability', () => ({ reachability: { subscribe: () => () => undefined } }));
jest.mock('../../platform/pushMessaging', () => ({
  pushMessaging: { permissionStatus: () => Promise.resolve('AUTHORIZED') },
}));

/** A map as the features put it together: it looks again whenever the person comes back. */
const Place = () => {
  const [isAllowed, setIsAllowed] = useState(devicePermissionManager.isLocationAllowed);
  useEffect(() => {
    const look = () => setIsAllowed(devicePermissionManager.isLocationAllowed);
    appStateManager.addAppStateListener(look);
    return () => appStateManager.removeAppStateListener(look);
  }, []);
  return isAllowed ? <Text>Map</Text> : <TurnOnLocationReminder />;
};

const comeBack = () =>
  act(async () => {
    mockPhone.report('background');
    mockPhone.report('active');
  });

it('gives the map back when the location services come on, for one read of the position', async () => {
  fillTestStore({ loginReducer: { isLoggedIn: true } });
  fillPorts({ getPushToken: () => Promise.resolve(), restoreSessionInfo: () => Promise.resolve() });
  appStateManager.subscribe();
  render(<Place />);
  await comeBack();
  expect(screen.getByText('Turn On Location')).toBeOnTheScreen();
  fireEvent.press(screen.getByText('GO TO SETTINGS'));
  expect(mockPhone.pages).toEqual(['location source']);

  mockPhone.isOn = true;
  mockPhone.reads = 0;
  const positions: unknown[] = [];
  const read = async () =>
    void positions.push((await LocationService.getDevicePositionPermission()).position);
  Array.from({ length: 10 }, () => appStateManager.addAppStateListener(() => read()));
  await comeBack();
  expect(await screen.findByText('Map')).toBeOnTheScreen();
  await waitFor(() => expect(positions).toHaveLength(10));
  expect(positions).toEqual(Array(10).fill({ latitude: 1, longitude: 2 }));
  expect(mockPhone.reads).toBe(1);
});
