import { phone } from '../../../test/phone';
import { startApp } from '../../../test/startApp';
import { doGetDeviceLocationWithCheckIn } from './doGetDeviceLocationWithCheckIn';

const device = { latitude: 1, longitude: 2 };
const munich = { address1: ' 8 Marienplatz ', city: 'Munich', country: 'Germany' };
const checkedIn = { isCheckInAddress: true, latitude: 48.1374, longitude: 11.5755 };
const profileWith = (...addresses: object[]) => ({ body: { id: 'c-17', addresses } });
let now = Date.now();

it.each([
  ['the phone', 'granted', profileWith(munich), 'ALLOW', device],
  ['the check-in address', 'granted', profileWith({ ...munich, isCheckInAddress: true }), 'ALLOW', checkedIn],
  [
    'the check-in address, refused',
    'denied',
    profileWith({ ...munich, isCheckInAddress: true }),
    'DENY',
    checkedIn,
  ],
  [
    'no place for the address',
    'granted',
    profileWith({ city: 'Nowhere', isCheckInAddress: true }),
    'ALLOW',
    null,
  ],
  ['no profile', 'granted', { drop: true }, null, null],
] as const)(
  'takes the position from: %s',
  async (_case, permission, profile, locationPermission, position) => {
    // No position of the last case is fresh any more.
    jest.spyOn(Date, 'now').mockReturnValue((now += 10_000));
    const app = await startApp();
    phone.permissions.location = permission;
    phone.position = device;
    await app.reply({ method: 'GET', path: '/api/profile', ...profile });
    await app.dispatch(doGetDeviceLocationWithCheckIn());
    expect(app.getState().geoLocationReducer).toMatchObject({ locationPermission, position });
  },
);
