import { RelativePathUrl } from '../config/RelativePathUrl';
import { learn } from '../known/learn';
import { client } from '../network/client';
import { dataOf } from '../network/judgeReply';
import type { Read } from '../utils/readers';
import { isRecord } from '../utils/readRecord';
import { loadPermissionsSuccess, type SidebarPermissionsAnswer } from './permissionsReducer';
import type { AppThunk } from './types';

/** Of people without any rights on the console, a service may say nothing at all. */
const readMenu: Read<SidebarPermissionsAnswer> = (body) =>
  isRecord(body) ? { permissions: isRecord(body.permissions) ? body.permissions : {} } : undefined;

/** Loads which entries of the console's menu the person may use. */
export const loadPermissions = (): AppThunk<Promise<boolean>> => (dispatch) =>
  dispatch(
    learn('senderMenu', async () => {
      const menu = dataOf(await client().get(RelativePathUrl.GetPermissions, readMenu));
      if (menu) dispatch(loadPermissionsSuccess(menu));
      return menu !== undefined;
    }),
  );
