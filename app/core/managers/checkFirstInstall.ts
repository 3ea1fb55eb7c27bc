import { applicationInfo } from '../../platform/applicationInfo';
import { keyValueStorage } from '../../platform/keyValueStorage';
import { Constants } from '../config/Constants';
import { setIsFirstInstall } from '../store/appReducer';
import { currentStore } from '../store/currentStore';

let running: Promise<void> | undefined;

const compareVersions = async (): Promise<void> => {
  const { version, buildNumber } = applicationInfo;
  const key = `${version}.${buildNumber}_${await applicationInfo.osBuildId()}`;
  const isFirst = (await keyValueStorage.get(Constants.FIRST_INSTALL_KEY)) !== key;
  if (isFirst) await keyValueStorage.set(Constants.FIRST_INSTALL_KEY, key);
  currentStore.dispatch(setIsFirstInstall(isFirst));
};

/** Once a run: a second comparison would find the version that the first one has stored. */
export const checkFirstInstall = (): Promise<void> => {
  running ??= compareVersions().catch((error: unknown) => {
    running = undefined;
    throw error;
  });
  return running;
};
