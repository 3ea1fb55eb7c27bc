import type { UserDetails } from '../../auth/types';
import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { StorageKeys } from '../../core/config/StorageKeys';
import type { ApiResult } from '../../core/network/HttpClient.types';
import { readStoredJson } from '../../core/settings/readStoredJson';
import type { AppThunk, RootState } from '../../core/store/types';
import { attempt } from '../../core/utils/attempt';
import { withoutNulls } from '../../core/utils/readRecord';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import { type PortalId, ProfileManagementApiService } from '../shared/ProfileManagementApiService';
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
import { readContact, readForm } from './readProfile';

type Portal = typeof ProfileManagementApiService;

/** While a tester wants made-up data, it comes in place of the portal's. */
const choosePortal = async ({ featuresReducer }: RootState): Promise<Portal> => {
  // Only what stands inside such a condition is left out of a release.
  if (__DEV__ && featuresReducer.useMockData) {
    const { mockPortal } = await import('../mock/mockPortal');
    return mockPortal(featuresReducer.isMockedDataHidden);
  }
  return ProfileManagementApiService;
};

type PortalRequest<Data> = (portal: Portal, portalId: PortalId) => Promise<ApiResult<Data> | undefined>;

const ask = async <Data>(
  state: RootState,
  request: PortalRequest<Data>,
): Promise<ApiResult<Data> | undefined> =>
  request(await choosePortal(state), state.vynReducer.info.portalId ?? '');

/** The settings show the names of the stored profile. */
const syncStoredUserNames = async ({ firstName, lastName }: ContactProfile): Promise<void> => {
  await attempt('PROFILE: names', async () => {
    const profile = await readStoredJson<UserDetails>(StorageKeys.USER_DETAILS);
    if (!profile) return;
    await keyValueStorage.set(StorageKeys.USER_DETAILS, JSON.stringify({ ...profile, firstName, lastName }));
  });
};

type Setter<Data> = (data: Data) => { type: string };

/** Returns whether the list has arrived. */
const load =
  <Data>(request: PortalRequest<Data>, set: Setter<Data>) =>
  (): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const reply = await ask(getState(), request);
    const isLoaded = reply?.status === HttpStatusCode.SUCCESS && !!reply.data;
    dispatch(isLoaded ? set(reply.data as Data) : loadError(reply?.status ?? 'no reply'));
    return isLoaded;
  };

const getLanguages = load(
  (portal, id) => portal.getAllLanguages(id),
  (list) => setPortalLanguages(withoutNulls(list)),
);
const getTimeZones = load(
  (portal, id) => portal.getAllTimeZones(id),
  (list) => setPortalTimeZones(withoutNulls(list)),
);
const getProfilePageFields = load(
  (portal, id) => portal.getProfilePageFields(id),
  (form) => setProfilePageFields(readForm(form)),
);
const getProfilePageFieldValues = load(
  (portal, id) => portal.getProfilePageInfo(id),
  (contact) => setProfilePageFieldValues(readContact(contact)),
);
const getPagerCarriers = load(
  (portal, id) => portal.getAllPagerCarriers(id),
  (list) => setPagerCarrierData(withoutNulls(list)),
);

/** All that the editor needs, fresh from the portal. Returns false when it can't work without what is missing. */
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

/** Returns what the portal has answered. */
export const updateProfilePageData =
  (contact: ContactProfile): AppThunk<Promise<ApiResult | undefined>> =>
  async (dispatch, getState) => {
    dispatch(setloading(true));
    const reply = await ask(getState(), (portal, id) => portal.updateProfilePageData(id, contact));
    dispatch(setloading(false));
    if (!reply) dispatch(loadError('no reply'));
    const isMadeUp = __DEV__ && getState().featuresReducer.useMockData;
    if (reply?.status === HttpStatusCode.SUCCESS && !isMadeUp) await syncStoredUserNames(contact);
    return reply;
  };
