import { dataOf } from '../../core/network/judgeReply';
import { isRunning, sendAgain } from '../../core/sent/sent';
import type { Outcome } from '../../core/sent/types';
import type { AppThunk, RootState } from '../../core/store/types';
import { within } from '../../core/utils/withTimeout';
import type { RIUserSettings } from '../../risk-intelligence/types';
import { askStatus } from './askStatus';
import { findLastWord, hasOrganisationGot } from './senRIResponse';

/** What the service knows of the person. Nobody waits long for it. */
export const readStatus = (): AppThunk<Promise<RIUserSettings | undefined>> => async (dispatch) => {
  const reply = await within(dispatch(askStatus()));
  return reply && dataOf(reply);
};

/** The person has said something else since, or isn't signed in any more. */
export const isOver = (state: RootState, id: string): boolean => findLastWord(state)?.id !== id;

/**
 * On a slow way an older word may reach the service after a newer one: "I am safe" would end the next call for help, and a
 * panic would call for somebody who is safe. What the person has pressed last holds, and goes out anew.
 */
export const keepLastWord =
  (): AppThunk<Promise<Pick<Outcome, 'fate' | 'next'>>> => async (dispatch, getState) => {
    const status = await dispatch(readStatus());
    const last = findLastWord(getState());
    // What is under way may change it.
    if (!status || (last && isRunning(last))) return { fate: 'unknown', next: 'ask' };
    if (last && hasOrganisationGot(last) && status.panicked === (last.kind === 'safe')) {
      const [declared, ...others] = last.parts ?? [];
      const parts = declared && [{ ...declared, fate: 'unknown' as const }, ...others];
      // Nobody has pressed: it says how they were then.
      await dispatch(sendAgain({ ...last, parts }, last.sentAt));
    }
    return { fate: 'refused' };
  };
