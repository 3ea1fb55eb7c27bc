import { dataOf } from '../../core/network/judgeReply';
import { hasOrganisationGot } from '../../core/sent/conclude';
import { isRunning, sendAgain } from '../../core/sent/sent';
import type { Outcome } from '../../core/sent/types';
import type { AppThunk } from '../../core/store/types';
import { within } from '../../core/utils/withTimeout';
import type { RIUserSettings } from '../../risk-intelligence/types';
import { askStatus } from './askStatus';
import { findLastWord } from './lastWord';

/** What the service knows of the person. Nobody waits long for it. */
export const readStatus = (): AppThunk<Promise<RIUserSettings | undefined>> => async (dispatch) => {
  const reply = await within(dispatch(askStatus()));
  return reply && dataOf(reply);
};

/**
 * On a slow way an older word may reach the service after a newer one: "I am safe" would end the next call for help, and a
 * panic would call for somebody who is safe. What the person has pressed last holds, and goes out anew.
 */
export const keepLastWord =
  (): AppThunk<Promise<Pick<Outcome, 'fate' | 'next'>>> => async (dispatch, getState) => {
    const status = await dispatch(readStatus());
    const last = findLastWord(getState());
    // The last word may still change what the service knows.
    if (!status || (last && isRunning(last))) return { fate: 'unknown', next: 'ask' };
    if (last && hasOrganisationGot(last) && status.panicked === (last.kind === 'safe')) {
      // Only the panic itself is declared once more: contacts who were told hear nothing new.
      const [declared, ...others] = last.parts ?? [];
      const parts = declared && [{ ...declared, fate: 'unknown' as const }, ...others];
      // Nobody has pressed again: it keeps the time at which they said so.
      await dispatch(sendAgain({ ...last, parts }, last.sentAt));
    }
    // Nothing is left to watch. In the first minute `core/sent` looks again.
    return { fate: 'refused' };
  };
