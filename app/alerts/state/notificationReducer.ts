import { createReducer } from '../../core/store/createReducer';
import { ModalAction, type ModalActions } from '../../core/store/modalActions';

export interface NotificationState {
  /** True asks every screen to close its answer, confirmation and sign-out dialogs. */
  forceClose: boolean;
}

export const notificationReducer = createReducer<NotificationState, ModalActions>({ forceClose: false })({
  [ModalAction.CLOSE_CURRENT_MODAL]: (_state, { forceClose }) => ({ forceClose }),
});
