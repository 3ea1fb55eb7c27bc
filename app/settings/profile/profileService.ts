import type { UserDetails } from '../../auth/types';
import { Constants } from '../../core/config/Constants';
import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import type { ApiResult } from '../../core/network/HttpClient.types';
import { readStoredJson } from '../../core/settings/readStoredJson';
import type { AppThunk } from '../../core/store/types';
import { attempt } from '../../core/utils/attempt';
import { keyValueStorage } from '../../platform/keyValueStorage';
import { type PortalId, ProfileManagementApiService as portal } from '../shared/ProfileManagementApiService';
import {
  loadError,
  setloading,
  setPagerCarrierData,
  setPortalLanguages,
  setPortalTimeZones,
  setProfilePageFields,
  setProfilePageFieldValues,
} from '../state/ProfileManagementReducer';
import type { ContactProfile } from '../types';

/** The settings show the names of the stored profile. */
const syncStoredUserNames = async ({ firstName, lastName }: ContactProfile): Promise<void> => {
  await attempt('PROFILE: names', async () => {
    const profile = await readStoredJson<UserDetails>(Constants.USER_DETAILS);
    if (!profile) return;
    await keyValueStorage.set(Constants.USER_DETAILS, JSON.stringify({ ...profile, firstName, lastName }));
  });
};

type Setter<Data> = (data: Data) => { type: string };

/** Answers whether the list has arrived. */
const load =
  <Data>(ask: (portalId: PortalId) => Promise<ApiResult<Data> | undefined>, set: Setter<Data>) =>
  (): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const reply = await ask(getState().vynReducer.info.portalId ?? '');
    const isLoaded = reply?.status === HttpStatusCode.SUCCESS && reply.data !== undefined;
    dispatch(isLoaded ? set(reply.data as Data) : loadError(reply?.status ?? 'no reply'));
    return isLoaded;
  };

const getLanguages = load(portal.getAllLanguages, setPortalLanguages);
const getTimeZones = load(portal.getAllTimeZones, setPortalTimeZones);
const getProfilePageFields = load(portal.getProfilePageFields, setProfilePageFields);
const getProfilePageFieldValues = load(portal.getProfilePageInfo, setProfilePageFieldValues);
const getPagerCarriers = load(portal.getAllPagerCarriers, setPagerCarrierData);

/** All that the editor needs, fresh from the portal. Answers false when it can't work without what is missing. */
export const loadProfilePage = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  dispatch(setloading(true));
  try {
    const loads = [
      getLanguages,
      getTimeZones,
      getProfilePageFields,
      getProfilePageFieldValues,
      getPagerCarriers,
    ];
    for (const each of loads) if (!(await dispatch(each()))) return false;
    const contact = getState().ProfileManagementReducer.profilePageFieldValues;
    if (!Array.isArray(contact)) await syncStoredUserNames(contact);
    return true;
  } finally {
    dispatch(setloading(false));
  }
};

/** Answers the portal's status; nothing without a reply. */
export const updateProfilePageData =
  (contact: ContactProfile): AppThunk<Promise<number | undefined>> =>
  async (dispatch, getState) => {
    dispatch(setloading(true));
    const reply = await portal.updateProfilePageData(getState().vynReducer.info.portalId ?? '', contact);
    dispatch(setloading(false));
    if (!reply) dispatch(loadError('no reply'));
    if (reply?.status === HttpStatusCode.SUCCESS) await syncStoredUserNames(contact);
    return reply?.status;
  };
