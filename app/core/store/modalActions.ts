import { makeActionCreator } from './createReducer';
import { currentStore } from './currentStore';

/** Handled by the slices of the features whose dialogs they close. */
export const ModalAction = Object.freeze({
  CLOSE_GENERIC_ERROR: 'CLOSE_GENERIC_ERROR',
  CLOSE_CURRENT_MODAL: 'CLOSE_CURRENT_MODAL',
  SHOW_HIDE_DISCARD_POPUP: 'SHOW_HIDE_DISCARD_POPUP',
});

export interface ModalActions {
  CLOSE_GENERIC_ERROR: object;
  CLOSE_CURRENT_MODAL: { forceClose: boolean };
  SHOW_HIDE_DISCARD_POPUP: { showDiscard: boolean };
}

const action = makeActionCreator<ModalActions>();

export const closeGenericError = action(ModalAction.CLOSE_GENERIC_ERROR);
export const closeCurrentModalPopup = action(ModalAction.CLOSE_CURRENT_MODAL, 'forceClose');
export const showHideDiscardPopup = action(ModalAction.SHOW_HIDE_DISCARD_POPUP, 'showDiscard');

/** True closes the answer, confirmation and sign-out dialogs of all screens; false ends the order. */
export const dispatchCloseCurrentModalPopup = (isClosing: boolean): void => {
  currentStore.dispatch(closeCurrentModalPopup(isClosing));
};
