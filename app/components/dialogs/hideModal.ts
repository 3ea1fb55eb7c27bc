import type { AppThunk } from '../../core/store/types';
import { hideUIModal } from './modalReducer';

export const hideModal = (): AppThunk => (dispatch) => {
  dispatch(hideUIModal());
};
