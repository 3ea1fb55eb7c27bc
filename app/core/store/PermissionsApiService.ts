import { RelativePathUrl } from '../config/RelativePathUrl';
import type { ApiResult } from '../network/ApiResult';
import { client } from '../network/client';
import type { SenderPermissionsAnswer } from './permissionsReducer';

export const PermissionsApiService = {
  /** Which entries of the console's menu the person may use. */
  getMenuItemsPermissions: (): Promise<ApiResult<SenderPermissionsAnswer> | undefined> =>
    client().get<SenderPermissionsAnswer>(RelativePathUrl.GetPermissions),
};
