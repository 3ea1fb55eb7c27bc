import { deploymentSettings } from './deploymentSettings';
import type { Hosts } from './deploymentSettings.types';
import { Environment } from './Environment';

const { SelfPortal, ...groups } = deploymentSettings.hosts;

const onArdenixPage = Object.fromEntries(
  Object.entries(SelfPortal.WebUri).map(([environment, address]) => [environment, `${address}/ardenix`]),
) as Hosts;

const portalIds: Readonly<Record<Environment, number>> = Object.freeze({
  [Environment.Dev]: 1,
  [Environment.Prod]: 509,
  [Environment.ProdEU]: 1,
  [Environment.Beta]: 576,
  [Environment.Stack]: 1,
  [Environment.Integration]: 1,
  [Environment.Dodiziru]: 1,
});

/** The base address of every service in every environment. */
export const HostUrl = Object.freeze({
  ...groups,
  ArdenixLogin: Object.freeze(onArdenixPage),
  SelfPortal: Object.freeze({ ...SelfPortal, PortalId: portalIds }),
});

/**
 * The base addresses of the environment in force. Read them at each request: they change with the
 * environment. `currentWorkspaceLoginEnvironment` holds "[workspace]": fill a copy.
 */
export const globalBaseUrls = {
  currentEnvironment: '',
  currentIncidentEnvironment: '',
  currentNamespaceEnvironment: '',
  currentIdentityBaseUri: '',
  currentIdentityRedirectUri: '',
  currentWorkspaceLoginEnvironment: '',
  currentArdenixLoginEnvironment: '',
  currentAccountPortalEnvironment: '',
  currentSelfPortalEnvironment: '',
  currentSelfPortalId: 0,
  currentAnalyticStoreEnvironment: '',
  currentVaultelEnvironment: '',
  currentWSRiskIntelligenceApiEnvironment: '',
  currentRiskIntelligenceApiEnvironment: '',
  currentRiskLineApiEnvironment: '',
};
