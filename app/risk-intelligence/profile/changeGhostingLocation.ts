import { StorageKeys } from '../../core/config/StorageKeys';
import { dataOf, outcomeOf } from '../../core/network/judgeReply';
import { forEver } from '../../core/sent/keepSent';
import { send } from '../../core/sent/sent';
import type { Outcome, SentWork } from '../../core/sent/types';
import { storedFlag } from '../../core/settings/readStoredJson';
import { changeGhostLocation } from '../../core/settings/settingsReducer';
import type { AppDispatch, AppThunk, RootState } from '../../core/store/types';
import { createLock } from '../../core/utils/createLock';
import { localeStrings } from '../../localization/localeStrings';
import { RiskIntelligenceApiService } from '../shared/RiskIntelligenceApiService';

/** Keeps the ghosting choice on the phone: the settings show it, the location reports read it. */
export const storeGhostingSetting = (ghosting: boolean, dispatch: AppDispatch): Promise<void> => {
  dispatch(changeGhostLocation({ ghosting }));
  return storedFlag.write(StorageKeys.SETTINGS.GHOST_LOCATION, ghosting);
};

const kind = 'ghosting';

/** What the person wants holds until the service has heard it: what it has said before is out of date. */
export const isGhostingOwed = ({ sentReducer }: RootState): boolean =>
  sentReducer.mine.some((sent) => sent.kind === kind && sent.next !== undefined);

const lock = createLock();

/** When the answer settles nothing, the service's own settings tell. */
const change = async (isGhosting: boolean): Promise<Outcome<'ghosting'>> => {
  const outcome = outcomeOf(await RiskIntelligenceApiService.changeGhostingLocation(isGhosting ? 1 : 0));
  if (outcome.fate !== 'unknown') return outcome;
  const known = dataOf(await RiskIntelligenceApiService.getUserSettings())?.ghosting;
  // To hide twice does no harm, nor does the opposite.
  if (known === undefined) return { fate: 'unknown', next: 'send' };
  return { fate: known === isGhosting ? 'taken' : 'refused' };
};

/** The switch shows what has become of it, and only who has left it since has to be told. */
export const ghostingWork: SentWork<'ghosting'> = {
  send: (sent) => async (dispatch, getState) => {
    // One after the other: what the phone shows last is what holds.
    const outcome = await lock.run(() => change(sent.content));
    const isNewest =
      getState().sentReducer.mine.findLast(({ kind: other }) => other === kind)?.id === sent.id;
    if (!isNewest) return { fate: 'taken', isRead: true };
    const isLost = outcome.fate === 'refused' && !outcome.next;
    // Since the press the switch may have gone back: TRY AGAIN comes from a dialog, and from any screen.
    await storeGhostingSetting(isLost ? !sent.content : sent.content, dispatch);
    const isAtSwitch = sent.fate === 'underWay' && sent.sentAt === sent.triedSince;
    return { ...outcome, isRead: !isLost || isAtSwitch };
  },
};

/**
 * Hides the person from the map of the organisation, or shows them again. The switch goes back when the service refuses.
 * A lost answer changes nothing: the phone tells it again until the service has it.
 */
export const changeGhostingLocation =
  (isGhosting: boolean): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await storeGhostingSetting(isGhosting, dispatch);
    const what = localeStrings.ghostLocationText;
    await dispatch(send(kind, { what, content: isGhosting, subject: kind, lastsMs: forEver }));
  };
