import { setEnvironmentUrls } from '../config/setEnvironmentUrls';
import { authorizationManager } from '../network/authorizationManager';

/** A background run may be the first thing that this process does: requests need addresses and tokens. */
export const restoreForBackground = async (): Promise<void> => {
  await setEnvironmentUrls();
  await authorizationManager.restoreStorage();
};
