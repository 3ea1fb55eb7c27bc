import { endConsole } from '../../auth/shared/endConsole';
import type { Reply } from '../../core/network/judgeReply';
import type { AppThunk } from '../../core/store/types';
import { localeStrings } from '../../localization/localeStrings';
import { VizeZiduvApiService } from '../api/SOSServiceApi';

/**
 * After a timer's request that was refused for want of a sign-in. If the whole session is over, the mobile service ends it when
 * it is asked anything. Otherwise only the identity has ended, without which no try succeeds.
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
