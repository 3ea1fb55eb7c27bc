import { Constants } from '../../core/config/Constants';
import { secureStorage } from '../../platform/secureStorage';

export const deleteAccountList = (): Promise<void> => secureStorage.remove(Constants.ACCOUNT_LIST);
