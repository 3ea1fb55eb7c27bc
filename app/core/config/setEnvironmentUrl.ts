/*
 * Works out the base addresses of one environment and writes them into the shared globalBaseUrls,
 * where requests read them. Most hosts take the stack name and TLS switch of the HV side,
 * analytics those of the SE side, and the risk hosts are used as configured.
 */
import type { Hosts } from './deploymentSettings.types';
import { Environment } from './Environment';
import { globalBaseUrls } from './globalBaseUrls';
import { HostUrl } from './HostUrl';

export interface EnvironmentChoice {
  env: Environment;
  /** Names of the stacks that the environment Stack stands for. */
  envName?: string;
  seEnvName?: string;
  /** Whether those stacks are reached over TLS. */
  isSslHV?: boolean;
  isSslSE?: boolean;
}

const overTls = (address: string): string => address.replace('http://', 'https://');

/**
 * The replacement is a function so that "$" sequences in a name are inserted literally. Without a
 * name the placeholder stays.
 */
const fillStack = (address: string, placeholder: string, name?: string): string =>
  name ? address.replaceAll(placeholder, () => name) : address;

/** Puts one environment in force, for the next request on. Stores nothing. */
export const setEnvironmentUrl = ({ env, envName, seEnvName, isSslHV, isSslSE }: EnvironmentChoice): void => {
  const isStack = env === Environment.Stack;
  const own = (hosts: Hosts): string => {
    const address = fillStack(hosts[env], '[env_name]', envName);
    return isStack && isSslHV ? overTls(address) : address;
  };
  const analytics = fillStack(HostUrl.AnalyticStoreApi[env], '[se_env_name]', seEnvName);

  // Assigning into the existing object lets modules that have imported it see the change. The
  // satisfies clause makes a forgotten address a compile error.
  Object.assign(globalBaseUrls, {
    currentEnvironment: own(HostUrl.Qarn),
    currentIncidentEnvironment: own(HostUrl.Incident),
    currentNamespaceEnvironment: own(HostUrl.Namespace),
    currentIdentityBaseUri: own(HostUrl.Identity.BaseUri),
    currentIdentityRedirectUri: own(HostUrl.Identity.RedirectUri),
    currentWorkspaceLoginEnvironment: own(HostUrl.WorkspaceLogin),
    currentArdenixLoginEnvironment: own(HostUrl.ArdenixLogin),
    currentAccountPortalEnvironment: own(HostUrl.SelfPortal.WebUri),
    currentSelfPortalEnvironment: own(HostUrl.SelfPortal.BaseUri),
    currentSelfPortalId: HostUrl.SelfPortal.PortalId[env],
    currentAnalyticStoreEnvironment: isStack && isSslSE ? overTls(analytics) : analytics,
    currentVaultelEnvironment: own(HostUrl.VaultelApi),
    currentWSRiskIntelligenceApiEnvironment: HostUrl.WSRiskIntelligenceApi[env],
    currentRiskIntelligenceApiEnvironment: HostUrl.RiskIntelligenceApi[env],
    currentRiskLineApiEnvironment: HostUrl.RiskLineApi[env],
  } satisfies typeof globalBaseUrls);
};
