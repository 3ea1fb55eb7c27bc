import { findZone, loadZones } from './placeClock';

it.each([
  ['IST', 'Europe/Istanbul'],
  ['DOH', 'Asia/Qatar'],
  ['BER', 'Europe/Berlin'],
  ['PKX', 'Asia/Shanghai'],
  ['HYD', 'Asia/Calcutta'],
  ['JFK', 'America/New_York'],
])('knows the zone of %s, an airport that many change planes at', async (code, zone) => {
  await loadZones();
  expect(findZone(undefined, code)).toBe(zone);
});
