import { isWithinReach } from './eventDistance';

const phone = { latitude: 51.5074, longitude: -0.1278 };
/** A degree of latitude is 69.1 miles long. */
const event = (miles: number) => ({ ...phone, latitude: phone.latitude + miles / 69.1 });

it.each([
  [0.6, '1', true],
  [1.1, '1', false],
  [4.7, '5', true],
  [30, '0', true],
])('finds an event %s miles away within "%s": %s', (miles, measurementDistance, isNear) => {
  expect(isWithinReach(event(miles), { measurement: 'miles', measurementDistance }, [phone])).toBe(isNear);
});
