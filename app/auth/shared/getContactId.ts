import { StorageKeys } from '../../core/config/StorageKeys';
import type { AppThunk, RootState } from '../../core/store/types';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import { ProfileManagementApiService } from '../../settings/shared/ProfileManagementApiService';
import { setVynUserContactId, setVynUserProfileIncomplete } from '../state/vynReducer';

/** Who a traveller is in the organisation's portal. */
interface Contact {
  contactId: string;
  registrationIncomplete: boolean;
}

/** Asks for the person of that identity, else for the one who is signed in. Nothing when the portal doesn't tell. */
export const askContact = async (
  { vynReducer }: RootState,
  identity?: string,
): Promise<Contact | undefined> => {
  const reply = await ProfileManagementApiService.getProfilePageInfo(
    vynReducer.info.portalId ?? '',
    identity,
  );
  if (reply.fate !== 'taken') return undefined;
  const { contactId, registrationIncomplete } = reply.data;
  return { contactId, registrationIncomplete: registrationIncomplete === true };
};

export const keepContact =
  ({ contactId, registrationIncomplete }: Contact): AppThunk =>
  (dispatch) => {
    dispatch(setVynUserContactId(contactId));
    dispatch(setVynUserProfileIncomplete(registrationIncomplete));
  };

/** The portal may have been silent when the traveller signed in. */
export const getContactId = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const contact = await askContact(getState());
  if (!contact) return;
  dispatch(keepContact(contact));
  await keyValueStorage.set(StorageKeys.VYN_USER_CONTACT_ID, contact.contactId);
};
