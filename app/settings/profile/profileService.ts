import type { Reply } from '../../core/network/judgeReply';
import { session } from '../../core/session/session';
import type { AppThunk, RootState } from '../../core/store/types';
import { attempt } from '../../core/utils/attempt';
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

type PortalRequest<Data> = (portal: Portal, portalId: PortalId) => Promise<Reply<Data>>;

const ask = async <Data>(state: RootState, request: PortalRequest<Data>): Promise<Reply<Data>> =>
  request(await choosePortal(state), state.vynReducer.info.portalId ?? '');

/** The settings show the names of the stored profile. */
const syncStoredUserNames = async ({ firstName, lastName }: ContactProfile): Promise<void> => {
  await attempt('PROFILE: names', () =>
    session.change((now) => ({ ...now, account: { ...now.account, firstName, lastName } })),
  );
};

type Setter<Data> = (data: Data) => { type: string };

/** Returns whether the list has arrived. */
const load =
  <Data>(request: PortalRequest<Data>, set: Setter<Data>) =>
  (): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const reply = await ask(getState(), request);
    dispatch(reply.fate === 'taken' ? set(reply.data) : loadError(reply.status ?? 'no reply'));
    return reply.fate === 'taken';
  };

export const getLanguages = load((portal, id) => portal.getAllLanguages(id), setPortalLanguages);
export const getTimeZones = load((portal, id) => portal.getAllTimeZones(id), setPortalTimeZones);
const getProfilePageFields = load((portal, id) => portal.getProfilePageFields(id), setProfilePageFields);
const getProfilePageFieldValues = load(
  (portal, id) => portal.getProfilePageInfo(id),
  setProfilePageFieldValues,
);
export const getPagerCarriers = load((portal, id) => portal.getAllPagerCarriers(id), setPagerCarrierData);

/**
 * All that the editor needs, fresh from the portal. Returns false without the form or the contact; a list that is missing is
 * asked for again by its field.
 */
export const loadProfilePage = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  dispatch(setloading(true));
  try {
    await dispatch(getLanguages());
    await dispatch(getTimeZones());
    if (!(await dispatch(getProfilePageFields())) || !(await dispatch(getProfilePageFieldValues())))
      return false;
    await dispatch(getPagerCarriers());
    const contact = getState().ProfileManagementReducer.profilePageFieldValues;
    if (!Array.isArray(contact)) await syncStoredUserNames(contact);
    return true;
  } finally {
    dispatch(setloading(false));
  }
};

/** Returns what the portal has answered. */
export const updateProfilePageData =
  (contact: ContactProfile): AppThunk<Promise<Reply>> =>
  async (dispatch, getState) => {
    dispatch(setloading(true));
    const reply = await ask(getState(), (portal, id) => portal.updateProfilePageData(id, contact));
    dispatch(setloading(false));
    if (reply.fate !== 'taken') dispatch(loadError(reply.status ?? 'no reply'));
    const isMadeUp = __DEV__ && getState().featuresReducer.useMockData;
    if (reply.fate === 'taken' && !isMadeUp) await syncStoredUserNames(contact);
    return reply;
  };
