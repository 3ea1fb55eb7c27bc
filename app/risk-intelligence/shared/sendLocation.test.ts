import { phone } from '../../../test/phone';
import { startApp } from '../../../test/startApp';
import { authorizationManager } from '../../core/network/authorizationManager';
import { EncryptionRI } from '../profile/EncryptionRI';
import { buildLocationReport, sendLocation } from './sendLocation';

const place = { latitude: 51.5, longitude: -0.25 };

it.each([
  [0.573, 57.3],
  [-1, '100.0'],
])('a battery of %s is reported as %s, the place as a text for the key alone', async (level, expected) => {
  phone.battery = level;
  const report = await buildLocationReport(place, 'key', { ghosted: false });
  expect(report).toMatchObject({ battery_level: expected, ghosted: -1, emergency: 0, stale_on: 0 });
  expect(await EncryptionRI.decryptRIData('key', report.location_enc)).toBe('{"t":51.5,"n":-0.25}');
  await expect(EncryptionRI.decryptRIData('another', report.location_enc)).rejects.toThrow();
  // The same place twice doesn't show as such.
  expect((await buildLocationReport(place, 'key', { ghosted: false })).location_enc).not.toBe(
    report.location_enc,
  );
});

const start = async () => {
  const app = await startApp({ person: 'sam' });
  await authorizationManager.setToken('RIVO_TOKEN', 'rivo');
  await app.reply({ method: 'POST', path: '/locations/*', status: 200 });
  return app;
};

it.each([
  ['a position', 'p/1', 'key', place, ['/beacon/1/locations/p%2F1']],
  ['no position', 'p/1', 'key', undefined, []],
  ['no key', 'p/1', '', place, []],
  ['no user', '', 'key', place, []],
])(
  'with %s, for user "%s" and key "%s", a report goes out or not',
  async (_case, userId, key, position, sent) => {
    const app = await start();
    phone.position = position;
    await sendLocation(userId, key, { ghosted: true });
    expect((await app.requests()).map(({ path }) => path)).toEqual(sent);
  },
);
