import { applicationInfo } from '../../platform/device/applicationInfo';
import { buildSettings } from '../../platform/device/buildSettings';
import type { DeploymentSettings, Hosts } from './deploymentSettings.types';
import { Environment } from './Environment';
import { StorageKeys } from './StorageKeys';

const forEach = (address: (environment: Environment) => string): Hosts =>
  Object.freeze(Object.fromEntries(Object.values(Environment).map((name) => [name, address(name)]))) as Hosts;

const withoutAnalyticStore: readonly Environment[] = [Environment.Dev, Environment.Dodiziru];

/** Web pages have hosts of their own, so that a page's cookies and storage are those of a real portal. */
const pageHost = (origin: string, name: string): string =>
  origin.replace(/\/\/[^/:]+/, `//${name}.alerts.localhost`);

const localHosts = (origin: string): DeploymentSettings['hosts'] => {
  const api = (group: string, base = origin) => forEach((name) => `${base}/services/${name}/${group}`);
  const page = (name: string, path = '') => forEach(() => `${pageHost(origin, name)}${path}`);
  return {
    Qarn: api('qarn'),
    Incident: api('incident'),
    Namespace: api('namespace'),
    WorkspaceLogin: page('[workspace].console'),
    Identity: { BaseUri: api('identity'), RedirectUri: page('identity', '/callback') },
    SelfPortal: { WebUri: page('account'), BaseUri: api('selfportal') },
    AnalyticStoreApi: forEach((name) => (withoutAnalyticStore.includes(name) ? '' : api('analytics')[name])),
    WSRiskIntelligenceApi: api('riskintelligence', origin.replace('http', 'ws')),
    RiskIntelligenceApi: api('riskintelligence'),
    VaultelApi: api('vaultel'),
    RiskLineApi: api('riskline'),
  };
};

/** The back end of this repository, which serves the application itself, too. */
const localDeployment = (origin: string, mapToken: string): DeploymentSettings => {
  const places = `${origin}/services/${Environment.Prod}/places`;
  // Each brand has its own texts.
  const legal = (application: string) => `${pageHost(origin, 'account')}/legal/${application}`;
  const own = legal(applicationInfo.bundleId);
  const travellers = legal('com.halvern.farovia');
  return {
    hosts: localHosts(origin),
    keys: {
      mapbox: mapToken,
      riskLine: 'local',
      riskLineCompany: 'local',
      locationIq: 'local',
      googlePlaces: 'local',
    },
    places: {
      mapbox: places,
      locationIq: places,
      googlePlaces: `${places}/maps/api/place/autocomplete/json?`,
    },
    pages: {
      Privacy: `${own}/privacy`,
      CopyRight: `${own}/copyright`,
      EUPrivacy: `${own}/eu-privacy`,
      VynPrivacyPolicy: `${travellers}/privacy`,
      VynTermsAndConditions: `${travellers}/terms.pdf`,
    },
    support: {
      USTollFree: '+1 800 555 0100',
      USTollFreeArdenix: '+1 800 555 0101',
      UnitedKingdom: '+44 20 7946 0100',
      UIFN: '00 800 5550 0100',
      Email: 'support@halvern.example',
      ardenixEmail: 'support@ardenix.example',
      vynAustraliaPhoneNumber: '+61 2 5550 0100',
      vynUnitedKingdomPhoneNumber: '+44 20 7946 0101',
      vynNorthAmericaPhoneNumber: '+1 800 555 0102',
      vynSupportEmail: 'support@farovia.example',
    },
    appStoreIdentifiers: { halvern: '', ardenix: '', farovia: '' },
    features: [
      StorageKeys.IS_WEATHER_ON,
      StorageKeys.IS_NOTIFICATION_RANGE_ON,
      StorageKeys.PRECISE_LOCATION_SHARING,
      StorageKeys.RI_PANIC_NUMBER,
    ],
  };
};

/** A record of the deployment counts as a whole: none of its hosts falls back to the local machine. */
export const readDeploymentSettings = (settings: Readonly<Record<string, unknown>>): DeploymentSettings => ({
  ...localDeployment(String(settings.origin), String(settings.mapToken ?? 'local')),
  ...(settings.deployment as Partial<DeploymentSettings> | undefined),
});

/** Hosts, service keys and contacts of the deployment that this build belongs to. */
export const deploymentSettings = readDeploymentSettings(buildSettings);

/** Telephone numbers and e-mail addresses of the support. */
export const HelpContactInfo = Object.freeze(deploymentSettings.support);

/** Pages outside the application: the statements on privacy, copyright and terms of each brand. */
export const ExternalLinks = Object.freeze(deploymentSettings.pages);
