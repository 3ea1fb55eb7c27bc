import { makeActionCreator } from './createReducer';

/** Handled by the slices of the features whose dialogs they close. */
export const ModalAction = Object.freeze({
  CLOSE_GENERIC_ERROR: 'CLOSE_GENERIC_ERROR',
  CLOSE_CURRENT_MODAL: 'CLOSE_CURRENT_MODAL',
  SHOW_HIDE_DISCARD_POPUP: 'SHOW_HIDE_DISCARD_POPUP',
});

export const closeGenericError = makeActionCreator(ModalAction.CLOSE_GENERIC_ERROR);
export const closeCurrentModalPopup = makeActionCreator<[forceClose: boolean]>(
  ModalAction.CLOSE_CURRENT_MODAL,
  'forceClose',
);
export const showHideDiscardPopup = makeActionCreator<[showDiscard: boolean]>(
  ModalAction.SHOW_HIDE_DISCARD_POPUP,
  'showDiscard',
);
