import { HttpStatusCode } from '../config/HttpStatusCode';
import { closeGenericError } from './modalActions';
import { PermissionsApiService } from './PermissionsApiService';
import { loadPermissionsError, loadPermissionsPending, loadPermissionsSuccess } from './permissionsReducer';
import type { AppThunk } from './types';

/** Loads what the person may use of the sender's menu. */
export const loadPermissions = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(loadPermissionsPending([]));
  try {
    const result = await PermissionsApiService.getMenuItemsPermissions();
    if (!result) return;
    if (result.status === HttpStatusCode.SUCCESS && result.data)
      dispatch(loadPermissionsSuccess(result.data));
    else if (result.status === HttpStatusCode.NO_NETWORK_CONNECTION) dispatch(closeGenericError());
    else dispatch(loadPermissionsError(result.status));
  } catch (error) {
    dispatch(loadPermissionsError(error));
  }
};
