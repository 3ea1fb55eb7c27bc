import { Constants } from '../../core/config/Constants';
import { readStoredJson } from '../../core/settings/readStoredJson';
import { secureStorage } from '../../platform/secureStorage';
import type { LoginAccount } from '../types';

/** The accounts of the last sign-in, each with its tokens; null when there are none. */
export const getAccountList = async (): Promise<LoginAccount[] | null> =>
  (await readStoredJson<LoginAccount[]>(Constants.ACCOUNT_LIST, secureStorage)) ?? null;

export const deleteAccountList = (): Promise<void> => secureStorage.remove(Constants.ACCOUNT_LIST);
