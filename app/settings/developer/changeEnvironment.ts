import { AppConfig, getAppId } from '../../core/config/AppConfig';
import { Environment } from '../../core/config/Environment';
import { globalBaseUrls } from '../../core/config/HostUrl';
import { type EnvironmentChoice, setEnvironmentUrl } from '../../core/config/setEnvironmentUrls';
import { StorageKeys } from '../../core/config/StorageKeys';
import { storedFlag } from '../../core/settings/readStoredJson';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import type { StorageKey } from '../../platform/storage/keyValueStorage.types';

/** The stacks of the environment Stack, and whether they are reached over TLS. */
export interface Stacks {
  envName: string;
  seEnvName: string;
  isSslHV: boolean;
  isSslSE: boolean;
}

const putInForce = (choice: EnvironmentChoice): void => {
  AppConfig.AppId = getAppId(choice.env === Environment.Stack);
  setEnvironmentUrl(choice);
};

/** The next request goes there, and the next start, too. */
export const chooseEnvironment = async (
  env: Environment,
  ssl: Pick<Stacks, 'isSslHV' | 'isSslSE'>,
): Promise<void> => {
  const { isSslHV, isSslSE } = ssl;
  putInForce({ env, envName: env, seEnvName: env, isSslHV, isSslSE });
  await keyValueStorage.set(StorageKeys.CURRENT_ENVIRONMENT, env);
  await keyValueStorage.set(StorageKeys.CURRENT_URL, globalBaseUrls.currentEnvironment);
};

export const saveStacks = async (stacks: Stacks): Promise<void> => {
  putInForce({ env: Environment.Stack, ...stacks });
  await keyValueStorage.set(StorageKeys.CURRENT_ENV_NAME, stacks.envName);
  await keyValueStorage.set(StorageKeys.CURRENT_ENV_NAME_SE, stacks.seEnvName);
  await keyValueStorage.set(StorageKeys.CURRENT_URL, globalBaseUrls.currentEnvironment);
  await storedFlag.write(StorageKeys.SSL_HV, stacks.isSslHV);
  await storedFlag.write(StorageKeys.SSL_SE, stacks.isSslSE);
};

const usualDays = '30';

/** How far back the events of a searched country are loaded. */
export const savePreviousDays = (text: string): Promise<void> =>
  keyValueStorage.set(StorageKeys.PREVIOUS_DAYS, text !== '0' && /^\s*[+-]?\d/.test(text) ? text : usualDays);

export interface StoredChoice extends Stacks {
  env: string;
  previousDays: string;
}

export const readStoredChoice = async (): Promise<StoredChoice> => {
  const read = async (key: StorageKey): Promise<string> => (await keyValueStorage.get(key)) ?? '';
  return {
    env: await read(StorageKeys.CURRENT_ENVIRONMENT),
    envName: await read(StorageKeys.CURRENT_ENV_NAME),
    seEnvName: await read(StorageKeys.CURRENT_ENV_NAME_SE),
    previousDays: await read(StorageKeys.PREVIOUS_DAYS),
    isSslHV: await storedFlag.read(StorageKeys.SSL_HV),
    isSslSE: await storedFlag.read(StorageKeys.SSL_SE),
  };
};
