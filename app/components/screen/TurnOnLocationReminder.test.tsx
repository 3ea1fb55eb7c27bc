import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { useEffect, useState } from 'react';
import { Text } from 'react-native';

import { phone } from '../../../test/phone';
import { render } from '../../../test/render';
import { startApp } from '../../../test/startApp';
import { appStateManager } from '../../core/lifecycle/appStateManager';
import { devicePermissionManager } from '../../core/location/devicePermissionManager';
import { LocationService } from '../../core/location/LocationService';
import { connectionManager } from '../../core/network/connectionManager';
import { LocationDisabledDialog } from '../dialogs/LocationDisabledDialog';
import { LocationPermissionReminder } from './LocationPermissionReminder';
import { TurnOnLocationReminder } from './TurnOnLocationReminder';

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
    phone.setAppState('background');
    phone.setAppState('active');
  });

it.each([
  ['the services are off', { isLocationOn: false }, 'Location Services Disabled', 'location'],
  ['the person has refused for good', {}, 'Location sharing permission restricted', 'application'],
])('says why there is no position when %s, and leads there', async (_case, given, title, page) => {
  await startApp();
  connectionManager.subscribe();
  phone.setNetwork(true);
  const location = 'isLocationOn' in given ? 'granted' : 'blocked';
  Object.assign(phone, given, { permissions: { ...phone.permissions, location } });
  render(<LocationDisabledDialog isVisible close={() => undefined} />);
  expect(await screen.findByText(title)).toBeOnTheScreen();
  fireEvent.press(screen.getByText('GO TO SETTINGS'));
  await waitFor(() => expect(phone.events).toEqual([{ kind: 'settings', detail: page }]));
});

it('gives the map back when the location services come on, for one read of the position', async () => {
  await startApp();
  phone.isLocationOn = false;
  appStateManager.subscribe();
  render(<Place />);
  await comeBack();
  fireEvent.press(await screen.findByText('GO TO SETTINGS'));
  await waitFor(() => expect(phone.events).toEqual([{ kind: 'settings', detail: 'location' }]));

  Object.assign(phone, { isLocationOn: true, positionReads: 0 });
  const positions: unknown[] = [];
  const read = async () =>
    void positions.push((await LocationService.getDevicePositionPermission()).position);
  Array.from({ length: 10 }, () => appStateManager.addAppStateListener(() => read()));
  await comeBack();
  expect(await screen.findByText('Map')).toBeOnTheScreen();
  await waitFor(() => expect(positions).toEqual(Array(10).fill(phone.position)));
  expect(phone.positionReads).toBe(1);
});

it('offers the list of countries where one would do, too', async () => {
  await startApp();
  const onCountrySelect = jest.fn();
  const reminder = <LocationPermissionReminder showCountryCodeButton onCountrySelect={onCountrySelect} />;
  render(reminder);
  expect(screen.getByText('Location must be enabled to utilize this feature.')).toBeOnTheScreen();
  fireEvent.press(screen.getByText('VIEW COUNTRY LIST'));
  expect(onCountrySelect).toHaveBeenCalledTimes(1);
});
