import { Constants } from '../../core/config/Constants';
import { authorizationManager } from '../../core/network/authorizationManager';
import { storedFlag } from '../../core/settings/readStoredJson';
import { attemptEach } from '../../core/utils/attempt';
import { cookies } from '../../platform/cookies';
import { keyValueStorage } from '../../platform/keyValueStorage';

/** A registration signs the new person in, for its last steps only: neither phone nor pages keep that. */
export const forgetNewPerson = (): Promise<void> =>
  attemptEach('REGISTRATION', [() => authorizationManager.clearAll(), cookies.clearAll]);

/** A registration whose profile was never completed is given up by whoever begins anew. */
export const dropOpenRegistration = async (): Promise<void> => {
  const mark = await keyValueStorage.get(Constants.IS_REGISTRATION_IN_PROGRESS);
  if (mark?.toLowerCase() !== 'true') return;
  await authorizationManager.restoreStorage();
  await forgetNewPerson();
  await storedFlag.write(Constants.IS_REGISTRATION_IN_PROGRESS, false);
};
