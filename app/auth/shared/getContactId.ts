import { StorageKeys } from '../../core/config/StorageKeys';
import type { AppThunk } from '../../core/store/types';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import { ProfileManagementApiService } from '../../settings/shared/ProfileManagementApiService';
import { setVynUserContactId, setVynUserProfileIncomplete } from '../state/vynReducer';

/** Learns from the organisation's portal who the traveller is there, and whether something is still to be filled in. */
export const getContactId = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { portalId = '' } = getState().vynReducer.info;
  const reply = await ProfileManagementApiService.getProfilePageInfo(portalId);
  if (reply.fate !== 'taken') return;
  const { contactId } = reply.data;
  dispatch(setVynUserContactId(contactId));
  dispatch(setVynUserProfileIncomplete(reply.data.registrationIncomplete === true));
  await keyValueStorage.set(StorageKeys.VYN_USER_CONTACT_ID, contactId);
};
