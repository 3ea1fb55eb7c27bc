import type { AppThunk } from '../../core/store/types';
import { hideUIModal, showUIModal } from './modalReducer';
import type { UIModalConfig } from './UIModalConfig';

/**
 * Raises a global dialog. It replaces none: they are read one after the other, the weightiest first. Its buttons close it
 * with `hideModal`.
 */
export const showModal =
  (config: UIModalConfig): AppThunk =>
  (dispatch) => {
    dispatch(showUIModal(config));
  };

/** Takes the dialog on the screen away, or the one with this id wherever it waits. */
export const hideModal =
  (id?: string): AppThunk =>
  (dispatch) => {
    dispatch(hideUIModal(id));
  };
