import { createReducer } from '../../core/store/createReducer';
import { ModalAction, type ModalActions } from '../../core/store/modalActions';

/** The form of a new incident report. */
export interface NewSentrelState {
  /** The question whether to discard the form is open. */
  showDiscard: boolean;
}

export const newSentrelReducer = createReducer<NewSentrelState, ModalActions>({ showDiscard: false })({
  [ModalAction.SHOW_HIDE_DISCARD_POPUP]: (_state, { showDiscard }) => ({ showDiscard }),
});
