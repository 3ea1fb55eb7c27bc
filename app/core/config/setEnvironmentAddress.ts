/*
 * Puts an environment in force for later requests and stores the choice. The shared addresses are
 * changed first, then the address that results is stored.
 */
import { keyValueStorage } from '../../platform/keyValueStorage';
import { AppConfig } from './AppConfig';
import { Environment } from './Environment';
import { getAppId } from './getAppId';
import { globalBaseUrls } from './globalBaseUrls';
import { setEnvironmentUrl } from './setEnvironmentUrl';
import { StorageKeys } from './StorageKeys';

const setStackAddress = async (): Promise<void> => {
  // The results come in the order of the keys, so the names on the left must keep that order.
  const [envName, seEnvName, sslHV, sslSE] = await Promise.all(
    [
      StorageKeys.CURRENT_ENV_NAME,
      StorageKeys.CURRENT_ENV_NAME_SE,
      StorageKeys.SSL_HV,
      StorageKeys.SSL_SE,
    ].map((key) => keyValueStorage.get(key)),
  );
  // A name that isn't stored is passed as undefined, which leaves its placeholder in the address.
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
    // Runs before the first await, so the new addresses hold as soon as the function has been
    // called.
    setEnvironmentUrl({ env });
    await keyValueStorage.set(StorageKeys.CURRENT_ENV_NAME, env);
  }
  // Has to come last: currentEnvironment holds the new address only once a branch above has
  // finished.
  await keyValueStorage.set(StorageKeys.CURRENT_URL, globalBaseUrls.currentEnvironment);
};
