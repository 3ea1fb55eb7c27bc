/*
 * Tests the switch of environment from the stored choice down to the shared addresses. A mocked
 * deployment gives every service a recognisable host, and the helpers build the addresses expected
 * for a scheme and a place. Storage, addresses and the application id are shared by the tests, so
 * storage and the id are put back after each one.
 */
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import type { StorageKey } from '../../platform/storage/keyValueStorage.types';
import { AppConfig } from './AppConfig';
import { Environment } from './Environment';
import { globalBaseUrls } from './HostUrl';
import { setEnvironmentAddress, setEnvironmentUrl, setEnvironmentUrls } from './setEnvironmentUrls';

// A deployment with a host for each service; its stacks have names.
jest.mock('../../platform/device/buildSettings', () => {
  // Jest lifts this mock above the imports, so the settings already see it when they are read at
  // load time. The factory therefore builds all it needs inside itself.
  const names = ['Dev', 'Beta', 'Stack', 'Prod', 'ProdEU', 'Integration', 'Dodiziru'];
  const hosts = (service: string, scheme = 'http', place = '[env_name]') =>
    Object.fromEntries(
      names.map((name) => [
        name,
        `${scheme}://${service}.${name === 'Stack' ? place : name.toLowerCase()}.test`,
      ]),
    );
  return {
    buildSettings: {
      origin: 'http://localhost:4000',
      deployment: {
        hosts: {
          Qarn: hosts('qarn'),
          Incident: hosts('incident'),
          Namespace: hosts('namespace'),
          WorkspaceLogin: hosts('[workspace]'),
          Identity: { BaseUri: hosts('identity'), RedirectUri: hosts('redirect') },
          SelfPortal: { WebUri: hosts('account'), BaseUri: hosts('portal') },
          AnalyticStoreApi: hosts('analytics', 'http', '[se_env_name]'),
          WSRiskIntelligenceApi: hosts('risk', 'wss', 'staging'),
          RiskIntelligenceApi: hosts('risk', 'https', 'staging'),
          VaultelApi: hosts('vaultel'),
          RiskLineApi: hosts('riskline', 'https', 'staging'),
        },
      },
    },
  };
});

/**
 * Reads environment, stack name and address in this order; a key without a value gives null.
 */
const stored = () =>
  Promise.all((['current_environment', 'env_name', 'url'] as const).map((key) => keyValueStorage.get(key)));
const store = (values: { [Key in StorageKey]?: string }) =>
  Promise.all(
    Object.entries(values).map(([key, value]) => keyValueStorage.set(key as StorageKey, value ?? '')),
  );

/**
 * The addresses that follow the stack name and its TLS switch. The Ardenix login has no host of
 * its own in the mock: it is expected under the account portal.
 */
const own = (scheme: string, place: string) => ({
  currentEnvironment: `${scheme}://qarn.${place}.test`,
  currentIncidentEnvironment: `${scheme}://incident.${place}.test`,
  currentNamespaceEnvironment: `${scheme}://namespace.${place}.test`,
  currentIdentityBaseUri: `${scheme}://identity.${place}.test`,
  currentIdentityRedirectUri: `${scheme}://redirect.${place}.test`,
  currentWorkspaceLoginEnvironment: `${scheme}://[workspace].${place}.test`,
  currentArdenixLoginEnvironment: `${scheme}://account.${place}.test/ardenix`,
  currentAccountPortalEnvironment: `${scheme}://account.${place}.test`,
  currentSelfPortalEnvironment: `${scheme}://portal.${place}.test`,
  currentVaultelEnvironment: `${scheme}://vaultel.${place}.test`,
});
/**
 * The schemes are fixed here because neither TLS switch touches these hosts.
 */
const risk = (place: string) => ({
  currentWSRiskIntelligenceApiEnvironment: `wss://risk.${place}.test`,
  currentRiskIntelligenceApiEnvironment: `https://risk.${place}.test`,
  currentRiskLineApiEnvironment: `https://riskline.${place}.test`,
});

// The stack test leaves "1" as the application id, and the Beta test expects "1201", so without
// this reset the outcome would depend on the order of the tests.
afterEach(async () => {
  await Promise.all(
    (['current_environment', 'env_name', 'env_name_se', 'SSL_HV', 'SSL_SE', 'url'] as const).map((key) =>
      keyValueStorage.remove(key),
    ),
  );
  AppConfig.AppId = '1201';
});

// Null stands for an empty storage. "toString" is inherited by plain objects, so it shows that a
// stored name must be a real environment and not merely something an object answers to.
it.each([null, 'Nowhere', 'toString'])('puts Prod in force when storage holds %s', async (name) => {
  if (name) await store({ current_environment: name });
  await setEnvironmentUrls();
  // The fallback is written back, so the unknown name doesn't stay in storage.
  expect(await stored()).toEqual(['Prod', 'Prod', 'http://qarn.prod.test']);
  expect(globalBaseUrls).toEqual({
    ...own('http', 'prod'),
    ...risk('prod'),
    currentSelfPortalId: 509,
    currentAnalyticStoreEnvironment: 'http://analytics.prod.test',
  });
});

// Each switch acts on its own side: SSL_HV on the service hosts, SSL_SE on analytics alone. The
// stored text "false" has to count as off, although it is a non-empty string.
it.each([
  [{}, 'http', 'http'],
  [{ SSL_HV: 'true' }, 'https', 'http'],
  [{ SSL_HV: 'false', SSL_SE: 'true' }, 'http', 'https'],
])('fills the names of a stack, with the TLS switches %o', async (switches, scheme, analyticsScheme) => {
  await store({ current_environment: 'Stack', env_name: 'qa7', env_name_se: 'se3', ...switches });
  await setEnvironmentUrls();
  expect(await stored()).toEqual(['Stack', 'qa7', `${scheme}://qarn.qa7.test`]);
  // Two different names, qa7 and se3, prove that neither fills the other's placeholder. The risk
  // hosts have none and stay at "staging".
  expect(globalBaseUrls).toEqual({
    ...own(scheme, 'qa7'),
    ...risk('staging'),
    currentSelfPortalId: 1,
    currentAnalyticStoreEnvironment: `${analyticsScheme}://analytics.se3.test`,
  });
  expect(AppConfig.AppId).toBe('1');
});

it('changes the environment at once, and keeps the application id', async () => {
  // Deliberately not awaited yet: the next check proves that the addresses change before any
  // storage write has finished. This local promise hides the helper of the same name.
  const stored = setEnvironmentAddress(Environment.Beta);
  expect(globalBaseUrls).toMatchObject({ ...own('http', 'beta'), currentSelfPortalId: 576 });
  await stored;
  expect(AppConfig.AppId).toBe('1201');
});

it('stores nothing for the developer menu, and heeds TLS on a stack only', async () => {
  const choice = { envName: 'qa8', seEnvName: 'se4', isSslHV: true, isSslSE: true };
  setEnvironmentUrl({ env: Environment.Stack, ...choice });
  expect(globalBaseUrls).toMatchObject({
    ...own('https', 'qa8'),
    currentAnalyticStoreEnvironment: 'https://analytics.se4.test',
  });
  setEnvironmentUrl({ env: Environment.Dev, ...choice });
  expect(globalBaseUrls).toMatchObject(own('http', 'dev'));
  // The previous test's keys were removed after it, so any value found here would come from
  // setEnvironmentUrl.
  expect(await stored()).toEqual([null, null, null]);
});
