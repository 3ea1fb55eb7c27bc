import { HttpStatusCode } from '../config/HttpStatusCode';
import { RelativePathUrl } from '../config/RelativePathUrl';
import { client } from '../network/client';
import type { ApiResult } from '../network/HttpClient.types';
import { closeGenericError } from './modalActions';
import {
  loadPermissionsError,
  loadPermissionsPending,
  loadPermissionsSuccess,
  type SidebarPermissionsAnswer,
} from './permissionsReducer';
import type { AppThunk } from './types';

const PermissionsApiService = {
  /** Which entries of the console's menu the person may use. */
  getMenuItemsPermissions: (): Promise<ApiResult<SidebarPermissionsAnswer> | undefined> =>
    client().get<SidebarPermissionsAnswer>(RelativePathUrl.GetPermissions),
};

/** Loads what the person may use of the sender's menu. */
export const loadPermissions = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(loadPermissionsPending([]));
  const result = await PermissionsApiService.getMenuItemsPermissions();
  if (!result) return;
  if (result.data) dispatch(loadPermissionsSuccess(result.data));
  else if (result.status === HttpStatusCode.NO_NETWORK_CONNECTION) dispatch(closeGenericError());
  else dispatch(loadPermissionsError(result.status));
};
