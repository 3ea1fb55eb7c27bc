import { readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { readDeploymentSettings } from '../app/core/config/deploymentSettings';

const file = join(tmpdir(), `deployment-${process.pid}.json`);
const own = readFileSync('deployment.example.json', 'utf8').replaceAll('…', 'own');

afterAll(() => rmSync(file, { force: true }));

/** Reads the configuration as a build does. */
const configure = (settings: string, more: Record<string, string> = {}) => {
  writeFileSync(file, settings);
  const before = process.env;
  process.env = { ...before, ALERTS_SETTINGS: file, ALERTS_GOOGLE_SERVICES: 'google-services.json', ...more };
  try {
    let config: { android: { versionCode: number }; extra: { deployment: unknown } } | undefined;
    jest.isolateModules(
      () => (config = jest.requireActual<{ default: typeof config }>('../app.config').default),
    );
    return config;
  } finally {
    process.env = before;
  }
};

const pathsOf = (part: unknown, path = ''): string[] =>
  typeof part === 'string'
    ? [path]
    : Object.entries(part as object).flatMap(([name, inner]) => pathsOf(inner, `${path}.${name}`));

it('asks a deployment for everything that the local back end would stand in for', () => {
  const { features, appStoreIdentifiers, ...settings } = readDeploymentSettings({
    origin: 'http://localhost',
  });
  const isForPeople = (path: string) => !path.startsWith('.hosts') || /\.Prod(EU)?$/.test(path);
  expect(pathsOf(JSON.parse(own)).sort()).toEqual(pathsOf(settings).filter(isForPeople).sort());
});

it('takes a whole deployment, and the number of its release', () => {
  const config = configure(own, { ALERTS_VERSION_CODE: '512' });
  expect(config).toMatchObject({ android: { versionCode: 512 }, extra: { deployment: JSON.parse(own) } });
});

it.each([
  ['a host of one region', own.replace('"ProdEU"', '"ProdUE"'), {}, 'lacks hosts.Qarn.ProdEU'],
  ['the support', own.replace('"support"', '"help"'), {}, 'support.USTollFree, '],
  [
    'a number that was left as in the example',
    own.replace('+44 own', '+44 …'),
    {},
    'lacks support.UnitedKingdom',
  ],
  ['the file for push messages', own, { ALERTS_GOOGLE_SERVICES: '' }, 'ALERTS_GOOGLE_SERVICES'],
  ['a number of the release', own, { ALERTS_VERSION_CODE: '5.1' }, 'ALERTS_VERSION_CODE'],
])('builds nothing without %s', (_what, settings, more, message) => {
  expect(() => configure(settings, more)).toThrow(message);
});
