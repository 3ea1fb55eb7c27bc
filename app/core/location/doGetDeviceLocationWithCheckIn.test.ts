import { phone } from '../../../test/phone';
import { startApp } from '../../../test/startApp';
import { doGetDeviceLocationWithCheckIn } from './doGetDeviceLocationWithCheckIn';

const device = { latitude: 1, longitude: 2 };
const munich = { address1: ' 8 Marienplatz ', city: 'Munich', country: 'Germany' };
const checkedIn = { latitude: 48.1374, longitude: 11.5755 };
const profileWith = (...addresses: object[]) => ({ body: { id: 'c-17', addresses } });
let now = Date.now();

it.each([
  ['the phone', 'granted', profileWith(munich), 'ALLOW', [device]],
  [
    'a check-in, too',
    'granted',
    profileWith({ ...munich, isCheckInAddress: true }),
    'ALLOW',
    [device, checkedIn],
  ],
  ['the check-in alone', 'denied', profileWith({ ...munich, isCheckInAddress: true }), 'DENY', [checkedIn]],
  [
    'no place for the address',
    'granted',
    profileWith({ city: 'Nowhere', isCheckInAddress: true }),
    'ALLOW',
    [device],
  ],
  ['no profile', 'granted', { drop: true }, 'ALLOW', [device]],
] as const)('knows the person by: %s', async (_case, permission, profile, locationPermission, places) => {
  // No position of the last case is fresh any more.
  jest.spyOn(Date, 'now').mockReturnValue((now += 10_000));
  const app = await startApp();
  phone.permissions.location = permission;
  phone.position = device;
  await app.reply({ method: 'GET', path: '/api/profile', ...profile });
  await app.dispatch(doGetDeviceLocationWithCheckIn());
  expect(app.getState().geoLocationReducer).toMatchObject({ locationPermission, places });
});
