import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import { AppConfig, getAppId } from './AppConfig';
import type { Hosts } from './deploymentSettings.types';
import { Environment } from './Environment';
import { globalBaseUrls, HostUrl } from './HostUrl';
import { StorageKeys } from './StorageKeys';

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

const setStackAddress = async (): Promise<void> => {
  const [envName, seEnvName, sslHV, sslSE] = await Promise.all(
    [
      StorageKeys.CURRENT_ENV_NAME,
      StorageKeys.CURRENT_ENV_NAME_SE,
      StorageKeys.SSL_HV,
      StorageKeys.SSL_SE,
    ].map((key) => keyValueStorage.get(key)),
  );
  setEnvironmentUrl({
    env: Environment.Stack,
    envName: envName ?? undefined,
    seEnvName: seEnvName ?? undefined,
    isSslHV: sslHV === 'true',
    isSslSE: sslSE === 'true',
  });
  AppConfig.AppId = getAppId(true);
};

/** Puts one environment in force; Stack with the names and TLS switches that are stored. */
export const setEnvironmentAddress = async (env: Environment): Promise<void> => {
  if (env === Environment.Stack) {
    await setStackAddress();
  } else {
    setEnvironmentUrl({ env });
    await keyValueStorage.set(StorageKeys.CURRENT_ENV_NAME, env);
  }
  await keyValueStorage.set(StorageKeys.CURRENT_URL, globalBaseUrls.currentEnvironment);
};

/** People's data lies in these two; only the developer menu leads to the others. */
const regions: readonly string[] = [Environment.Prod, Environment.ProdEU];

const isEnvironment = (name: string | null): name is Environment =>
  name !== null && (AppConfig.DevBuild ? Object.hasOwn(Environment, name) : regions.includes(name));

/** Puts the stored environment in force, at the first start the default one. */
export const setEnvironmentUrls = async (): Promise<void> => {
  const stored = await keyValueStorage.get(StorageKeys.CURRENT_ENVIRONMENT);
  if (isEnvironment(stored)) return setEnvironmentAddress(stored);
  await keyValueStorage.set(StorageKeys.CURRENT_ENV_NAME, AppConfig.CurrentEnvironment);
  await keyValueStorage.set(StorageKeys.CURRENT_ENVIRONMENT, AppConfig.CurrentEnvironment);
  return setEnvironmentAddress(AppConfig.CurrentEnvironment);
};
