import type { AppThunk } from '../../core/store/types';
import { hideUIModal, showUIModal } from './modalReducer';
import type { UIModalConfig } from './UIModalConfig';

/**
 * Raises a global dialog. It replaces none: they are read one after the other, the weightiest first. Its buttons close it
 * with `hideModal`, by its id: another one may be on the screen by then.
 */
export const showModal =
  (config: UIModalConfig & { id: string }): AppThunk =>
  (dispatch) => {
    dispatch(showUIModal(config));
  };

/** Takes a global dialog away, wherever it waits. */
export const hideModal =
  (id: string): AppThunk =>
  (dispatch) => {
    dispatch(hideUIModal(id));
  };
