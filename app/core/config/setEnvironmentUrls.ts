import { keyValueStorage } from '../../platform/keyValueStorage';
import { AppConfig } from './AppConfig';
import { Environment } from './Environment';
import { setEnvironmentAddress } from './setEnvironmentAddress';
import { StorageKeys } from './StorageKeys';

const isEnvironment = (name: string | null): name is Environment =>
  name !== null && Object.hasOwn(Environment, name);

/** Puts the stored environment in force, at the first start the default one. */
export const setEnvironmentUrls = async (): Promise<void> => {
  const stored = await keyValueStorage.get(StorageKeys.CURRENT_ENVIRONMENT);
  if (isEnvironment(stored)) return setEnvironmentAddress(stored);
  await keyValueStorage.set(StorageKeys.CURRENT_ENV_NAME, AppConfig.CurrentEnvironment);
  await keyValueStorage.set(StorageKeys.CURRENT_ENVIRONMENT, AppConfig.CurrentEnvironment);
  return setEnvironmentAddress(AppConfig.CurrentEnvironment);
};
