import { endConsole } from '../../auth/shared/endConsole';
import type { Reply } from '../../core/network/judgeReply';
import type { AppThunk } from '../../core/store/types';
import { localeStrings } from '../../localization/localeStrings';
import { VizeZiduvApiService } from '../api/SOSServiceApi';

/**
 * This service ends no session. The mobile service does, if it is over. Otherwise only the identity has ended, without which
 * no try succeeds.
 */
export const askToSignIn =
  (reply: Reply, isSameSession: () => boolean): AppThunk<Promise<string | undefined>> =>
  async (dispatch) => {
    if (reply.fate !== 'refused' || reply.reason !== 'signedOut') return undefined;
    await VizeZiduvApiService.getNotificationUUID();
    if (!isSameSession()) return undefined;
    await dispatch(endConsole());
    return localeStrings.timeoutMessage;
  };
