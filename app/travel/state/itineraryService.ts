import type { Dayjs } from 'dayjs';

import { getContactId } from '../../auth/shared/getContactId';
import { Constants, TRAVEL_ITINERARY_TABS } from '../../core/config/Constants';
import { dataOf, type Reply } from '../../core/network/judgeReply';
import type { AppThunk, RootState } from '../../core/store/types';
import { createTurns } from '../../core/utils/createTurns';
import { dayjs } from '../../core/utils/dayjs';
import { AccountPortalApiService, type TravellerKeys } from '../api/AccountPortalApiService';
import { loadZones } from '../time/placeClock';
import type { CreateItineraryRequest, ItineraryTimeWindow, PortalItinerary } from '../types';
import { findRIAccount } from './findRIAccount';
import { setCompletedItineraries, setUpcomingItineraries, showLoader } from './TravelItineraryReducer';

type Portal = typeof AccountPortalApiService;

/** While a tester wants made-up data, a list in memory replaces the portal. */
const choosePortal = async ({ featuresReducer }: RootState): Promise<Portal> => {
  // Only what stands inside such a condition is left out of a release.
  if (__DEV__ && featuresReducer.useMockData) {
    const { mockPortal } = await import('../mock/mockPortal');
    return mockPortal(featuresReducer.isMockedDataHidden);
  }
  return AccountPortalApiService;
};

const readTraveller = ({ vynReducer: { info, contactId } }: RootState): TravellerKeys => ({
  organization: info.organizationUUID ?? '',
  division: info.division ?? '',
  contactId,
});

/**
 * Covers the screen while a service answers, for no longer than a person waits. `Loader` lifts by itself after that, but on a
 * screen that opens meanwhile it would begin anew.
 */
export const underLoader =
  <Result>(task: AppThunk<Promise<Result>>): AppThunk<Promise<Result>> =>
  async (dispatch) => {
    dispatch(showLoader(true));
    const hide = () => void dispatch(showLoader(false));
    const guard = setTimeout(hide, Constants.TRAVEL_ITINERARY_API_TIMEOUT);
    try {
      return await dispatch(task);
    } finally {
      clearTimeout(guard);
      hide();
    }
  };

/** The portal may have been silent when the person signed in. */
const findContact = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (!getState().vynReducer.contactId) await dispatch(getContactId());
};

type PortalRequest<Data> = (portal: Portal, traveller: TravellerKeys) => Promise<Reply<Data>>;

const askQuietly =
  <Data>(request: PortalRequest<Data>): AppThunk<Promise<Reply<Data>>> =>
  async (dispatch, getState) => {
    await Promise.all([dispatch(findContact()), loadZones()]);
    const [portal, traveller] = [await choosePortal(getState()), readTraveller(getState())];
    // Of somebody without a name the portal would say that it knows no such trip.
    if (portal === AccountPortalApiService && !traveller.contactId) return { fate: 'unknown' };
    return request(portal, traveller);
  };

const ask = <Data>(request: PortalRequest<Data>) => underLoader(askQuietly(request));

/** An itinerary names the person as its passenger: that is known before it is written. */
export const findPassenger = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { vynReducer, profileRIReducer } = getState();
  if (vynReducer.contactId && profileRIReducer.accountId) return;
  await Promise.all([dispatch(findContact()), dispatch(findRIAccount())]);
};

const writeTime = (time: Dayjs): string => time.utc().format('YYYY-MM-DDTHH:mm:ss');

/** What is still to come, or what has ended within the last thirty days. */
const windowOf = (tab: TRAVEL_ITINERARY_TABS): ItineraryTimeWindow => {
  const now = dayjs();
  return tab === TRAVEL_ITINERARY_TABS.UPCOMING
    ? { StartDateTimeUTC: writeTime(now), StopDateTimeUTC: '' }
    : { StartDateTimeUTC: writeTime(now.subtract(30, 'day')), StopDateTimeUTC: writeTime(now) };
};

const setters = {
  [TRAVEL_ITINERARY_TABS.UPCOMING]: setUpcomingItineraries,
  [TRAVEL_ITINERARY_TABS.COMPLETED]: setCompletedItineraries,
};

/** What the portal itself says about a request that it can't take; else the given words. */
export const refusalText = (reply: Exclude<Reply, { fate: 'taken' }>, usual: string): string =>
  (reply.fate === 'refused' && reply.reason === 'other' && typeof reply.words === 'string' && reply.words) ||
  usual;

const beginTurn = {
  [TRAVEL_ITINERARY_TABS.UPCOMING]: createTurns(),
  [TRAVEL_ITINERARY_TABS.COMPLETED]: createTurns(),
};

/**
 * Loads one tab of the list. Returns what went wrong, if anything did. A quiet load leaves the trips in sight that are known
 * already.
 */
export const getItineraries =
  (tab: TRAVEL_ITINERARY_TABS, isQuiet = false): AppThunk<Promise<string | undefined>> =>
  async (dispatch) => {
    const isNewest = beginTurn[tab]();
    const load = isQuiet ? askQuietly : ask;
    const reply = await dispatch(
      load((portal, traveller) => portal.getItineraries(traveller, windowOf(tab))),
    );
    if (reply.fate !== 'taken') return refusalText(reply, Constants.FAILED_GET_ITINERARIES);
    if (isNewest()) dispatch(setters[tab](reply.data));
    return undefined;
  };

/** All but those that have ended long ago; nothing when the portal doesn't tell. */
export const getRecentItineraries =
  (): AppThunk<Promise<PortalItinerary[] | undefined>> => async (dispatch) => {
    const { StartDateTimeUTC } = windowOf(TRAVEL_ITINERARY_TABS.COMPLETED);
    const window = { StartDateTimeUTC, StopDateTimeUTC: '' };
    return dataOf(
      await dispatch(askQuietly((portal, traveller) => portal.getItineraries(traveller, window))),
    );
  };

export const createItinerary = (itinerary: CreateItineraryRequest) =>
  askQuietly((portal, traveller) => portal.createItinerary(traveller, itinerary));

export const updateItinerary = (id: string, itinerary: CreateItineraryRequest) =>
  askQuietly((portal, traveller) => portal.updateItinerary(traveller, id, itinerary));

export const deleteItineraryById = (id: string) =>
  ask((portal, traveller) => portal.deleteItineraryById(traveller, id));
