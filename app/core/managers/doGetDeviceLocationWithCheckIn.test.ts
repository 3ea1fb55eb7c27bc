import { fillPorts } from '../ports';
import { fillTestStore } from '../store/fillTestStore';
import { doGetDeviceLocationWithCheckIn } from './doGetDeviceLocationWithCheckIn';
import { type DevicePositionPermission, LocationService } from './LocationService';

jest.mock('../../platform/deviceSettings', () => ({ deviceSettings: {} }));

const device = { latitude: 1, longitude: 2 };
const allowed = { locationPermission: 'ALLOW', position: device } as const;
const refused = { locationPermission: 'DENY', position: null } as const;
const home = { address1: ' 1 Main St ', city: 'Glendale', country: 'US', isCheckInAddress: true };
const place = { lat: 3, lng: 4 };
const checkedIn = { isCheckInAddress: true, latitude: 3, longitude: 4 };
const nothing = { locationPermission: null, position: null };

it.each([
  ['the phone', allowed, { addresses: [{ ...home, isCheckInAddress: false }] }, place, allowed],
  ['the check-in address', allowed, { addresses: [home] }, place, { ...allowed, position: checkedIn }],
  [
    'the check-in address, refused',
    refused,
    { addresses: [home] },
    place,
    { ...refused, position: checkedIn },
  ],
  ['no place for the address', allowed, { addresses: [home] }, null, { ...allowed, position: null }],
  ['no profile', allowed, undefined, place, nothing],
])(
  'takes the position from: %s',
  async (_case, answer: DevicePositionPermission, profile, found, expected) => {
    const { dispatch, getState } = fillTestStore();
    const geocodeAddress = jest.fn().mockResolvedValue(found);
    fillPorts({ getUserProfile: () => Promise.resolve(profile as never), geocodeAddress });
    jest.spyOn(LocationService, 'getDevicePositionPermission').mockResolvedValue(answer);
    await dispatch(doGetDeviceLocationWithCheckIn());
    expect(getState().geoLocationReducer).toMatchObject(expected);
    geocodeAddress.mock.calls.forEach(([text]) => expect(text).toBe('1 Main St, Glendale, US'));
  },
);
