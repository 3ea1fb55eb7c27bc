import { Constants } from '../../core/config/Constants';
import { readStoredJson } from '../../core/settings/readStoredJson';
import { currentStore } from '../../core/store/currentStore';
import { keyValueStorage } from '../../platform/keyValueStorage';
import { setVynInfo, setVynInvitationCode, setVynUserContactId } from '../shared/vynReducer';
import type { InvitationCodeInfo } from '../types';

/** Brings back what the last accepted invitation code said. */
export const restore_InvitationCodeInfo = async (): Promise<void> => {
  const { dispatch } = currentStore;
  const code = await keyValueStorage.get(Constants.INVITATION_CODE);
  if (code) dispatch(setVynInvitationCode(code));
  const info = await readStoredJson<InvitationCodeInfo>(Constants.INVITATION_CODE_INFO);
  if (info) dispatch(setVynInfo(info));
  const contactId = await keyValueStorage.get(Constants.VYN_USER_CONTACT_ID);
  if (contactId) dispatch(setVynUserContactId(contactId));
};
