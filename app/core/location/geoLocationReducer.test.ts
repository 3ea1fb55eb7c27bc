import { geoLocationReducer, getLocationPermission, requestLocationPermission } from './geoLocationReducer';

it('merges a position answer: null clears, absent fields stay', () => {
  const known = geoLocationReducer(
    undefined,
    getLocationPermission({ position: { latitude: 1, longitude: 2 }, locationPermission: 'ALLOW' }),
  );
  const refused = getLocationPermission({ position: null, locationPermission: 'DENY' });
  expect(geoLocationReducer(known, refused)).toEqual({
    isLoading: true,
    requestPermission: false,
    position: null,
    locationPermission: 'DENY',
    isMapDetailsVisible: true,
  });
  expect(geoLocationReducer(known, requestLocationPermission())).toMatchObject({
    isLoading: false,
    requestPermission: true,
    locationPermission: 'ALLOW',
  });
});
