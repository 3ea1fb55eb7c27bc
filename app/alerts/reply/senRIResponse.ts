import { ports } from '../../core/ports';
import type { AppThunk } from '../../core/store/types';
import { log } from '../../core/utils/log';
import { checkInRI } from '../../risk-intelligence/shared/checkInRI';
import { putUserInPanic } from '../../risk-intelligence/shared/putUserInPanic';
import { sendEmergency } from '../../risk-intelligence/shared/sendEmergency';
import { cancelOption } from './cancelOption';

const iAmSafe = 1;

/**
 * The answer to a check-in request of the risk-intelligence service: a report of the position, then the
 * check-in, or the panic with a message to every emergency contact. A report that fails holds nothing up.
 */
export const senRIResponse =
  (index: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { profileRIReducer, settingsReducer, panicAlertsRIReducer } = getState();
    const { id, contentKey } = profileRIReducer;
    try {
      await ports.sendLocation(id, contentKey, { ghosted: settingsReducer.allowGhosting });
    } catch (error) {
      log('REPLY', 'no location report', String(error));
    }
    if (index === iAmSafe) void dispatch(checkInRI());
    else {
      void dispatch(putUserInPanic());
      panicAlertsRIReducer.contactsList.forEach(({ phone }) => void dispatch(sendEmergency(phone)));
    }
    dispatch(cancelOption());
  };
