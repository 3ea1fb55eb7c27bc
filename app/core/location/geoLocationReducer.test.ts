import { geoLocationReducer, getLocationPermission, setPhonePosition } from './geoLocationReducer';

const at = (latitude: number) => ({ latitude, longitude: 0, takenAt: 0 });

it('has the person near the phone and near their check-in, until they check out', () => {
  const checkedIn = { latitude: 40, longitude: 1, address: 'Home' };
  const first = [setPhonePosition(at(10)), getLocationPermission({ checkedIn })].reduce(
    geoLocationReducer,
    undefined,
  );
  expect(first?.places).toMatchObject([{ latitude: 10 }, checkedIn]);
  // A step to the side changes nothing for what happens around them.
  const next = geoLocationReducer(first, setPhonePosition(at(10.0001)));
  expect(next.places).toBe(first?.places);
  expect(geoLocationReducer(next, setPhonePosition(at(11))).places).toMatchObject([
    { latitude: 11 },
    checkedIn,
  ]);
  expect(geoLocationReducer(next, getLocationPermission({ checkedIn: null })).places).toMatchObject([
    { latitude: 10.0001 },
  ]);
});
