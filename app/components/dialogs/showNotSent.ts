import { markRead } from '../../core/sent/keepSent';
import { sendAgain } from '../../core/sent/sent';
import type { Sent } from '../../core/sent/types';
import type { AppThunk } from '../../core/store/types';
import { localeStrings } from '../../localization/localeStrings';
import { automationText } from '../styles/testProperties';
import { toasts } from '../toast/toasts';
import { describeReason, describeSent, isFailure } from './describeSent';
import { hideModal, showModal } from './showModal';
import type { DialogButton } from './UIModalConfig';

/** What concerns a call for help is read at once, the rest when nobody is calling for help. */
const dialogs = [
  { id: 'callNotSent', weight: 'alarm', isUrgent: true },
  { id: 'notSent', weight: 'notSent', isUrgent: false },
] as const;

const describe = (failures: readonly Sent[]) => {
  const { title, list } = describeSent(failures);
  return { title, description: [...new Set(failures.map(describeReason))].join('\n'), description2: list };
};

const show =
  ({ id, weight, isUrgent }: (typeof dialogs)[number]): AppThunk =>
  (dispatch, getState) => {
    const isMeant = (sent: Sent): boolean => isFailure(sent) && (sent.isUrgent === true) === isUrgent;
    const failures = getState().sentReducer.mine.filter(isMeant);
    const isUp = getState().modalReducer.uiModals.some((modal) => modal.id === id);
    if (failures.length === 0) return isUp ? dispatch(hideModal(id)) : undefined;
    const again = failures.filter(({ isFinal }) => !isFinal);
    const putAway = () => void dispatch(markRead(failures.map((sent) => sent.id)));
    const tryAgain = () => {
      void dispatch(markRead(failures.filter(({ isFinal }) => isFinal).map((sent) => sent.id)));
      again.forEach((sent) => void dispatch(sendAgain(sent)));
    };
    const { offlineRetryButtonText, okText } = localeStrings;
    const listButtons: DialogButton[] = [
      { text: offlineRetryButtonText, autoText: 'SendAgain', isDefault: true, onPressButton: tryAgain },
      { text: okText, autoText: automationText.OKText, onPressButton: putAway },
    ];
    // What was sent before may still say so above the dialog.
    if (!isUp) toasts.current.set(undefined);
    return dispatch(
      showModal({
        id,
        weight,
        ...describe(failures),
        listButtons: again.length > 0 ? listButtons : listButtons.slice(1),
      }),
    );
  };

/**
 * Says what of all that the person has sent hasn't arrived, or may not have, and offers another try. It always shows how
 * things are now: what arrives after all, or is replaced by something newer, leaves the dialog by itself.
 */
export const showNotSent = (): AppThunk => (dispatch) => dialogs.forEach((dialog) => dispatch(show(dialog)));
