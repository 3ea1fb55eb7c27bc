/*
 * Turns the side shown in the drawer into the lasting one. The returned function passes it to
 * ports at once and then writes it to storage without making the caller wait; a rejection along
 * that chain ends in a log line.
 */
import { keyValueStorage } from '../../../platform/keyValueStorage';
import { Constants } from '../../config/Constants';
import { StorageKeys } from '../../config/StorageKeys';
import { ports } from '../../ports';
import { log } from '../../utils/log';
import type { DrawerMode } from './useDrawerMode';
import { useSidebarPermissions } from './useSidebarPermissions';

/** Answers the operation that keeps the shown side as the person's choice. */
export const useDrawerCommit = ({ loginType, isSenderMode }: DrawerMode, isVisible: boolean) => {
  const loadSidebar = useSidebarPermissions(isVisible && isSenderMode);
  return () => {
    // isSenderMode also requires a sender's login, so anyone else ends up with the recipient
    // value.
    const mode = isSenderMode ? Constants.INITIATOR : Constants.RECIPIENT;
    ports.setUserType(loginType, mode);
    keyValueStorage
      .set(StorageKeys.USER_TYPE, mode)
      .then(() => (isSenderMode ? undefined : loadSidebar()))
      .catch(() => log('DRAWER', 'the chosen side could not be kept'));
  };
};
