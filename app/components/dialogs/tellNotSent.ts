import { authorizationManager } from '../../core/network/authorizationManager';
import type { AppThunk } from '../../core/store/types';
import { localeStrings } from '../../localization/localeStrings';
import { automationText } from '../styles/testProperties';
import { toasts } from '../toast/toasts';
import { hideModal, showModal } from './showModal';
import type { DialogButton } from './UIModalConfig';

/** One thing that a person wanted to send. Without a word from the service nobody knows whether it has arrived. */
export interface Sending {
  what: string;
  outcome: 'sent' | 'refused' | 'unknown';
}

interface Failure {
  sendings: readonly Sending[];
  /** The session that sent it: the next person on this phone hears nothing of it. */
  session: number;
  /** In place of the usual words: why there can't be another try, or what comes next without one. */
  reason?: string;
  retry?: () => void;
  /** The person has put the message away without another try. */
  onClosed?: () => void;
}

const id = 'failures';

const marks = { sent: '✓', refused: '✗', unknown: '?' } as const;

const describe = (failures: readonly Failure[], isConnected: boolean) => {
  const sendings = failures.flatMap((failure) => failure.sendings);
  const isCertain = sendings.some(({ outcome }) => outcome === 'refused');
  const trouble = isConnected ? localeStrings.genericErrorMessage : localeStrings.connectionLostText;
  const lines = sendings.map(({ what, outcome }) =>
    sendings.length > 1 ? `${marks[outcome]} ${what}` : what,
  );
  return {
    title: isCertain ? localeStrings.notSentText : localeStrings.notConfirmedText,
    description: [...new Set(failures.map(({ reason = trouble }) => reason))].join('\n'),
    description2: lines.join('\n'),
  };
};

/** What the dialog tells of; its buttons show whether it is still up. */
let told: { failures: readonly Failure[]; listButtons: DialogButton[] } | undefined;

/** The failures that the dialog still tells of: whoever puts another one in its place answers for them. */
export const findTold = (): AppThunk<readonly Failure[]> => (_dispatch, getState) => {
  const { uiModals } = getState().modalReducer;
  return told && uiModals.some(({ listButtons }) => listButtons === told?.listButtons) ? told.failures : [];
};

/**
 * Says that something was not sent, wherever the person is by then, and offers another try. A failure that comes
 * while the last one is still on the screen joins it.
 */
export const tellNotSent =
  (failure: Failure): AppThunk =>
  (dispatch, getState) => {
    if (failure.session !== authorizationManager.sessionNumber) return;
    const failures = [...dispatch(findTold()), failure];
    const close = () => dispatch(hideModal(id));
    const tryAgain = () => {
      close();
      failures.forEach(({ retry }) => retry?.());
    };
    const putAway = () => {
      close();
      failures.forEach(({ onClosed }) => onClosed?.());
    };
    const { offlineRetryButtonText, okText } = localeStrings;
    const listButtons: DialogButton[] = [
      { text: offlineRetryButtonText, autoText: 'SendAgain', isDefault: true, onPressButton: tryAgain },
      { text: okText, autoText: automationText.OKText, onPressButton: putAway },
    ];
    if (!failures.some(({ retry }) => retry)) listButtons.shift();
    told = { failures, listButtons };
    // What was sent before may still say so above the dialog.
    toasts.current.set(undefined);
    dispatch(
      showModal({
        id,
        weight: 'notSent',
        ...describe(failures, getState().networkReducer.isConnected === true),
        listButtons,
      }),
    );
  };
