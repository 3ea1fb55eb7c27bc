import type { AppThunk } from '../../core/store/types';
import { hideUIModal, showUIModal } from './modalReducer';
import type { UIModalConfig } from './UIModalConfig';

/** Raises the global dialog, in place of the one that may be up. Its buttons close it with `hideModal`. */
export const showModal =
  (config: UIModalConfig): AppThunk =>
  (dispatch) => {
    dispatch(showUIModal(config));
  };

export const hideModal = (): AppThunk => (dispatch) => {
  dispatch(hideUIModal());
};
