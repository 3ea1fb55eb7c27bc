import { StorageKeys } from '../../core/config/StorageKeys';
import { readStoredJson } from '../../core/settings/readStoredJson';
import { currentStore } from '../../core/store/currentStore';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import { setUsername, userSetWorkSpace } from '../shared/loginReducer';
import { setVynInfo, setVynInvitationCode, setVynUserContactId } from '../state/vynReducer';
import type { InvitationCodeInfo } from '../types';

/** Brings back what the last person has typed to sign in. */
export const restoreSessionInfo = async (): Promise<void> => {
  const { dispatch } = currentStore;
  const workspace = await keyValueStorage.get(StorageKeys.CURRENTWORKSPACE);
  if (workspace) dispatch(userSetWorkSpace(workspace));
  const username = await keyValueStorage.get(StorageKeys.CURRENT_USERNAME);
  if (username) dispatch(setUsername(username));
};

/** Brings back what the last accepted invitation code said. */
export const restore_InvitationCodeInfo = async (): Promise<void> => {
  const { dispatch } = currentStore;
  const code = await keyValueStorage.get(StorageKeys.INVITATION_CODE);
  if (code) dispatch(setVynInvitationCode(code));
  const info = await readStoredJson<InvitationCodeInfo>(StorageKeys.INVITATION_CODE_INFO);
  if (info) dispatch(setVynInfo(info));
  const contactId = await keyValueStorage.get(StorageKeys.VYN_USER_CONTACT_ID);
  if (contactId) dispatch(setVynUserContactId(contactId));
};
