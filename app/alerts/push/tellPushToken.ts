import { authorizationManager } from '../../core/network/authorizationManager';
import { storedFlag } from '../../core/settings/storedFlag';
import { sleep } from '../../core/utils/sleep';
import { registerToken } from '../shared/registerToken';

/** Stored, so that the next start goes on where this run has ended. */
const isDue = 'PUSH_TOKEN_UNREGISTERED';
const [wait, longestWait] = [6000, 300_000];

/** Tries until the service knows the phone's token. A sign-in tells it by itself. */
export const resumeTokenReport = async (): Promise<void> => {
  await authorizationManager.restoreStorage();
  for (let attempt = 1; authorizationManager.accessToken && (await storedFlag.read(isDue)); attempt += 1) {
    const { deviceToken } = authorizationManager;
    const isKnown = await registerToken();
    if (isKnown && deviceToken === authorizationManager.deviceToken) return storedFlag.write(isDue, false);
    await sleep(Math.min(attempt * wait, longestWait));
  }
  return undefined;
};

/** Alerts reach the phone only under the token that the service knows. */
export const tellPushToken = async (): Promise<void> => {
  await storedFlag.write(isDue, true);
  await resumeTokenReport();
};
