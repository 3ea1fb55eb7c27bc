import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { phone } from '../../../test/phone';
import { render } from '../../../test/render';
import { startApp } from '../../../test/startApp';
import { appStateManager } from '../../core/lifecycle/appStateManager';
import { devicePermissionManager } from '../../core/location/devicePermissionManager';
import { Time } from '../../core/utils/dayjs';
import { mapManager } from '../../map/shared/mapManager';
import { pickState, setLocationByCoords } from './pickPlace';
import { SentrelScreen } from './SentrelScreen';

it('hands the picked place to the report, and keeps it for the way back', async () => {
  const app = await startApp();
  await devicePermissionManager.rereadLocationAllowed();
  mapManager.setPosition([10.7389, 59.9133]);
  mapManager.setAddress('Gate 4, Oslo');
  render(<SentrelScreen />);
  await screen.findByText('Gate 4, Oslo');
  fireEvent.press(screen.getByText('NEXT'));
  const detail = { sentrelAddressInfo: 'Gate 4, Oslo', sentrelAddress: [10.7389, 59.9133] };
  await waitFor(() =>
    expect(app.screens.at(-1)).toMatchObject({ screen: 'SentrelNewIncident', params: { detail } }),
  );
  expect(await app.requests('/place/')).toEqual([]);
});

it('goes on at the place of a begun report, whatever the last screen was looking up', async () => {
  const app = await startApp();
  await devicePermissionManager.rereadLocationAllowed();
  const detail = {
    id: '1',
    title: 'Smoke',
    sentrelAddress: [10.7, 59.9],
    sentrelAddressInfo: 'Gate 4, Oslo',
  };
  const { accountId } = app.getState().sentReducer;
  phone.secrets.set('INCIDENT_DRAFT', JSON.stringify({ accountId, keptAt: Date.now(), detail, photos: [] }));
  mapManager.reset();
  pickState.set({ step: 'lookingUp', point: [2.3, 48.8] });
  render(<SentrelScreen />);
  await screen.findByText('Gate 4, Oslo');
  fireEvent.press(screen.getByText('NEXT'));
  await waitFor(() => expect(app.screens.at(-1)).toMatchObject({ params: { detail } }));
  phone.secrets.delete('INCIDENT_DRAFT');
});

it('goes on at the place where the phone is now, unless the person has picked another one', async () => {
  await startApp();
  appStateManager.subscribe();
  mapManager.reset();
  const comeBack = () => {
    const later = Date.now() + 2 * Time.minute;
    jest.spyOn(Date, 'now').mockReturnValue(later);
    phone.setAppState('active');
  };
  phone.position = { latitude: 51.5074, longitude: -0.1278 };
  render(<SentrelScreen />);
  await screen.findByText(/London/);
  phone.position = { latitude: 48.8566, longitude: 2.3522 };
  comeBack();
  await screen.findByText(/Paris/);

  await act(() => setLocationByCoords([10.7389, 59.9133]));
  expect(screen.getByText(/Oslo/)).toBeOnTheScreen();
  const returned = jest.fn();
  appStateManager.addAppStateListener(returned);
  comeBack();
  await waitFor(() => expect(returned).toHaveBeenCalled());
  expect(pickState.get().step).toBe('picked');
  jest.restoreAllMocks();
});

it('keeps the place of an incident while the person walks on, once they have begun to report it', async () => {
  await startApp();
  mapManager.reset();
  phone.position = { latitude: 51.5074, longitude: -0.1278 };
  const { unmount } = render(<SentrelScreen />);
  await screen.findByText(/London/);
  fireEvent.press(screen.getByText('NEXT'));
  unmount();
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 2 * Time.minute);
  phone.position = { latitude: 48.8566, longitude: 2.3522 };
  render(<SentrelScreen />);
  await screen.findByText(/London/);
  expect(pickState.get().step).toBe('picked');
  jest.restoreAllMocks();
});
