import { Constants } from '../../core/config/Constants';
import type { AppThunk } from '../../core/store/types';
import { log } from '../../core/utils/log';
import { keyValueStorage } from '../../platform/keyValueStorage';
import { senderSessionTimers } from '../session/senderSessionTimers';

/** Ends the sender's session; the next one begins anew. */
export const clearSenderSessionTimeout = (): AppThunk<Promise<void>> => async () => {
  log('Initiator Timeout Cleared');
  senderSessionTimers.warning.cancel();
  senderSessionTimers.expiry.cancel();
  await keyValueStorage.set(Constants.SESSION_START_TIME, Constants.DISABLE);
};
