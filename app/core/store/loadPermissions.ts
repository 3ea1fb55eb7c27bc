import { RelativePathUrl } from '../config/RelativePathUrl';
import { client } from '../network/client';
import type { ApiResult } from '../network/HttpClient.types';
import { loadPermissionsSuccess, type SidebarPermissionsAnswer } from './permissionsReducer';
import type { AppThunk } from './types';

const PermissionsApiService = {
  /** Which entries of the console's menu the person may use. */
  getMenuItemsPermissions: (): Promise<ApiResult<SidebarPermissionsAnswer> | undefined> =>
    client().get<SidebarPermissionsAnswer>(RelativePathUrl.GetPermissions),
};

/** Loads what the person may use of the sender's menu. */
export const loadPermissions = (): AppThunk<Promise<void>> => async (dispatch) => {
  const result = await PermissionsApiService.getMenuItemsPermissions();
  if (result?.data) dispatch(loadPermissionsSuccess(result.data));
};
